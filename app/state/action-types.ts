/*
 * Merges the action interfaces of the state slices into one map, `ActionFields`, from action type
 * to the fields of that action, and derives the other types from it. A string is an action type
 * once a slice's interface has it as a key, so the derived types follow without an edit here.
 * `ActionOf` joins a type with its fields. `ReadType` looks only for a matching `_SUCCESS` key:
 * `SAVE_ACTIVITY` qualifies because `SAVE_ACTIVITY_SUCCESS` exists, even though `ReadActions`
 * didn't create it. All of this is erased at run time.
 */
import type { ParentConnectionActions } from './add-parent-connection/actions';
import type { AdvancementActions } from './advancements/actions';
import type { AppActions } from './app/actions';
import type { AuthenticationActions } from './authentication/actions';
import type { CommentActions } from './comments/actions';
import type { DeviceActions } from './device/actions';
import type { FavoriteActions } from './favorites/actions';
import type { KivActions } from './kiv/actions';
import type { LeadershipActions } from './leadership/actions';
import type { LookupActions } from './lookups/actions';
import type { NavigationActions } from './native-nav/actions';
import type { NotificationActions } from './notifications/actions';
import type { OrganizationActions } from './organizations/actions';
import type { PaymentActions } from './payments/actions';
import type { PersonActions } from './person/actions';
import type { ProfileActions } from './profiles/actions';
import type { RefreshActions } from './refresh/actions';
import type { ScoutLogActions } from './scout-logs/actions';
import type { SettingsActions } from './settings/actions';
import type { TrainingActions } from './training/actions';
import type { UserActions } from './user/actions';
import type { UsersLoadedActions } from './users-loaded/actions';
import type { ActivityActions } from './activity-logs/actions';
import type { KindActions } from './advancements/kind-actions';
import type { EventActions } from './events/actions';
import type { MeritBadgeActions } from './merit-badges/actions';
import type { AwardActions } from './awards/actions';
import type { PathToZenithActions } from './path-to-zenith/actions';
import type { RankActions } from './ranks/actions';

/**
 * Every action type with the fields of its action. Each slice defines its own types in an interface and adds it here.
 * `ReadActions` creates the four types of a read.
 */
export interface ActionFields
  extends
    RankActions,
    ParentConnectionActions,
    AdvancementActions,
    AppActions,
    AuthenticationActions,
    CommentActions,
    DeviceActions,
    FavoriteActions,
    KivActions,
    LeadershipActions,
    LookupActions,
    NavigationActions,
    NotificationActions,
    OrganizationActions,
    PaymentActions,
    PersonActions,
    ProfileActions,
    RefreshActions,
    ScoutLogActions,
    SettingsActions,
    TrainingActions,
    UserActions,
    UsersLoadedActions,
    ActivityActions,
    EventActions,
    PathToZenithActions,
    KindActions<'adventure'>,
    AwardActions,
    KindActions<'elective'>,
    MeritBadgeActions {}

/**
 * Stays a union of exact strings only while no slice's interface has a string index signature. One
 * such signature would widen this to any key, and misspelt types would compile.
 */
export type ActionType = keyof ActionFields;

/**
 * Accepts any type, unlike `ActionOf`, and gives `never` for what isn't an action type. A union is
 * resolved member by member, so `FieldsOf<'SAVE_ACTIVITY' | 'OTHER'>` is just the fields of
 * `SAVE_ACTIVITY` if no slice declares `OTHER`.
 */
export type FieldsOf<Type> = Type extends ActionType ? ActionFields[Type] : never;

/** The action of a type, or of one of several. */
export type ActionOf<Type extends ActionType> = Type extends ActionType ? { type: Type } & ActionFields[Type] : never;

/** A type whose outcomes are `_SUCCESS`, `_FAILURE` and `_CANCELED`. */
export type ReadType = { [Type in ActionType]: `${Type}_SUCCESS` extends ActionType ? Type : never }[ActionType];
