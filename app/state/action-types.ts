import type { ActivityActions } from './activity-logs/actions';
import type { KindActions } from './advancements/kind-actions';
import type { EventActions } from './events/actions';
import type { MeritBadgeActions } from './merit-badges/actions';
import type { AwardActions } from './awards/actions';
import type { PaymentActions } from './payments/actions';
import type { PathToZenithActions } from './path-to-zenith/actions';
import type { RankActions } from './ranks/actions';
import type { ScoutLogActions } from './scout-logs/actions';

/**
 * Every action type with the fields that its action carries. A slice writes its own in an interface (`ReadActions`
 * spares the four types of a read) and joins here.
 */
export interface ActionFields
  extends RankActions,
    ActivityActions,
    EventActions,
    PaymentActions,
    ScoutLogActions,
    PathToZenithActions,
    KindActions<'adventure'>,
    AwardActions,
    KindActions<'elective'>,
    MeritBadgeActions {}

export type ActionType = keyof ActionFields;

export type FieldsOf<Type> = Type extends ActionType ? ActionFields[Type] : never;

/** The action of a type, or of one of several. */
export type ActionOf<Type extends ActionType> = Type extends ActionType ? { type: Type } & ActionFields[Type] : never;

/** A type whose outcomes are `_SUCCESS`, `_FAILURE` and `_CANCELED`. */
export type ReadType = { [Type in ActionType]: `${Type}_SUCCESS` extends ActionType ? Type : never }[ActionType];
