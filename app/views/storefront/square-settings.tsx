/*
 * Lets the user choose the location for which the card reader sells, and authorise or deauthorise
 * the reader. Everything shown comes from the square settings in the store: presses dispatch
 * actions, and the screen follows the state they lead to. Failures of these actions, and of
 * opening the reader's own settings, end in the same error dialog.
 */
import { useCallback, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { TvBodyText, TvButton, TvCard, TvRadioItem, TvSubtitle2 } from 'kit';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { contentColumn } from 'app/components/library/content-column';
import { useTranslate } from 'app/i18n/utils-provider';
import { cardReader } from 'app/platform/card-reader';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { authorize, deauthorize, fetch_square_locations, update_square_settings } from 'app/state/kiv/actions';
import { openOwnStorefront } from 'app/state/kiv/thunks';
import { useModal } from './use-modal';

/** The settings of the card reader: the location where it sells, and its authorisation. */
export const SquareSettings = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { showError } = useModal();
  const { locations, selectedLocation, authorizedLocation, isAuthorized } = useAppSelector(({ kiv }) => kiv.squareSettings);
  // The user's choice goes before the authorised location, which is marked only when nothing has
  // been chosen. If the reader is authorised for A and the user picks B, B is marked at once,
  // while the status text below names A until the authorised location changes in the store.
  const selectedId = (selectedLocation ?? authorizedLocation)?.id;
  // The callback has to keep its identity between renders, because the effect below depends on it.
  // That works since useModal memoises showError; a new function on each render would fetch the
  // locations again and again.
  const fetchLocations = useCallback(() => dispatch(fetch_square_locations({ onError: showError })), [dispatch, showError]);
  // Runs when the screen opens. If no locations arrive, the button in the empty card repeats only
  // the fetch.
  useEffect(() => {
    dispatch(openOwnStorefront());
    fetchLocations();
  }, [dispatch, fetchLocations]);
  return (
    <Layout id="square-settings" leftAction={<GoBackBtn />} title={translate('squareSettings.sceneTitle')}>
      <ScrollView contentContainerStyle={[contentColumn, styles.content]}>
        <TvSubtitle2>{translate('squareSettings.location')}</TvSubtitle2>
        <TvCard>
          {locations.length === 0 ? <TvButton label={translate('global.tryAgain')} mode="text" onPress={fetchLocations} /> : null}
          {locations.map((location) => (
            <TvRadioItem
              key={location.id}
              label={location.name}
              onPress={() => {
                // The choice is stored before the authorisation starts, because the authorize
                // action itself carries no location. Without an authorised reader the choice is
                // only stored, and the button further down starts the authorisation.
                dispatch(update_square_settings({ selectedLocation: location }));
                // The reader continues to sell for the previous location until it is authorised for this one.
                if (isAuthorized) dispatch(authorize({ force: true, onError: showError }));
              }}
              selected={location.id === selectedId}
              value={location.id}
            />
          ))}
        </TvCard>
        <TvSubtitle2>{translate('squareSettings.authorization')}</TvSubtitle2>
        <TvCard>
          <View style={styles.status}>
            <TvBodyText>
              {isAuthorized
                ? translate('squareSettings.authorized', { location: authorizedLocation?.name })
                : translate('squareSettings.notAuthorized')}
            </TvBodyText>
            {isAuthorized ? (
              <TvButton
                label={translate('squareSettings.deauthorize')}
                mode="outlined"
                onPress={() => dispatch(deauthorize({ onError: showError }))}
              />
            ) : (
              <TvButton
                label={translate('squareSettings.authorize')}
                onPress={() => dispatch(authorize({ force: true, onError: showError }))}
              />
            )}
          </View>
        </TvCard>
        <TvButton
          label={translate('squareSettings.btnReaderSettings')}
          mode="text"
          onPress={() => void cardReader.openSettings().catch(showError)}
        />
      </ScrollView>
    </Layout>
  );
};

const styles = StyleSheet.create({ content: { padding: 16, gap: 12 }, status: { padding: 16, gap: 12 } });
