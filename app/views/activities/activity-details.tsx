/*
 * Shows one activity log of the viewed scout as a form, and saves or deletes it. ActivityDetails
 * finds the stored activity, or makes a new one, and hands it to an editor. The editor keeps the
 * user's input in formReducer, and draws its rows from the tables commonFields and customFields.
 * Changes come back through onField, onMeasure and toggleAllDay, so the store isn't touched until
 * save or remove dispatches a thunk. Both then request the lists again and report a failure
 * through tell, which works even after the screen has closed.
 */
import { useCallback, useEffect, useMemo, useReducer, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { TvActivityIndicator, TvBannerAlert, TvButton, TvCaption, TvDialog, TvImage, TvParagraph, TvPortal } from 'kit';
import { FormField } from 'app/components/inputs/form-field';
import { EnvMessage } from 'app/components/library/env-message';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { HeaderButton } from 'app/components/frame/header-button';
import { Layout } from 'app/components/frame/layout';
import { SectionHeader } from 'app/components/library/section-header';
import { Button } from 'app/components/library/button';
import { contentColumn } from 'app/components/library/content-column';
import { getLogImage } from 'app/components/library/log-images';
import { tintOf } from 'app/components/library/milestones';
import { primaryColorOf } from 'app/components/library/program-colors';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { openModal, useNavigate, useRouteParams } from 'app/services/navigation-ref';
import { CAMPING, NEW_OPTION } from 'app/state/activity-logs/activity-types';
import { assignMeasures, isApproved, isNotPersonal, metricsDisable } from 'app/state/activity-logs/measures';
import { findActivityToEdit, withZenithAnswer, youthIsNotIncluded } from 'app/state/activity-logs/selectors';
import type { CampSearch } from 'app/state/activity-logs/service';
import {
  cleanActivityDetailsState,
  deleteActivity,
  getActivityLogSummary,
  saveActivity,
  searchActivities,
  searchCamps,
  searchUnitActivitiesList,
} from 'app/state/activity-logs/thunks';
import { newActivityForUser } from 'app/state/activity-logs/transforms';
import type { Activity, ActivityType, UnitActivity } from 'app/state/activity-logs/types';
import type { Camp } from 'app/state/camp-locations/types';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { newDraft } from 'app/state/offline/lost-attempts';
import type { AppAction } from 'app/state/types';
import { getUserProgramCode, getUserUnit } from 'app/state/user/selectors';
import { formatDateForAPI } from 'app/utils/dates';
import { useEscapeKey } from 'kit/utils/use-popup-focus';
import { ActivityField } from './activity-field';
import { commonFields, customFields } from './activity-fields';
import type { ActivityFieldRow, FieldSources } from './activity-fields';
import { canSave, formReducer, lacksOnlyTime, openForm } from './activity-form';
import { responseBody } from './response-body';

/**
 * Shared constants, because a new empty array in each render would change the dependencies of the
 * useMemo below and rebuild the sources each time.
 */
const NO_UNIT_ACTIVITIES: readonly UnitActivity[] = [];
const NO_CAMPS: readonly Camp[] = [];

/** The options for the activity's name and place, and the search for more places. */
const useFieldSources = (type: ActivityType, activity: Activity, scoutId: string): FieldSources => {
  const dispatch = useAppDispatch();
  const organizationGuid = useAppSelector(getUserUnit)?.organizationGuid ?? null;
  const found = useAppSelector(({ unitActivitiesSearch }) => unitActivitiesSearch[type]);
  const unitActivitiesLoading = found?.loading ?? false;
  // The last search may have been for another scout's unit.
  const unitEntries = (found?.organizationGuid === organizationGuid && found.entries) || NO_UNIT_ACTIVITIES;
  const { entries: campLocations = NO_CAMPS, loading: campLocationsLoading = false } = useAppSelector((state) => state.campLocations);

  // A stored personal activity can only be renamed, so the unit's list isn't requested for it.
  const isOffered = activity.isNew === true || isNotPersonal(activity);
  useEffect(() => {
    // The end date is made inside the effect. As a dependency, a new Date object in each render
    // would start the search again and again.
    if (isOffered) void dispatch(searchUnitActivitiesList(type, { organizationGuid, endDate: formatDateForAPI(new Date()) }));
  }, [dispatch, isOffered, organizationGuid, type]);

  // This is the place of the activity that was passed in, not the one in the form, so choosing
  // another camp in the form doesn't start this search. Without a place, or with a typed one,
  // there is no camp id to look up.
  const campId = activity.location.value;
  useEffect(() => {
    if (campId !== undefined && campId !== NEW_OPTION) void dispatch(searchCamps({ id: campId }));
  }, [campId, dispatch]);

  // A new activity can be any entry that youthIsNotIncluded lets through for this scout, while a
  // stored one is offered only itself. The property names must match the strings in fromProps and
  // loadingProp of the field tables, which pick their values by name.
  return useMemo(
    () => ({
      unitActivities: activity.isNew ? unitEntries.filter(youthIsNotIncluded(scoutId)) : [activity],
      unitActivitiesLoading,
      campLocations,
      campLocationsLoading,
      searchCamps: (options: CampSearch) => void dispatch(searchCamps(options)),
    }),
    [activity, campLocations, campLocationsLoading, dispatch, unitActivitiesLoading, unitEntries, scoutId],
  );
};

/** The icon for the kind of activity, in a circle tinted with the programme's colour. */
const TypePicture = ({ type }: { type: ActivityType }) => {
  // In night mode the picture is the same for all programmes, but the circle still takes its tint
  // from the programme's colour.
  const theme = useAppTheme();
  const programCode = useAppSelector(getUserProgramCode) ?? '';
  const ground = tintOf(theme, primaryColorOf(theme, programCode));
  return (
    <View style={[styles.picture, { backgroundColor: ground, borderColor: theme.BACKGROUND }]}>
      <TvImage height={48} resizeMode="contain" source={getLogImage(theme.nightMode ? 'nightMode' : programCode, type)} width={48} />
    </View>
  );
};

interface ActivityEditorProps {
  type: ActivityType;
  activity: Activity;
  scoutId: string;
}

/**
 * Holds the form for one scout. The activity only sets the starting values: openForm runs once per
 * mount, so a newer activity from the store changes the options in sources but neither the typed
 * data nor form.opened.
 */
const ActivityEditor = ({ type, activity, scoutId }: ActivityEditorProps) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { goBack } = useNavigate();
  const { BACKGROUND, FORM_FIELD_BACKGROUND } = useAppTheme();
  const [form, change] = useReducer(formReducer, undefined, () => openForm(activity, scoutId));
  // Created once per mount, so that the limit doesn't move while the user fills in the form.
  const [latestEnd] = useState(() => new Date());
  const [isSaving, setIsSaving] = useState(false);
  const [isDeleting, setIsDeleting] = useState(false);
  useEscapeKey(isDeleting, () => setIsDeleting(false));
  const [refusal, setRefusal] = useState<object>();
  // A ref, because save reads it after an await. A state variable would still have the value from
  // the render in which the save began.
  const isAway = useRef(false);
  // The initializer runs when the editor mounts, so a second attempt to save after an error passes
  // the same draft as the first.
  const [draft] = useState(newDraft);
  const sources = useFieldSources(type, activity, scoutId);
  const userInfo = useAppSelector(({ profiles }) => profiles[scoutId]?.profile);
  const organizationGuid = useAppSelector(getUserUnit)?.organizationGuid ?? null;

  useEffect(() => {
    // React can run the cleanup and then the effect again on the same component, as Strict Mode
    // does in development. Without this line the ref would stay true and a successful save
    // wouldn't close the form.
    isAway.current = false;
    return () => {
      isAway.current = true;
    };
  }, []);

  const { opened, data, measures } = form;
  // The status, the read-only state and the right to delete come from the opened activity, so that
  // the user's own edits can't change them.
  const status = opened.statusForYouths[scoutId];
  const isDenied = status?.status === 'denied';
  const isReadOnly = metricsDisable(opened, scoutId);
  // An activity without an id isn't stored yet, so there is nothing to delete. A stored one must
  // also have this scout registered and not be approved for them.
  const isDeletable = opened.id !== undefined && opened.registeredYouths[scoutId] !== undefined && !isApproved(opened, scoutId);

  // The dispatch function of a reducer never changes, so these callbacks need no dependencies and
  // stay the same between renders.
  const onField = useCallback((value: unknown, name: string) => change({ type: 'field', name, value }), []);
  const onMeasure = useCallback((amount: number, key: string) => change({ type: 'measure', key, amount }), []);
  const toggleAllDay = useCallback(() => change({ type: 'allDay' }), []);

  /** Shows the error, even if the user has left this screen. */
  const tell = (outcome: AppAction, offlineKey: string) => {
    const { error } = outcome as AppAction & { error?: { message?: string; apiError?: unknown } };
    const { errorDesc } = (responseBody(error) ?? {}) as { errorDesc?: unknown };
    // The code completes a translation key. A cancelled save gives "logs.error.offline" and a
    // cancelled deletion "logs.error.offlineDelete". Other failures use the error's message as the
    // key, or "generic" if there is none. An errorDesc in the response replaces the translated
    // text.
    const code = outcome.type.endsWith('_CANCELED') ? offlineKey : (error?.message ?? 'generic');
    openModal('StateDialog', {
      variant: 'error',
      message: errorDesc === undefined ? translate(`logs.error.${code}`) : JSON.stringify(errorDesc),
    });
    dispatch(cleanActivityDetailsState());
  };
  // Neither request is awaited, so the caller goes on at once and the lists arrive later.
  const refresh = () => {
    void dispatch(searchActivities(type));
    void dispatch(getActivityLogSummary(scoutId));
  };

  // Sends the form and closes it on success. On failure the form stays open with its input, so
  // that the user can correct it and try again. The thunk is expected to resolve with the failed
  // action, or with nothing on success.
  const save = async () => {
    // Disables the save button through canSave until the answer arrives, so that one activity
    // isn't sent twice.
    setIsSaving(true);
    setRefusal(undefined);
    // The profile may not be loaded. The ids taken from it are then undefined, and only scoutId
    // identifies the youth.
    const { personGuid, memberId, userGuid } = userInfo ?? {};
    const youth = { personGuid, userId: scoutId, memberId, userGuid: userGuid as string | undefined };
    // The reducer keeps typed amounts in measures and not in data, so data alone would be sent
    // without them.
    const sent = assignMeasures(data, scoutId, measures);
    const failure = await dispatch(saveActivity(sent, youth, organizationGuid, draft));
    setIsSaving(false);
    if (failure) {
      setRefusal(responseBody((failure as { error?: object }).error));
      // Read again: the service may have saved the activity, or a part of it, despite the error.
      refresh();
      tell(failure, 'offline');
      return;
    }
    dispatch(cleanActivityDetailsState());
    refresh();
    // Close the form first. If it stayed open below the dialog, the user could create the same activity again.
    if (!isAway.current) goBack();
    openModal('StateDialog', { variant: 'confirmation', message: translate('logs.success.saved') });
  };

  // Closes the dialog and the screen before the request, so the user doesn't wait for the answer.
  // The function still holds opened and scoutId after the editor is gone. It passes the opened
  // activity, so unsaved edits have no effect on the deletion.
  const remove = async () => {
    setIsDeleting(false);
    goBack();
    const outcome = await dispatch(deleteActivity(opened, scoutId));
    // Read again even after an error: the service may have deleted the activity, or a part of it.
    refresh();
    // Any other outcome counts as a failure, including a cancelled request.
    if (outcome.type !== 'DELETE_ACTIVITY_SUCCESS') tell(outcome, 'offlineDelete');
  };

  // The place in the key separates rows for the same field, such as the two categoryId rows of a
  // service. If a chosen camp brings its address, filled goes from 0 to 1 and "city-2-0" becomes
  // "city-2-1", which remounts the row with the new text. The name's row is left out, so it isn't
  // remounted by the choice made in it.
  const drawRow = (row: ActivityFieldRow, place: number) => (
    <ActivityField
      allDay={form.allDay}
      data={data}
      // Some fields keep their own text. Remount them after a choice has filled them in.
      key={`${row.key}-${place}-${row.key === 'activityIdentifier' ? '' : form.filled}`}
      latestEnd={latestEnd}
      onChange={onField}
      onToggleAllDay={toggleAllDay}
      row={row}
      scoutId={scoutId}
      sources={sources}
    />
  );

  // The button and the hint below the rows follow the same test of the content. If only the times
  // are wrong, the button is disabled and the hint says why. If the name or the amount is missing,
  // the button is disabled without a hint.
  return (
    <Layout
      id="activity-details"
      isScoutScreen
      leftAction={
        <GoBackBtn
          onPress={() => {
            dispatch(cleanActivityDetailsState());
            goBack();
          }}
        />
      }
      rightAction={
        isDeletable ? (
          <HeaderButton icon="delete" label={translate('global.delete')} onPress={() => setIsDeleting((isOpen) => !isOpen)} />
        ) : undefined
      }
      title={translate(`logs.${type}.title`)}
    >
      {isSaving ? <TvActivityIndicator /> : null}
      <ScrollView bounces={false} contentContainerStyle={[contentColumn, styles.content]} keyboardShouldPersistTaps="handled">
        {isDenied ? <TvBannerAlert message={status?.note ?? ''} variant="error" /> : null}
        {isReadOnly ? <TvCaption style={styles.nonEditable}>{translate('logs.nonEditable')}</TvCaption> : null}
        <TypePicture type={type} />
        <EnvMessage object={refusal} title="Error in Activity Details" />
        {customFields[type]?.map(drawRow)}
        <View style={{ backgroundColor: FORM_FIELD_BACKGROUND }}>
          {Object.values(measures).map(({ key, amount }) => (
            <FormField
              decimalPlaces={2}
              disabled={isReadOnly}
              key={key}
              label={translate(`logs.units.${key}`).toUpperCase()}
              min={0}
              name={key}
              onChange={onMeasure}
              selectTextOnFocus
              type="number"
              value={amount}
            />
          ))}
        </View>
        {Object.entries(commonFields).map(([section, rows]) => (
          <View key={section}>
            <SectionHeader title={`logs.${type}.${section}`} />
            {rows.map(drawRow)}
          </View>
        ))}
      </ScrollView>
      <View style={[styles.bar, { backgroundColor: BACKGROUND }]}>
        {lacksOnlyTime(form) ? <TvCaption style={styles.hint}>{translate('logs.endAfterStart')}</TvCaption> : null}
        <Button
          color="blue"
          disabled={!canSave(form, isSaving)}
          label={translate(isDenied ? 'logs.resubmit' : 'logs.save')}
          newBorderRadius
          onPress={() => void save()}
          size="big"
          style={contentColumn}
        />
      </View>
      <TvPortal>
        <TvDialog onDismiss={() => setIsDeleting(false)} visible={isDeleting}>
          <TvDialog.Title>{translate('logs.deleteActivity')}</TvDialog.Title>
          <TvDialog.Content>
            <TvParagraph>{translate('logs.deleteActivityConfirmMessage')}</TvParagraph>
          </TvDialog.Content>
          <TvDialog.Actions>
            <TvButton label={translate('global.no')} mode="text" onPress={() => setIsDeleting(false)} />
            <TvButton label={translate('global.yes')} mode="text" onPress={() => void remove()} />
          </TvDialog.Actions>
        </TvDialog>
      </TvPortal>
    </Layout>
  );
};

/** Records a new activity of the viewed scout, or shows and changes a stored one. */
export const ActivityDetails = () => {
  const { type = CAMPING, activityId, isNew = false } = useRouteParams('ActivityLogDetails');
  const scoutId = useViewedScoutId();
  // The result is undefined if the store has no such activity.
  const found = useAppSelector((state) => findActivityToEdit(state, type, activityId));
  // If the activity is deleted while the form is open, the form keeps everything that the user has typed.
  const [held, setHeld] = useState({ scoutId, stored: found });
  // Setting state during rendering makes React render again at once, before the editor sees the
  // old activity. It ends because held then equals the current values, which requires the selector
  // to return the same object while the state is unchanged. Another scout replaces the held
  // activity even if nothing was found.
  if (held.scoutId !== scoutId || (found && found !== held.stored)) setHeld({ scoutId, stored: found });
  const { stored } = held;
  // The memo keeps a new activity the same object between renders. For a stored one, the answer to
  // the top-rank question must be worked out from its category, because the answer itself isn't
  // stored.
  const activity = useMemo(
    () => (isNew ? newActivityForUser(scoutId, type) : stored && withZenithAnswer(stored)),
    [isNew, stored, type, scoutId],
  );
  // The key resets the form for another scout, so that one scout's input is never saved for the other.
  return activity ? (
    <ActivityEditor activity={activity} key={scoutId} scoutId={scoutId} type={type} />
  ) : (
    <Layout isScoutScreen leftAction={<GoBackBtn />} />
  );
};

/**
 * A radius of half the width makes the picture a circle. Inside the border 80 remain, and the 48
 * by 48 image has a diagonal of about 68, so its corners stay within the circle.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: 24 },
  nonEditable: { alignSelf: 'flex-end', margin: 8 },
  picture: {
    width: 88,
    height: 88,
    borderRadius: 44,
    borderWidth: 4,
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    marginVertical: 16,
  },
  bar: { padding: 16 },
  hint: { textAlign: 'center', marginBottom: 8 },
});
