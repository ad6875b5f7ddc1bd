/*
 * Shows a card that leads to the path or, once the documents in the store have an applicationPath,
 * to the review of the application. When it mounts it asks for the application through
 * getMissingApplication, and the selectors then fill in the progress line. Until the application
 * is known the card has only its title, but it can already be pressed.
 */
import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { TvFlatCard, TvIcon, TvText } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { getDocuments, getZenithStatus, isApplicationKnown } from 'app/state/path-to-zenith/selectors';
import { getMissingApplication } from 'app/state/path-to-zenith/thunks';
import type { PanelProps } from '../../advancement/panels';
import { zenithPathImages } from '../zenith-path-images';

/** Opens the path to the top rank, or the finished application if there is one. */
export const PathToZenithLink = ({ navigation, styles }: PanelProps) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { applicationPath } = useAppSelector(getDocuments);
  const { zenithCompleted, zenithTotal } = useAppSelector(getZenithStatus);
  const isKnown = useAppSelector(isApplicationKnown);
  const scoutId = useViewedScoutId();
  const isUnread = useAppSelector(({ pathToZenith }) => pathToZenith.isAnswered === undefined);
  // The effect doesn't read isUnread or scoutId itself. They are dependencies so that the request
  // is repeated when another scout is viewed, or when isAnswered is reset to undefined in the
  // store. Without them the card would ask only once per mount.
  useEffect(() => {
    dispatch(getMissingApplication());
  }, [dispatch, isUnread, scoutId]);
  return (
    <View style={styles.pathToZenithLink}>
      <TvFlatCard
        style={look.card}
        left={<Image accessible={false} resizeMode="contain" source={zenithPathImages.rank} style={styles.pathToZenithImage} />}
        onPress={() => (applicationPath ? navigation.navigate('ZenithApplicationReview') : navigation.navigate('PathToZenith'))}
        right={<TvIcon color="#b3b3b3" name="chevron-right" />}
        title={translate('myAdvancements.pathToZenith')}
      >
        {isKnown ? (
          <TvText>
            <TvText style={styles.pathToZenithProgressSteps}>{String(zenithCompleted)}</TvText>
            {` ${translate('myAdvancements.pathToZenithCompleted')} ${zenithTotal}`}
          </TvText>
        ) : null}
      </TvFlatCard>
    </View>
  );
};

const look = StyleSheet.create({ card: { borderRadius: 12, padding: 8, boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.25)' } });
