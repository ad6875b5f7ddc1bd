/*
 * Builds one tree of flags for the running build and answers questions about it by path. The
 * released application's tree is the base: `overlay` lays the differences of the test builds over
 * it, `appConfig.environment` picks the table, and the paths in `EXPO_PUBLIC_FEATURES` are
 * switched on last. All this happens once, when the module loads. The path types are derived from
 * the same objects, so renaming a flag there shows at compile time which literal paths no longer
 * exist.
 */
import { appConfig, type BuildEnvironment } from './app-config';

export type FlagValue = boolean | FlagTree;
export interface FlagTree {
  readonly [name: string]: FlagValue;
}

type Leaves<Name extends string, Value> = Readonly<Record<Name, Value>>;

/**
 * The cast keeps the names as literal keys. `Object.fromEntries` alone returns a type without
 * them, and then `PathsOf` would have no names to build paths from.
 */
const on = <Name extends string>(...names: Name[]) => Object.fromEntries(names.map((name) => [name, true])) as Leaves<Name, true>;
const off = <Name extends string>(...names: Name[]) => Object.fromEntries(names.map((name) => [name, false])) as Leaves<Name, false>;

const seniorLogs = { ...on('hiking', 'service', 'camping', 'payment'), ...off('longCruise') };
/**
 * Apart from `payment`, the names differ from those in `seniorLogs`: `hiking` there is
 * `hikingLogs` here. A path written for one set finds nothing in the other.
 */
const seniorActivityLogs = { ...on('hikingLogs', 'serviceLogs', 'campingLogs', 'payment'), ...off('longCruiseLogs') };

/**
 * `satisfies` checks the shape but keeps the exact names, which an annotation as `FlagTree` would
 * lose. Flags that are off are listed too, because `FlagPath` only knows names that occur in one
 * of these objects.
 */
const production = {
  ...on('sentry', 'analytics', 'notifications', 'notificationsCenter', 'signUp'),
  ...off('uiBenchmarking', 'apiTypeSelect'),
  signIn: { ...on('apple'), google: on('android', 'ios') },
  tabRouter: { scout: on('Profile', 'Events', 'Settings'), adult: on('Events', 'Scouts', 'Account') },
  payments: on('payButton'),
  dashboard: {
    ...on('notificationsCenter'),
    ...off('unitInvolement'),
    notifications: on('markAllReadBtn', 'navigation'),
    topMenu: {
      ...on('discourse', 'discourseUnitForums', 'feedback', 'trevanaHistory', 'paymentLogs', 'unitLeaders', 'adventureSurvey'),
      ...off('challenges', 'memberId', 'milestones', 'myLeadership', 'search', 'sendInvite', 'writeNewPost'),
    },
  },
  passbook: on('wallet'),
  advancements: {
    ...off('fileUpload'),
    summary: { ...on('2022'), ...off('2019', '2020', '2021') },
    pathToZenith: on('panel'),
    ranks: on('panel', 'seeMore', 'details'),
    palms: on('panel', 'seeMore', 'details'),
    meritBadges: { ...on('panel', 'seeMore', 'details', 'counselor'), ...off('helpfulPDFs') },
    awards: on('panel', 'details'),
    logs: {
      ...on('levels', 'edit', 'share', 'delete', 'details', 'total', 'history', 'shareNative', 'secondRow'),
      ...off('panel', 'feeling', 'shareMarklog'),
      byProgram: {
        scoutsTRV: seniorLogs,
        sprigTrevana: seniorLogs,
        vocataPost: seniorLogs,
        mosselTrevana: on('hiking', 'service', 'camping', 'longCruise', 'payment'),
        haldenTrevana: seniorLogs,
        ascenda: seniorLogs,
      },
    },
    activityLogs: {
      ...on('panel', 'levels', 'edit', 'share', 'delete', 'details', 'total', 'history', 'shareNative', 'secondRow'),
      ...off('feeling', 'shareMarklog'),
      byProgram: {
        scoutsTRV: seniorActivityLogs,
        sprigTrevana: seniorActivityLogs,
        vocataPost: { ...on('hiking', 'service', 'camping'), ...off('longCruise', 'payment') },
        mosselTrevana: on('hikingLogs', 'serviceLogs', 'campingLogs', 'longCruiseLogs', 'payment'),
        haldenTrevana: { ...on('hikingLogs', 'serviceLogs', 'campingLogs'), ...off('longCruiseLogs', 'payment') },
        ascenda: seniorActivityLogs,
      },
    },
    paymentLogs: off('paymentReceipt'),
    longCruiseLogs: off('panel'),
    sprigRank: { ...on('panel'), ...off('seeMore', 'details') },
    adventures: on('panel', 'seeMore', 'details'),
    moElectives: on('panel', 'seeMore', 'details'),
    vocata: on('careerPanel', 'seeDetails', 'seeAll', 'startCareer', 'vocataAwardsPanel'),
    vocataAwards: on('panel', 'details'),
    service: off('panel', 'add', 'history'),
    portfolio: on('panel', 'seeMore'),
    leadership: on('panel', 'seeMore'),
    requirements: on('ageCheckOnUpdate', 'comments', 'photos'),
  },
  scouts: on('addConnection'),
  settings: {
    ...on('appVersion'),
    feedback: on('section', 'giveFeedback'),
    account: { ...on('section', 'delete'), ...off('password', 'membership') },
    app: {
      ...on('section', 'offlineMode', 'notifications', 'textSize', 'defaultScoutAndProgram'),
      ...off('language', 'square'),
    },
    theme: on('section', 'autoSwitch', 'darkTheme'),
    login: on('masquerade', 'section', 'accessPin', 'logOut', 'touchId', 'switchUser'),
    development: off('section', 'showOnboarding'),
  },
  profile: { ...on('edit', 'passbook', 'viewUnit', 'programSelector'), ...off('councilView') },
  parentProfile: on('activePositions', 'scoutForums', 'safeguarding', 'myCompletions', 'notifications', 'paymentLogs'),
  events: {
    ...off('notifications', 'add'),
    sprig123: { ...on('panel'), ...off('completeCatchUp') },
    details: { ...on('attendance', 'information', 'invitation', 'rsvp', 'rsvpMaybe'), ...off('reminder') },
  },
  login: { ...on('forgotPassword', 'continueOffline', 'signUpLink'), ...off('signUp') },
  zenithPath: {
    ...on('keystoneScout', 'scoutSpirit', 'meritBadges', 'leadership', 'scoutService', 'leaderConference', 'lifeStatement', 'generatePdf'),
    review: on('section', 'view', 'shareZenithApplication', 'edit', 'shareLifeStatement'),
  },
  lifeStatement: { ...on('uploadFile'), ...off('writeStatement') },
  kiv: off('manageFundraisers', 'storeFront'),
  unitLeader: off('feature', 'showCounseledYouth'),
  default: on('panelTitle', 'headerButtonTitle', 'headerTitleAction'),
} satisfies FlagTree;

/**
 * Merges two trees without changing either. Where both have a node, it merges them recursively;
 * otherwise the value from `changes` wins. For example, `{ a: { x: true, y: false } }` with `{ a:
 * { y: true } }` gives `{ a: { x: true, y: true } }`, whereas a plain spread would lose `x`. Nodes
 * without changes are shared with the base, so nobody may modify a result in place.
 */
const overlay = (base: FlagTree, changes: FlagTree): FlagTree => {
  const result: Record<string, FlagValue> = { ...base };
  for (const [name, value] of Object.entries(changes)) {
    const before = result[name];
    result[name] = typeof value === 'object' && typeof before === 'object' ? overlay(before, value) : value;
  }
  return result;
};

/** Features that both test builds have in addition to the released application. */
const inTests = {
  ...on('uiBenchmarking', 'apiTypeSelect'),
  advancements: { longCruiseLogs: on('history', 'panel') },
  settings: { app: on('square'), development: on('section', 'showOnboarding') },
  events: { sprig123: on('completeCatchUp') },
  unitLeader: on('feature'),
} satisfies FlagTree;

/**
 * The released tree has no such flag, so outside the QA build this path normally reads as
 * undefined, which `isEnabled` turns into false.
 */
const inQa = { dashboard: { topMenu: on('pathToZenith') } } satisfies FlagTree;
const qa = overlay(overlay(production, inTests), inQa);

/**
 * The development changes are laid on last, so they win over the test features. Switching off
 * `payment` for two programmes leaves the others alone, although they share `seniorLogs`:
 * `overlay` creates a new node for each changed programme.
 */
const developmentBase = overlay(overlay(production, inTests), {
  ...off('sentry'),
  dashboard: { ...on('unitInvolement'), topMenu: on('challenges') },
  advancements: {
    paymentLogs: on('paymentReceipt'),
    logs: { byProgram: { vocataPost: off('payment'), haldenTrevana: off('payment') } },
  },
});

/** In development, the log flags of the young-adult programme have different names, so this node is replaced as a whole. */
const withAscendaLogs = (tree: FlagTree): FlagTree => {
  // The casts rely on `advancements`, `logs` and `byProgram` being nodes. They are in
  // `production`, and the overlays put only nodes over them.
  const advancements = tree.advancements as FlagTree;
  const logs = advancements.logs as FlagTree;
  // `overlay` would leave the old `hiking` beside the new `hikingLogs`. After this spread,
  // `hiking` is gone from the `ascenda` node, while the other programmes keep their nodes.
  const byProgram = { ...(logs.byProgram as FlagTree), ascenda: seniorActivityLogs };
  return { ...tree, advancements: { ...advancements, logs: { ...logs, byProgram } } };
};

/**
 * All three tables are computed in every build, and only one is read. The `Record` type demands a
 * table for any environment added to `BuildEnvironment`.
 */
const FLAG_TABLES: Readonly<Record<BuildEnvironment, FlagTree>> = {
  development: withAscendaLogs(developmentBase),
  qa,
  production,
};

/** Flags that are also switched on for this build, such as "kiv.storeFront". */
const SWITCHED_ON = (process.env.EXPO_PUBLIC_FEATURES ?? '').split(',').filter(Boolean);

/**
 * Builds a small tree from the last name outwards: `kiv.storeFront` starts as true, becomes `{
 * storeFront: true }` and then `{ kiv: { storeFront: true } }`, so `kiv.manageFundraisers` keeps
 * its value. The path must lead to a flag: `kiv` alone would put true in place of the node, and
 * the paths below it would read as undefined. The compiler can't check these names, since they
 * come from a build variable.
 */
const switchOn = (tree: FlagTree, path: string): FlagTree =>
  overlay(tree, path.split('.').reduceRight<FlagValue>((value, name) => ({ [name]: value }), true) as FlagTree);

/**
 * Widens the literal types true and false to boolean. Otherwise the compiler would take a flag
 * that is off in the released application as false in every build.
 */
type DeepBoolean<T> = { readonly [K in keyof T]: T[K] extends boolean ? boolean : DeepBoolean<T[K]> };

/** The type follows the flags of the released application. The test builds add a few more. */
export const featureFlags = SWITCHED_ON.reduce(switchOn, FLAG_TABLES[appConfig.environment]) as DeepBoolean<typeof production>;

/**
 * Gives the paths of flags, not of nodes: `{ passbook: { wallet: true } }` yields
 * `passbook.wallet` but not `passbook`. The index at the end turns the mapped object into a union
 * of its values.
 */
type PathsOf<Tree> = {
  [Name in keyof Tree & string]: Tree[Name] extends boolean ? Name : `${Name}.${PathsOf<Tree[Name]>}`;
}[keyof Tree & string];

/** The path of a flag, separated by dots. Unknown flags don't compile, because they would silently hide a feature. */
export type FlagPath = PathsOf<typeof production> | PathsOf<typeof inTests> | PathsOf<typeof inQa>;

/** The paths of the flags below a node, relative to that node. */
export type FlagBelow<Node extends string, Path = FlagPath> = Path extends `${Node}.${infer Rest}` ? Rest : never;

/**
 * Splits a path at the type level: `signIn.google.ios` becomes the tuple of `signIn`, `google` and
 * `ios`. It is applied to each member of a union separately, so every path keeps its own tuple.
 */
type KeysOf<Path extends string> = Path extends `${infer Name}.${infer Rest}` ? readonly [Name, ...KeysOf<Rest>] : readonly [Path];

/** A flag path as a list of keys. */
export type FlagKeys = KeysOf<FlagPath>;

/** An existing path, or a template such as `signIn.google.${platform}` that matches at least one. */
type KnownPath<Path extends string> = Path extends FlagPath
  ? Path
  : string extends Path
    ? never
    : [Extract<FlagPath, Path>] extends [never]
      ? never
      : Path;

/**
 * For an unknown path, or a plain string, the parameter type is `never` and the call doesn't
 * compile. `split` returns `string[]`, so the cast carries the checked type over. A template needs
 * to match only one known path, so it can still miss at run time; `readFlag` then returns
 * undefined.
 */
export const toFlagKeys = <Path extends string>(path: KnownPath<Path>): FlagKeys => path.split('.') as unknown as FlagKeys;

/** Returns the value at the path: a flag, a record of flags, or undefined. */
export const readFlag = (tree: FlagTree, path: FlagKeys): FlagValue | undefined => {
  let value: FlagValue | undefined = tree;
  for (const name of path) {
    // Stops when a flag is reached before the path ends, or when a name is missing.
    // `Object.hasOwn` keeps inherited names such as `constructor` from being read as flags.
    if (typeof value !== 'object' || !Object.hasOwn(value, name)) return undefined;
    value = value[name];
  }
  return value;
};

/** Whether this build has the feature. */
export const isEnabled = <Path extends string>(path: KnownPath<Path>): FlagValue => readFlag(featureFlags, toFlagKeys(path)) || false;

/** Runs the work only if its flag is on. Without a path, it always runs. */
export const checkFeature = async <Result>(
  path: FlagKeys | undefined,
  work: () => Result | Promise<Result>,
): Promise<Result | undefined> => {
  // The work starts within the call, before the caller gets its promise. If it throws, the promise
  // is rejected. A result of undefined doesn't tell whether the flag was off or the work returned
  // nothing.
  if (!path || readFlag(featureFlags, path)) return work();
  return undefined;
};
