import type { Action, Reducer, StoreEnhancer } from 'redux';
import {
  exitContext,
  currentContext,
  hasIdentityChanged,
  getPresentIdentity,
  setSubjectReader,
  startIdentity,
  type AsyncContext,
} from 'app/config/async-context';
import { getOwnId } from 'app/utils/own-session';
import type { AppThunk, RootState } from './types';
import type { ViewingContext } from './user/types';

type User = RootState['user'];

/** The fields of the user slice that say what an action is about. */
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

/** Shows each context the state with its own subject; the same input gives the same object. */
const createView = () => {
  const views = new WeakMap<AsyncContext, { tree: RootState; subject: User; view: RootState }>();
  return (tree: RootState, context: AsyncContext): RootState => {
    const subject = context.subject as User | undefined;
    if (!subject || hasSameSubject(tree.user, subject)) return tree;
    const known = views.get(context);
    if (known?.tree === tree && known.subject === subject) return known.view;
    const view = withSubject(tree, subject);
    views.set(context, { tree, subject, view });
    return view;
  };
};

/**
 * Lets every async context go on with its own identity and subject. When the identity changes, work that began before
 * keeps a copy of the state: it reads and changes only that copy, with its own token and its own stored records, and the
 * next user sees nothing of it.
 */
export const withIdentities: StoreEnhancer = (createStore) => (reducer, initial) => {
  const store = createStore(reducer, initial);
  const getTree = store.getState as unknown as () => RootState;
  const reduce = reducer as unknown as Reducer<RootState, Action>;
  const viewFor = createView();
  let tree = getTree();
  let sender: AsyncContext | undefined;

  const noteSubject = (context: AsyncContext | undefined, before: RootState, after: RootState): void => {
    if (context && !hasSameSubject(before.user, after.user)) context.subject = after.user;
  };

  // This listener is the first, so whatever the others start already belongs to the next identity.
  store.subscribe(() => {
    const before = tree;
    const context = sender;
    tree = getTree();
    sender = undefined;
    if (personOf(before) !== personOf(tree)) {
      const identity = startIdentity(personOf(before) ? before : undefined);
      // The context that changed the identity goes on under the new one.
      if (context) Object.assign(context, { identity, subject: tree.user });
    } else noteSubject(context, before, tree);
  });
  setSubjectReader(() => tree.user);

  const getState = (): RootState => {
    const context = currentContext();
    if (!context) return getTree();
    const left = context.identity.left as RootState | undefined;
    if (!left) return viewFor(getTree(), context);
    const { online } = getTree().app;
    // The network is the same for everybody.
    return viewFor(left.app.online === online ? left : { ...left, app: { ...left.app, online } }, context);
  };

  const dispatch = <Sent extends Action>(action: Sent): Sent => {
    const context = currentContext();
    const left = context?.identity.left as RootState | undefined;
    if (context && left) {
      const after = reduce(left, action);
      context.identity.left = after;
      noteSubject(context, left, after);
      return action;
    }
    sender = context;
    exitContext(() => store.dispatch(action as never));
    sender = undefined;
    return action;
  };

  return { ...store, getState, dispatch } as never;
};

/** Begins a sign-in. Only the last choice counts: an earlier sign-in that is still running no longer reaches the screen. */
export const chooseUser = (): AppThunk<void> => (_dispatch, getState) => {
  if (hasIdentityChanged()) return;
  const tree = exitContext(getState);
  const identity = startIdentity(personOf(tree) || getPresentIdentity().isSignIn ? tree : undefined, true);
  const context = currentContext();
  if (context) Object.assign(context, { identity, subject: tree.user });
};

/**
 * Whether the user who started the current context has signed out since, or another one has signed in. Unlike
 * `hasIdentityChanged` it stays false when an administrator only begins or ceases to act as a member.
 */
export const hasPersonLeft = (getState: () => RootState): boolean => {
  const [before, now] = [getState(), exitContext(getState)];
  return getOwnId(before.user) !== getOwnId(now.user) || before.app.departures !== now.app.departures;
};

/** Whether the user now looks at another scout than the one whom the current context is about. */
export const hasMovedOn = (getState: () => RootState): boolean =>
  exitContext(getState).user.selectedProfile !== getState().user.selectedProfile;
