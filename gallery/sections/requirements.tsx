/*
 * Shows requirement cards, their comments and an accordion, with enough local state to try the
 * whole flow. A flat list of level and requirement pairs describes the tree, and a hook keeps an
 * editable list of comments in memory. The working card joins the two: ticks enable the submit
 * bar, a chosen date marks the card completed, and Undo brings the bar back. The exported section
 * places that card among fixed ones and adds a separate comment thread. Nothing is stored, so a
 * remount starts again from the example data.
 */
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import {
  TvAccordion,
  TvBodyText,
  TvHtmlView,
  TvRequirementActionBar,
  TvRequirementBody,
  TvRequirementComments,
  TvRequirementGroup,
} from 'kit';
import type { Requirement, RequirementComment, RequirementPair } from 'kit/components/requirement-types';
import { PICTURE, Sample } from '../parts';

/**
 * The viewer's member id. New comments carry it as userId, and the second example comment does
 * too, so the thread holds both the viewer's own comments and somebody else's.
 */
const ME = 7;
/**
 * Fills in the required fields and spreads `more` last, so that it can override them: item 13
 * starts as NOT_STARTED and ends as LEADER_APPROVED.
 */
const leaf = (id: number, listNumber: string, name: string, more: Partial<Requirement> = {}): Requirement => ({
  id,
  listNumber,
  name,
  status: 'NOT_STARTED',
  ...more,
});

const fires = leaf(11, 'a', 'Lay a fire in each of these ways:', { requirements: [1, 2] });
/**
 * The first number is the depth, and children follow their parent directly, so order matters: 111
 * and 112 at level 3 belong to item 11 because they come after it and before item 12. The length
 * of `requirements` matches the number of direct children, three for item 1 and two for item 11,
 * but its numbers are not their ids.
 */
const tree: RequirementPair[] = [
  [1, leaf(1, '3', '<p>Prepare and cook a meal outdoors with your patrol.</p>', { status: 'STARTED', requirements: [1, 2, 3] })],
  [2, fires],
  [3, leaf(111, '1', 'A small <b>teepee</b> fire that boils water within ten minutes')],
  [3, leaf(112, '2', 'A <b>log cabin</b> fire that leaves embers to cook on. See <a href="https://example.com">safe fires</a>.')],
  [2, leaf(12, 'b', 'Plan a menu for six people and write down what it costs.')],
  [2, leaf(13, 'c', 'Leave the place cleaner than you found it.', { status: 'LEADER_APPROVED', leaderApprovedUserId: 4 })],
];

/**
 * Both comments point to requirement 12, the menu item, so their requirementId has to change along
 * with that id in the tree.
 */
const firstComments: RequirementComment[] = [
  {
    id: 1,
    requirementId: 12,
    author: 'Robin Ashdown',
    authorImage: PICTURE,
    date: '03/14/2026',
    message: 'Great menu! Think of Kim, who eats no nuts.',
    userId: 4,
    photos: [],
  },
  {
    id: 2,
    requirementId: 12,
    author: 'Sam Linden',
    authorImage: PICTURE,
    date: '03/15/2026',
    message: 'Changed it. This is our kitchen.',
    userId: ME,
    photos: [{ id: 5, smallImage: PICTURE, largeImage: PICTURE }],
  },
];

/**
 * Months count from zero, so the earliest date is 1 January 1900. The latest is the moment when
 * this module was loaded, because the object is built once.
 */
const DATE_PROPS = { label: 'Completed on', pickerProps: { minimumDate: new Date(1900, 0, 1), maximumDate: new Date() } };

/**
 * Each call has its own list, so a comment posted in the working card does not appear in the
 * thread for the whole advancement.
 */
const useComments = () => {
  const [comments, setComments] = useState(firstComments);
  // Appends through the updater form, which receives the latest list. That lets the callback keep
  // an empty dependency list and one identity without working on old comments.
  const post = useCallback((text: string, requirementId: number | null, photo?: string) => {
    setComments((current) => [
      ...current,
      {
        id: current.length + 10,
        requirementId,
        author: 'Sam Linden',
        authorImage: PICTURE,
        date: new Date().toLocaleDateString('en-US'),
        message: text,
        userId: ME,
        photos: photo ? [{ id: current.length, smallImage: photo, largeImage: photo }] : [],
      },
    ]);
  }, []);
  return {
    comments,
    onPostComment: (text: string, id: number | null) => post(text, id),
    // The photo comes first here but last in `post`, so the arguments are reordered. A post
    // without a photo gets an empty list.
    onPostPhoto: (photo: string, text: string, id: number | null) => post(text, id, photo),
    onEditComment: (id: number, message: string) =>
      setComments((current) => current.map((comment) => (comment.id === id ? { ...comment, message } : comment))),
    onDeleteComment: (id: number) => setComments((current) => current.filter((comment) => comment.id !== id)),
    // The id is compared with the comment's id, not the photo's, and the comment stays with an
    // empty photo list.
    onDeletePhoto: (id: number) =>
      setComments((current) => current.map((comment) => (comment.id === id ? { ...comment, photos: [] } : comment))),
  };
};

const WorkingCard = () => {
  const [selection, setSelection] = useState<Record<string, boolean>>({});
  // Null means not submitted. Otherwise it holds the formatted date, which alone decides the
  // status, the date shown and which action bar appears.
  const [submitted, setSubmitted] = useState<string | null>(null);
  const comments = useComments();
  // A key that was never ticked is undefined, so its first flip gives true and the next false.
  // Submit needs at least one true value: both {} and { a: false } leave it disabled. Undo clears
  // only the date, so the ticks remain.
  const flip = useCallback((key: string) => setSelection((current) => ({ ...current, [key]: !current[key] })), []);
  return (
    <TvRequirementGroup
      info={{ number: '3', status: submitted ? 'COMPLETED' : 'STARTED', dateCompleted: submitted }}
      statusLabelTransform={toLabel}
      actionBar={
        submitted ? (
          <TvRequirementActionBar.Button actionLabel="Undo" onAction={() => setSubmitted(null)} />
        ) : (
          <TvRequirementActionBar
            actionLabel="Submit"
            datePickerProps={DATE_PROPS}
            disabled={!Object.values(selection).some(Boolean)}
            onAction={(date) => setSubmitted(date.toLocaleDateString('en-US'))}
          />
        )
      }
    >
      <TvRequirementBody
        group={tree}
        currentSelection={selection}
        onChangeSelection={flip}
        renderComments
        renderPhotos
        viewerMemberId={ME}
        {...comments}
      />
    </TvRequirementGroup>
  );
};

/**
 * The order matters: the section shows the first two, then the working card numbered 3, then the
 * last, so the page reads 1, 2a, 3, 4.
 */
const CARDS = [
  { number: '1', status: 'AWARDED', dateAwarded: '01/20/2026' },
  { number: '2a', status: 'LEADER_APPROVED', dateCompleted: '02/02/2026' },
  { number: '4', status: 'NOT_STARTED' },
];

const STATUS_LABELS: Record<string, string> = {
  AWARDED: 'Awarded',
  LEADER_APPROVED: 'Approved',
  COMPLETED: 'Completed',
  STARTED: 'Started',
  NOT_STARTED: 'Not started',
};
/**
 * A status without an entry is shown as it is. WorkingCard can use this constant although it is
 * declared further down, because the card's body runs only at render.
 */
const toLabel = (status: string) => STATUS_LABELS[status] ?? status;

export const RequirementsSection = () => {
  const comments = useComments();
  return (
    <>
      <Sample title="Requirements: open the third one, tick, date, submit, undo and comment">
        <View style={{ gap: 12 }}>
          {CARDS.slice(0, 2).map((info) => (
            <TvRequirementGroup key={info.number} info={info} statusLabelTransform={toLabel}>
              <TvBodyText>Know the safety rules of your kitchen.</TvBodyText>
            </TvRequirementGroup>
          ))}
          <WorkingCard />
          <TvRequirementGroup info={CARDS[2] ?? { status: '' }} statusLabelTransform={toLabel}>
            <TvBodyText>Teach somebody else what you have learned.</TvBodyText>
          </TvRequirementGroup>
        </View>
      </Sample>
      <Sample title="Comments on the whole advancement">
        <TvRequirementComments {...comments} viewerMemberId={ME} containerStyle={{ padding: 16, borderRadius: 12 }} />
      </Sample>
      <Sample title="Accordion">
        <TvAccordion title="Den meeting" shouldCollapse={false}>
          <TvHtmlView content="<p>Bring <b>rain gear</b> and:</p><ul><li>a cup</li><li>a spoon</li></ul>" />
        </TvAccordion>
      </Sample>
    </>
  );
};
