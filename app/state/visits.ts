import type { Action, Reducer, StoreEnhancer } from 'redux';
import { atDevice, currentErrand, hasLeft, presentVisit, setSubjectReader, startVisit, type Errand } from 'app/config/errands';
import type { AppThunk, RootState } from './types';
import type { ViewingContext } from './user/types';

type User = RootState['user'];

/** What an action is about, unless it says so itself. */
const SUBJECT: Record<keyof ViewingContext | 'viewYouthAsLeader', true> = {
  selectedProfile: true,
  program: true,
  unit: true,
  unitId: true,
  unitOrganizationGuid: true,
  unitSubscription: true,
  programHardCoded: true,
  viewYouthAsLeader: true,
};
const subjectFields = Object.keys(SUBJECT) as (keyof typeof SUBJECT)[];

const hasSameSubject = (one: User, other: User): boolean => subjectFields.every((field) => one[field] === other[field]);

const withSubject = (tree: RootState, subject: User): RootState => ({
  ...tree,
  user: { ...tree.user, ...Object.fromEntries(subjectFields.map((field) => [field, subject[field]])) },
});

const personOf = (tree: RootState): string => String(tree.user.id ?? '');

/** Errands see the state as it concerns them; the same input gives the same object. */
const createView = () => {
  const views = new WeakMap<Errand, { tree: RootState; subject: User; view: RootState }>();
  return (tree: RootState, errand: Errand): RootState => {
    const subject = errand.subject as User | undefined;
    if (!subject || hasSameSubject(tree.user, subject)) return tree;
    const known = views.get(errand);
    if (known?.tree === tree && known.subject === subject) return known.view;
    const view = withSubject(tree, subject);
    views.set(errand, { tree, subject, view });
    return view;
  };
};

/**
 * Lets every errand go on with its own person and what it is about. Who leaves takes the state along: what he had begun
 * reads and changes that one from then on, with his token and his records on the device, and the next person sees nothing
 * of it.
 */
export const withVisits: StoreEnhancer = (createStore) => (reducer, initial) => {
  const store = createStore(reducer, initial);
  const getTree = store.getState as unknown as () => RootState;
  const reduce = reducer as unknown as Reducer<RootState, Action>;
  const viewFor = createView();
  let tree = getTree();
  let sender: Errand | undefined;

  const noteSubject = (errand: Errand | undefined, before: RootState, after: RootState): void => {
    if (errand && !hasSameSubject(before.user, after.user)) errand.subject = after.user;
  };

  // The first listener: whatever the others begin belongs to the next visit already.
  store.subscribe(() => {
    const before = tree;
    const errand = sender;
    tree = getTree();
    sender = undefined;
    if (personOf(before) !== personOf(tree)) {
      const visit = startVisit(personOf(before) ? before : undefined);
      // Who changes the person goes along.
      if (errand) Object.assign(errand, { visit, subject: tree.user });
    } else noteSubject(errand, before, tree);
  });
  setSubjectReader(() => tree.user);

  const getState = (): RootState => {
    const errand = currentErrand();
    if (!errand) return getTree();
    const left = errand.visit.left as RootState | undefined;
    if (!left) return viewFor(getTree(), errand);
    const { online } = getTree().app;
    // The network is the same for all.
    return viewFor(left.app.online === online ? left : { ...left, app: { ...left.app, online } }, errand);
  };

  const dispatch = <Sent extends Action>(action: Sent): Sent => {
    const errand = currentErrand();
    const left = errand?.visit.left as RootState | undefined;
    if (errand && left) {
      const after = reduce(left, action);
      errand.visit.left = after;
      noteSubject(errand, left, after);
      return action;
    }
    sender = errand;
    atDevice(() => store.dispatch(action as never));
    sender = undefined;
    return action;
  };

  return { ...store, getState, dispatch } as never;
};

/**
 * Somebody chooses who he is. Only the last choice counts: an earlier sign-in that is still under way no longer reaches
 * the screen.
 */
export const chooseUser = (): AppThunk<void> => (_dispatch, getState) => {
  if (hasLeft()) return;
  const tree = atDevice(getState);
  const visit = startVisit(personOf(tree) || presentVisit().isSignIn ? tree : undefined, true);
  const errand = currentErrand();
  if (errand) Object.assign(errand, { visit, subject: tree.user });
};

/** Another scout is looked at by now than the one whom this is about. */
export const hasMovedOn = (getState: () => RootState): boolean =>
  atDevice(getState).user.selectedProfile !== getState().user.selectedProfile;
