/*
 * Checks the complete email text, spaces included, for comments alone, for an issue and for
 * ratings.
 */
import { feedbackBody } from './feedback-body';

const sender = { deviceOs: 'android', deviceModel: 'Phone 1', appVersion: '2.4.0', userId: '201' };
/**
 * These lines are the same in all cases. The first one is empty, because the body doesn't indent
 * its first line.
 */
const head = ['', '  Device OS: android', '  Device Model: Phone 1', '  App Version: 2.4.0', '  Ref: 201', '  '];

// `Two` has no indentation, since the body indents whole entries and not the lines within a
// comment.
test.each([
  [{ comments: 'One\nTwo' }, ['  ', '  Comments:', '  One', 'Two', '  ', '  ', '  ']],
  [{ issue: 'Logs', comments: 'Help' }, ['  Issue With : Logs', '  ', '  Comments:', '  Help', '  ', '  ', '  ']],
  [
    { usability: 4, comments: 'Fine', leaderTrust: 3 },
    ['  ', '  Comments:', '  Fine', '  ', '  Rating:', '   Usability: 4 ', ' LeaderTrust: 3 ', ''],
  ],
])('writes the email for %o', (answers, lines) => {
  expect(feedbackBody(answers, sender, 'Issue With ').split('\n')).toEqual([...head, ...lines, '        ']);
});
