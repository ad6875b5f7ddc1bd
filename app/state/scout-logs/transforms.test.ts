import { transformLogsRequest, transformLogsResponse } from './transforms';

test('an entry without an amount counts as zero, on the screen and when it is sent back', () => {
  const body = { campingLogs: [{ id: 7, days: null, nights: '2' }], totalNumberOfDays: null, totalNumberOfNights: '2' };
  const { entries, summary } = transformLogsResponse('camping', body);
  expect(summary.total?.map(({ amount }) => amount)).toEqual([0, 2]);
  expect(transformLogsRequest({ ...entries[0] }, 'camping')).toMatchObject({ days: '0', nights: '2' });
});
