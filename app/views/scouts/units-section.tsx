/*
 * Lists a card for each unit role and, if reading the roles failed, adds a card that offers to
 * retry or dismiss. The roles come from the parent, while the error and the progress come from the
 * store, so a retry only dispatches and then waits for new props and state. Units that are already
 * known stay visible above the error.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvBodyText, TvButton, TvCard, TvH3, TvLoaderIndicator, TvSubtitle2 } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import type { UserRole } from 'app/state/user/role-types';
import { getUserRoles } from 'app/state/user/thunks';
import { UnitCard } from '../units/unit-card';

/** The units that an adult leads, with a retry if they couldn't be read. */
export const UnitsSection = ({ roles }: { roles: readonly UserRole[] }) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const hasError = useAppSelector(({ user }) => Boolean(user.roleTypesError));
  const fetching = useAppSelector(({ user }) => user.fetchingRoles) ?? false;
  // Kept in this component only, so the dismissal ends when it unmounts. Returning null below
  // doesn't unmount it, so a later failure during the same visit stays hidden too.
  const [isDismissed, setIsDismissed] = useState(false);
  const showError = hasError && !isDismissed;
  // Without roles or an error to show, even the title is left out. With no roles and an
  // undismissed error, the title and the error card appear. This return must stay below the hooks,
  // which React needs to run in the same order on each render.
  if (roles.length === 0 && !showError) return null;
  return (
    <View>
      <TvSubtitle2 style={styles.title}>{translate('scouts.myUnits')}</TvSubtitle2>
      {roles.map((unit) => (
        <UnitCard key={unit.organizationGuid} unit={unit} />
      ))}
      {showError ? (
        <TvCard style={styles.card}>
          <View style={styles.cardContent}>
            <TvH3 style={styles.question}>{translate('scouts.areYouUnitLeader')}</TvH3>
            <TvBodyText style={styles.centered}>{translate('scouts.errors.units')}</TvBodyText>
            {fetching ? (
              <TvLoaderIndicator />
            ) : (
              <View style={styles.buttons}>
                <TvButton
                  label={`${translate('global.yes')}, ${translate('global.refresh')}`}
                  mode="outlined"
                  onPress={() => void dispatch(getUserRoles()).catch(() => undefined)}
                  size="small"
                />
                <TvButton
                  capitalize={false}
                  label={`${translate('global.no')}, ${translate('global.dismiss')}`}
                  mode="text"
                  onPress={() => setIsDismissed(true)}
                  size="small"
                />
              </View>
            )}
          </View>
        </TvCard>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  title: { marginTop: 24, marginHorizontal: 24 },
  card: { margin: 16 },
  cardContent: { padding: 24, gap: 12, alignItems: 'center' },
  question: { fontWeight: 'normal', textAlign: 'center' },
  centered: { textAlign: 'center' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
});
