/*
 * Tests the comments block through what a user sees and presses. The cases cover text that must
 * survive a failed post or edit, the choice of comments by requirement, the author's buttons, and
 * the gradual drawing of a long list. The helper draw builds the tree and show renders it, so a
 * test can render the same tree again with other props and keep its state.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { ThemeProvider } from '../theme/theme-provider';
import { WatchedScrollView } from './drawn-as-seen';
import type { RequirementComment } from './requirement-types';
import { TvRequirementComments } from './tv-requirement-comments';

/**
 * By default the author has id 4 and the comment has no requirement, so it belongs to the
 * advancement as a whole.
 */
const comment = (id: number, more: Partial<RequirementComment> = {}): RequirementComment => ({
  id,
  author: 'Robin',
  date: '',
  message: `Message ${id}`,
  userId: 4,
  ...more,
});

const actions = {
  onPostComment: jest.fn(),
  onPostPhoto: jest.fn(),
  onEditComment: jest.fn(),
  onDeleteComment: jest.fn(),
  onDeletePhoto: jest.fn(),
};

type Props = Partial<Parameters<typeof TvRequirementComments>[0]>;

const draw = (props: Props) => (
  <ThemeProvider>
    <TvRequirementComments {...actions} {...props} />
  </ThemeProvider>
);
const show = (props: Props) => render(draw(props));
/**
 * The query accepts several matches, where getByLabelText would throw. The first one is used as
 * the field for a new comment.
 */
const getField = () => screen.getAllByLabelText('Comment')[0]!;

// A rejected promise and an answer of false both count as not sent, so the text returns. Another
// answer, such as an object, leaves the field empty.
test.each([
  ['is rejected', () => Promise.reject(new Error('offline')), 'Well done'],
  ['is canceled', () => Promise.resolve(false), 'Well done'],
  ['arrives', () => Promise.resolve({ id: 1 }), ''],
])('a comment that %s leaves the right text in the field', async (_name, post, left) => {
  show({ onPostComment: post });
  fireEvent.changeText(getField(), 'Well done');
  // The async act lets the promise settle and the text be restored before the field is read.
  await act(async () => fireEvent.press(screen.getByText('Add Comment')));
  expect(getField().props.value).toBe(left);
});

test.each([
  ['stays in its field when it cannot be saved', false],
  ['closes its field once it is saved', true],
])('an edited comment %s', async (_name, isSaved) => {
  // Holding the resolver keeps the save unanswered while the test renders again.
  let answer: (isSaved: boolean) => void = () => undefined;
  const onEditComment = () => new Promise<boolean>((resolve) => (answer = resolve));
  const props = { comments: [comment(1)], onEditComment, viewerMemberId: 4 };
  show(props);
  fireEvent.press(screen.getByText('Edit'));
  fireEvent.changeText(screen.getByDisplayValue('Message 1'), 'Well done');
  fireEvent.press(screen.getByText('Save'));
  // Loading starts while the save is under way. The edit field must stay mounted through it, or
  // the draft would be lost before the answer arrives.
  screen.rerender(draw({ ...props, loading: true }));
  await act(async () => answer(isSaved));
  screen.rerender(draw(props));
  expect(screen.queryByDisplayValue('Well done') === null).toBe(isSaved);
});

test('shows the comments on its requirement, and lets only the author edit them', () => {
  // Ids match as text or number, so '12' and 12 both belong to requirement 12. Comments 3 and 4
  // drop out, which leaves a count of 2. Viewer 7 wrote only comment 2, hence one Edit button.
  const comments = [
    comment(1, { requirementId: '12' }),
    comment(2, { requirementId: 12, userId: 7 }),
    comment(3, { requirementId: 13 }),
    comment(4),
  ];
  show({ comments, requirementId: 12, viewerMemberId: 7 });
  expect(screen.getByText('Comments (2)')).toBeTruthy();
  expect(screen.queryByText('Message 3')).toBeNull();
  expect(screen.getAllByText('Edit')).toHaveLength(1);
  fireEvent.press(screen.getByText('Delete'));
  expect(actions.onDeleteComment).toHaveBeenCalledWith(2);
});

test('renders a long list only as far as the user has scrolled', () => {
  const comments = Array.from({ length: 200 }, (_, place) => comment(place + 1));
  const measure = jest.spyOn(
    View.prototype as unknown as { measureInWindow: (tell: (...place: number[]) => void) => void },
    'measureInWindow',
  );
  render(
    <ThemeProvider>
      <WatchedScrollView testID="page">
        <TvRequirementComments {...actions} comments={comments} />
      </WatchedScrollView>
    </ThemeProvider>,
  );
  const drawn = () => screen.getAllByText(/^Message/).length;
  // Both steps compare with this first count, so the distant position has to come before the near
  // one, which draws more rows.
  const before = drawn();
  expect(before).toBeLessThan(20);
  for (const [top, isNear] of [
    [9000, false],
    [300, true],
  ] as const) {
    // The arguments are x, y, width and height. At y 9000 nothing is added, and at y 300 more
    // comments appear.
    measure.mockImplementation((tell) => tell(0, top, 300, 5000));
    fireEvent.scroll(screen.getByTestId('page'));
    expect(drawn() > before).toBe(isNear);
  }
});
