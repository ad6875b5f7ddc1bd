/*
 * Shows the first scout that the search left in the store and lets the user confirm or reject the
 * match. Confirming sends the found record together with the searched values through connectScout,
 * then reports the outcome in a dialog that offers either another try or the way to the scouts'
 * main screen. Rejecting goes back. The first name and email address are shown in a hidden form
 * only.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { TvBodyText, TvText } from 'kit';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { ActionCard } from 'app/components/library/action-card';
import { contentColumn } from 'app/components/library/content-column';
import { ErrorMessage } from 'app/components/library/error-message';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { PARENT_CONNECT_SCOUT_FAILURE } from 'app/state/add-parent-connection/actions';
import { connectScout } from 'app/state/add-parent-connection/thunks';
import type { FoundScout } from 'app/state/add-parent-connection/types';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { fonts } from 'kit/theme/fonts';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { hideEmail, hideFirstName } from './hidden-details';

/**
 * Sets the order of the rows, and each name also completes a text key, as in
 * "scouts.connectScout.memberId".
 */
const FIELDS = ['memberId', 'lastName', 'firstName', 'emailAddress', 'zipCode'] as const;
type Field = (typeof FIELDS)[number];

/**
 * Fields without an entry here are shown as they are, so a new field that needs hiding must be
 * added to this map as well.
 */
const HIDDEN: Partial<Record<Field, (text: string) => string>> = { firstName: hideFirstName, emailAddress: hideEmail };

/** The service only explains its refusal if the connection already exists or was already requested. */
const getReason = (failure: unknown): string => {
  // The failure wraps the response in an error of its own, and each level may be missing. A status
  // of 409 with an errorDesc gives that text; a 500, or a 409 without a body, gives an empty one.
  const { error } = (failure ?? {}) as { error?: { response?: { status?: number; body?: { errorDesc?: string } | null } } };
  return error?.response?.status === 409 ? (error.response.body?.errorDesc ?? '') : '';
};

/**
 * The thunk's outcome is told apart by its action type, as a refusal arrives as a returned value
 * and not as an exception. A null or undefined outcome doesn't count as a failure.
 */
const isFailure = (outcome: unknown): outcome is { error: unknown } =>
  (outcome as { type?: string } | null | undefined)?.type === PARENT_CONNECT_SCOUT_FAILURE;

const FoundDetails = ({ scout }: { scout?: FoundScout }) => {
  const translate = useTranslate();
  const { fontSizes } = useTvThemeMode();
  return (
    <View style={styles.details}>
      {FIELDS.map((field) => {
        // Rows without a value are left out together with their label. The check names the empty
        // cases one by one, so a 0 would still be shown.
        const value = scout?.[field];
        if (value === undefined || value === null || value === '') return null;
        return (
          <View key={field} style={styles.row}>
            <TvBodyText style={styles.label}>{`${translate(`scouts.connectScout.${field}`)}:`}</TvBodyText>
            <TvText style={{ fontSize: fontSizes.big }}>{HIDDEN[field]?.(String(value)) ?? String(value)}</TvText>
          </View>
        );
      })}
    </View>
  );
};

/** Shows the scout who was found, and asks the family for the connection. */
export const ConnectScout = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate, goBack, openModal } = useNavigate();
  const isOnline = useAppSelector(({ app }) => app.online);
  const scout = useAppSelector(({ addParentConnection }) => addParentConnection.scoutFound?.[0]);
  const searched = useAppSelector(({ addParentConnection }) => addParentConnection.searchValues);

  const connect = async () => {
    // Without a found scout and the values that led to it there is nothing to send, so the button
    // then does nothing.
    if (!scout || !searched) return;
    if (isOnline) openModal('Loader', { title: `${translate('scouts.connect.connecting')}...` });
    // The searched values are spread last, so they win over fields of the same name in the found
    // record.
    const outcome = await dispatch(connectScout({ ...scout, ...searched }));
    // This is the value from the render in which connect was created, so it agrees with the check
    // before the loader: a run that opened the loader also ends in a dialog, even if the
    // connection drops meanwhile.
    if (!isOnline) return;
    if (isFailure(outcome)) {
      openModal('StateDialog', {
        variant: 'error',
        title: translate('scouts.errors.oh-no'),
        children: (
          <View>
            <TvBodyText style={styles.centered}>{translate('scouts.errors.could-not-connect')}</TvBodyText>
            <TvBodyText style={styles.centered}>{getReason(outcome.error)}</TvBodyText>
          </View>
        ),
        actionLabel: translate('global.tryAgain'),
        // Repeats the whole run, loader included, with the same scout and searched values.
        onAction: () => void connect(),
        secondaryActionLabel: translate('global.cancel'),
        onSecondaryAction: () => undefined,
      });
      return;
    }
    // The names come from what the user typed, so the message can be complete although the card
    // shows the found first name in its hidden form.
    const { firstName, lastName } = searched;
    openModal('StateDialog', {
      variant: 'confirmation',
      title: translate('scouts.connect.allDone'),
      children: <TvBodyText style={styles.centered}>{translate('scouts.connect.success', { firstName, lastName })}</TvBodyText>,
      actionLabel: translate('global.done'),
      onAction: () => navigate('ScoutsMain'),
    });
  };
  return (
    <Layout id="connectScout" leftAction={<GoBackBtn />} title={translate('scouts.connectScoutSceneTitle')}>
      <ScrollView contentContainerStyle={styles.content}>
        {isOnline ? null : <ErrorMessage inline message={translate('global.offlineFeatureDisabled')} />}
        <View style={styles.card}>
          <ActionCard
            onPrimaryAction={() => void connect()}
            onSecondaryAction={goBack}
            primaryActionLabel={translate('scouts.connect.connect').toUpperCase()}
            secondaryActionLabel={translate('scouts.connect.notMyScout')}
          >
            <FoundDetails scout={scout} />
          </ActionCard>
        </View>
      </ScrollView>
    </Layout>
  );
};

const styles = StyleSheet.create({
  content: { paddingVertical: 24, gap: 16, ...contentColumn },
  card: { marginHorizontal: 16, borderRadius: 12, overflow: 'hidden' },
  details: { paddingHorizontal: 16, gap: 12 },
  row: { gap: 2 },
  label: { ...fonts.bold, fontWeight: 'bold' },
  centered: { textAlign: 'center' },
});
