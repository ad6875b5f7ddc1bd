/*
 * Checks that a null amount from the service becomes the number 0 when read and the text '0' when
 * sent back, while '2' keeps its value.
 */
import { transformLogsRequest, transformLogsResponse } from './transforms';

test('treats a missing amount as zero, on the screen and when the entry is sent back', () => {
  const body = { campingLogs: [{ id: 7, days: null, nights: '2' }], totalNumberOfDays: null, totalNumberOfNights: '2' };
  const { entries, summary } = transformLogsResponse('camping', body);
  expect(summary.total?.map(({ amount }) => amount)).toEqual([0, 2]);
  expect(transformLogsRequest({ ...entries[0] }, 'camping')).toMatchObject({ days: '0', nights: '2' });
});
