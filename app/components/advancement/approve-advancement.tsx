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
import { getPersonPositions } from 'app/state/person/thunks';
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
  approved?: boolean;
  awarded?: boolean;
  completionDate?: Date | null;
}

interface Choice {
  isApproved: boolean;
  isAwarded: boolean;
  date: Date;
}

/**
 * The leader's choices. They stay when the sheet closes, but are reset if the record changes meanwhile. Otherwise, an
 * award that arrived in between would look as if the leader had cleared it.
 */
const useChoice = ({ visible, approved = false, awarded = false, completionDate }: ApproveAdvancementProps) => {
  const record = `${approved}|${awarded}|${completionDate?.getTime() ?? ''}`;
  const read = () => ({ record, isApproved: approved, isAwarded: awarded, date: completionDate ?? new Date() });
  const [choice, setChoice] = useState(read);
  if (!visible && choice.record !== record) setChoice(read);
  return [choice, (change: Partial<Choice>) => setChoice((last) => ({ ...last, ...change }))] as const;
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
  const positions = useAppSelector(({ person }) => (personGuid ? person.positions[personGuid]?.positions : undefined));
  const approverId = Number(useSignedInId());
  const organizationGuid = useAppSelector(({ user }) => user.unitOrganizationGuid);

  useEffect(() => {
    dispatch(resetAdvancementsApproval());
  }, [dispatch]);
  useEffect(() => {
    void dispatch(getPersonPositions(personGuid));
  }, [dispatch, personGuid]);

  const toggleApproved = () => change({ isApproved: !isApproved, isAwarded: isAwarded && !isApproved });
  const toggleAwarded = () => change({ isApproved: isApproved || !isAwarded, isAwarded: !isAwarded });

  const showResult = (variant: 'confirmation' | 'error', message: string) =>
    openModal('StateDialog', { variant, message, actionLabel: translate('global.continue') });

  const save = async () => {
    const isChecked = isEnabled('advancements.requirements.ageCheckOnUpdate') && holdsOtherPosition(positions);
    if (isChecked && isPastAgeLimit(dateOfBirth, date)) {
      setIsTooOld(true);
      return;
    }
    const approval = { ...props, organizationGuid, approverId, completionDate: date, isApproved, isAwarded };
    const takesBack = (props.awarded && !isAwarded) || (props.approved && !isApproved);
    setIsSaving(true);
    openModal('Loader', {});
    const failure = await dispatch(
      takesBack
        ? unapproveAdvancements(formatAdvancementToUnapprove(approval))
        : approveAdvancements(kinds[advancementType].slice, formatAdvancementToApprove(approval), props.onBeforeSave),
    );
    dispatch(resetAdvancementsApproval());
    setIsSaving(false);
    // Either dialog replaces the loader.
    if (failure) {
      const { message = '', waitsFor } = failure;
      const entries = waitsFor?.map((entry) => entryTitle(entry, translate)).join('; ');
      showResult(
        'error',
        entries
          ? translate('myAdvancements.approval.waiting', { entries })
          : translate('myAdvancements.approval.error', { errorMessage: message }),
      );
    } else {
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
