/*
 * Lets a leader set the completion date and the approved and awarded boxes of an advancement in a
 * bottom sheet, then sends the result. `useChoice` lays the leader's changes over the record from
 * the props, and the sheet hands each press or picked date back to it as a partial change. `save`
 * checks the age limit, opens the loader, sends an approval or an unapproval through `saving`, and
 * replaces the loader with a dialog that tells the outcome. The parent owns `visible` and hears of
 * a save without failure through `onSuccess`.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvBodyText, TvButton, TvCheckboxItem, TvDatePicker, TvSubtitle2 } from 'kit';
import { isEnabled } from 'app/config/feature-flags';
import { useFormatFieldDate, useTranslate } from 'app/i18n/utils-provider';
import { openModal } from 'app/services/navigation-ref';
import { holdsOtherPosition, isPastAgeLimit } from 'app/state/advancements/age-limit';
import {
  approveAdvancements,
  formatAdvancementToApprove,
  formatAdvancementToUnapprove,
  resetAdvancementsApproval,
  unapproveAdvancements,
} from 'app/state/advancements/approval';
import { kinds } from 'app/state/advancements/kinds';
import type { AdvancementId, AdvancementType } from 'app/state/advancements/types';
import { useAppDispatch, useAppSelector, useSignedInId } from 'app/state/hooks';
import { saving } from 'app/state/offline/fresh-reads';
import { getPersonPositions } from 'app/state/person/thunks';
import { sameDate } from 'kit/utils/dates';
import { Modal } from '../dialogs/modal';
import { BottomModal } from '../dialogs/bottom-modal';
import { entryTitle } from './entry-title';

export interface ApproveAdvancementProps {
  visible: boolean;
  onClose: () => void;
  onSuccess: () => void;
  /** Adds a missing advancement to the youth's record, because the services only approve recorded advancements. */
  onBeforeSave?: () => Promise<void> | undefined;
  advancementType: AdvancementType;
  advancementName: string;
  advancementId: AdvancementId;
  youthName: string;
  youthUserId: AdvancementId;
  userAwardId?: AdvancementId | null;
  /**
   * The recorded state, where a missing value counts as false. `save` compares it with the boxes
   * to see whether something is taken back.
   */
  approved?: boolean;
  awarded?: boolean;
  /**
   * Without a recorded date, the sheet proposes the day on which its changes were last reset.
   */
  completionDate?: Date | null;
}

/**
 * What the sheet shows and `save` sends. Unlike `Changes`, it has a value for each field.
 */
interface Choice {
  isApproved: boolean;
  isAwarded: boolean;
  date: Date;
}

/** The fields in which the leader's choice differs from the record. */
interface Changes extends Partial<Choice> {
  /**
   * Fingerprint of the record that these changes were made on. If it differs from that of the
   * current props, the record has changed.
   */
  record: string;
  /**
   * Kept in the state, so that the proposed date stays the same from one render to the next.
   */
  today: Date;
}

/**
 * Shows the record as it is known now, with the leader's changes. Older values would take back an award that another
 * leader has just given. The changes stay when the sheet closes, but are reset if the record changes meanwhile.
 */
const useChoice = ({ visible, approved = false, awarded = false, completionDate }: ApproveAdvancementProps) => {
  // An approved advancement without award or date gives `true|false|`. The date goes in as its
  // time, because another `Date` object for the same moment is no change.
  const record = `${approved}|${awarded}|${completionDate?.getTime() ?? ''}`;
  const start = (): Changes => ({ record, today: new Date() });
  const [changes, setChanges] = useState(start);
  // Stores a value that equals the record as undefined, so that the field follows the record
  // again. If the record isn't approved, ticking and clearing the approval stores true and then
  // undefined, not false.
  const keep = ({ isApproved, isAwarded, date, today }: Changes) =>
    setChanges({
      record,
      today,
      isApproved: isApproved === approved ? undefined : isApproved,
      isAwarded: isAwarded === awarded ? undefined : isAwarded,
      date: date && completionDate && sameDate(date, completionDate) ? undefined : date,
    });
  // Setting state while rendering makes React run this component again before it shows anything.
  // Both branches store the new fingerprint, so the condition is false the second time. Without
  // that, the renders would not end.
  if (changes.record !== record) {
    // In an open sheet, changes that still differ from the new record stay, and those that now
    // match it are dropped.
    if (visible) keep(changes);
    else setChanges(start);
  }
  // An award needs the approval, also if the record has changed only one of them.
  const isApproved = changes.isAwarded || (changes.isApproved ?? approved);
  // The recorded award counts only while the approval stands. With a recorded approval and award,
  // a change to `isApproved: false` alone gives false here too.
  const isAwarded = changes.isAwarded ?? (isApproved && awarded);
  const choice: Choice = { isApproved, isAwarded, date: changes.date ?? completionDate ?? changes.today };
  // Builds on the changes of this render, so two calls from one press would lose the first. That
  // is why the toggles below pass both boxes in a single call.
  return [choice, (change: Partial<Choice>) => keep({ ...changes, ...change })] as const;
};

/** Lets a leader complete, approve or award an advancement, or undo that. Place it next to the scroll view, not inside. */
export const ApproveAdvancement = (props: ApproveAdvancementProps) => {
  const { visible, onClose, onSuccess, advancementType, advancementName, youthName, youthUserId } = props;
  const translate = useTranslate();
  const formatFieldDate = useFormatFieldDate();
  const dispatch = useAppDispatch();
  const [{ isApproved, isAwarded, date }, change] = useChoice(props);
  const [isSaving, setIsSaving] = useState(false);
  const [isTooOld, setIsTooOld] = useState(false);
  const dateOfBirth = useAppSelector(({ profiles }) => profiles[String(youthUserId)]?.profile?.dateOfBirth);
  const personGuid = useAppSelector(({ user }) => user.personGuid);
  // Undefined as long as there is no `personGuid` or its positions aren't in the store.
  const positions = useAppSelector(({ person }) => (personGuid ? person.positions[personGuid]?.positions : undefined));
  const approverId = Number(useSignedInId());
  const organizationGuid = useAppSelector(({ user }) => user.unitOrganizationGuid);

  useEffect(() => {
    dispatch(resetAdvancementsApproval());
  }, [dispatch]);
  // `save` needs these positions for the age check, so they are requested as soon as the sheet is
  // mounted, even while it is hidden.
  useEffect(() => {
    void dispatch(getPersonPositions(personGuid));
  }, [dispatch, personGuid]);

  // A press only changes the other box if it must. Otherwise, that box would no longer follow the record.
  const toggleApproved = () => change(isApproved ? { isApproved: false, isAwarded: false } : { isApproved: true });
  // Clearing the award leaves the approval alone, but ticking it ticks both boxes, as an award
  // can't stand without approval.
  const toggleAwarded = () => change(isAwarded ? { isAwarded: false } : { isApproved: true, isAwarded: true });

  const showResult = (variant: 'confirmation' | 'error', message: string) =>
    openModal('StateDialog', { variant, message, actionLabel: translate('global.continue') });

  // The age check comes first, so a stop there sends nothing, opens no loader and leaves the
  // leader's choices in the sheet.
  const save = async () => {
    const isChecked = isEnabled('advancements.requirements.ageCheckOnUpdate') && holdsOtherPosition(positions);
    // The limit is checked against the chosen completion date, not against today.
    if (isChecked && isPastAgeLimit(dateOfBirth, date)) {
      setIsTooOld(true);
      return;
    }
    // `props` must be spread first, so that the chosen date replaces the recorded
    // `completionDate`. The recorded `approved` and `awarded` travel along under their own names.
    const approval = { ...props, organizationGuid, approverId, completionDate: date, isApproved, isAwarded };
    // One step back makes the whole save an unapproval. If an approved and awarded record loses
    // its award, this is true although `isApproved` is still true. If nothing was recorded and
    // both boxes are empty, it is false, and the approval request records a completion.
    const takesBack = (props.awarded && !isAwarded) || (props.approved && !isApproved);
    // Disables the save button, so a second press can't send the same choice while the request
    // runs.
    setIsSaving(true);
    openModal('Loader', {});
    const failure = await saving(String(youthUserId), () =>
      dispatch(
        takesBack
          ? unapproveAdvancements(formatAdvancementToUnapprove(approval))
          : approveAdvancements(kinds[advancementType].slice, formatAdvancementToApprove(approval), props.onBeforeSave),
      ),
    );
    dispatch(resetAdvancementsApproval());
    setIsSaving(false);
    // Either dialog replaces the loader.
    if (failure) {
      const { message = '', waitsFor } = failure;
      // Undefined or an empty text if the failure names no entries to wait for. The dialog then
      // shows the failure's message instead.
      const entries = waitsFor?.map((entry) => entryTitle(entry, translate)).join('; ');
      showResult(
        'error',
        entries
          ? translate('myAdvancements.approval.waiting', { entries })
          : translate('myAdvancements.approval.error', { errorMessage: message }),
      );
    } else {
      // The highest state names the message, so an awarded advancement isn't also reported as
      // approved. After a step back, the general "updated" text is used instead.
      const state = isAwarded ? 'awarded' : isApproved ? 'approved' : 'completed';
      onSuccess();
      showResult('confirmation', `${advancementName} ${translate(takesBack ? 'global.updated' : `myAdvancements.${state}`)}`);
    }
  };

  return (
    <>
      <BottomModal label={advancementName} onClose={onClose} visible={visible}>
        <View style={styles.content}>
          <TvSubtitle2>
            {translate('myAdvancements.updateAdvancementStatus', { advancement: translate(`advancement.${kinds[advancementType].name}`) })}
          </TvSubtitle2>
          <TvBodyText>{translate('myAdvancements.completionDateHeader', { youthName, advancementName })}</TvBodyText>
          <TvDatePicker
            formatter={formatFieldDate}
            icon="date-range"
            label={translate('myAdvancements.completionDate')}
            mode="date"
            onChange={(picked) => change({ date: picked })}
            value={date}
          />
          <View>
            <TvCheckboxItem label={translate('myAdvancements.approved')} onPress={toggleApproved} selected={isApproved} value="approved" />
            <TvCheckboxItem label={translate('myAdvancements.awarded')} onPress={toggleAwarded} selected={isAwarded} value="awarded" />
          </View>
          <TvButton disabled={isSaving} label={translate('global.save')} onPress={() => void save()} />
          <TvButton label={translate('global.cancel')} mode="text" onPress={onClose} />
        </View>
      </BottomModal>
      <Modal onClose={() => setIsTooOld(false)} title={translate('requirements.ageOutMessage')} type="error" visible={isTooOld} />
    </>
  );
};

const styles = StyleSheet.create({
  content: { gap: 12, width: '100%', maxWidth: 560, alignSelf: 'center', paddingBottom: 12 },
});
