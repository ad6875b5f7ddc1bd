/*
 * Shows status alerts and card-like components with fixed data and no state. The alert section
 * derives its cards from the shared status variants and adds the loading alert by hand, while the
 * card section is a plain list of examples. Handlers do nothing, so pressing changes no data here.
 */
import { StyleSheet, View } from 'react-native';
import {
  TvAnimatedProgress,
  TvAnimatedProgressCircle,
  TvBodyText,
  TvButton,
  TvCardAlert,
  TvChip,
  TvFlatCard,
  TvIcon,
  TvImage,
  TvLoaderIndicator,
  TvLoadingAlert,
} from 'kit';
import { STATUS_VARIANTS } from 'kit/constants';
import { statusPictures, statusRectangles } from 'kit/components/status-pictures';
import { Sample } from '../parts';

/**
 * Passed where a component should have a handler; leaving the prop undefined instead is how an
 * alert is shown without its secondary action.
 */
const nothing = () => undefined;
/**
 * LOADING is left out because TvLoadingAlert draws that state separately below. The list is
 * computed once at module load, and a variant added to STATUS_VARIANTS joins it without a change
 * here.
 */
const SHOWN = Object.values(STATUS_VARIANTS).filter((variant) => variant !== STATUS_VARIANTS.LOADING);

/**
 * Two variants differ from the rest: 'error' alone gets a subtitle text, and 'warning' alone gets
 * a secondary action.
 */
export const AlertsSection = () => (
  <View style={styles.alerts}>
    {SHOWN.map((variant) => (
      <View key={variant} style={styles.alert}>
        <TvCardAlert
          visible
          variant={variant}
          subtitle={variant === 'error' ? 'No connection' : ''}
          onAction={nothing}
          onSecondaryAction={variant === 'warning' ? nothing : undefined}
        >
          <TvBodyText style={styles.message}>Your requirement was sent to your leader, who signs it off.</TvBodyText>
        </TvCardAlert>
      </View>
    ))}
    <View style={styles.alert}>
      <TvLoadingAlert visible>
        <TvBodyText style={styles.message}>One moment</TvBodyText>
      </TvLoadingAlert>
    </View>
  </View>
);

/**
 * The flat cards go from fully filled to title alone to children alone, so optional parts are seen
 * both present and absent.
 */
export const CardsSection = () => (
  <>
    <Sample title="Flat cards">
      <TvFlatCard
        title="Camping"
        subtitle="12 nights"
        left={<TvIcon name="star" />}
        right={<TvIcon name="chevron-right" />}
        onPress={nothing}
      />
      <TvFlatCard style={styles.card} title="Title alone" />
      <TvFlatCard style={styles.card}>
        <TvBodyText>Only content</TvBodyText>
      </TvFlatCard>
    </Sample>
    <Sample title="Pictures" row>
      <TvImage source={statusPictures.loading} height={80} width={80} roundness={12} />
      <TvImage source={statusRectangles.warning} height={80} width={160} roundness={12}>
        <TvIcon name="star" color="#FFFFFF" />
      </TvImage>
    </Sample>
    <Sample title="Waiting and progress" row>
      <TvLoaderIndicator />
      <TvAnimatedProgressCircle
        progress={65}
        showProgressValue
        style={{ borderColor: '#039B03', shadowColor: '#CCCCCC', backgroundColor: 'transparent' }}
      />
      <TvAnimatedProgress progress={40} style={styles.progress} />
    </Sample>
    <Sample title="Material components" row>
      <TvChip icon="tent">Chip</TvChip>
      <TvButton label="a button" mode="outlined" />
    </Sample>
  </>
);

/**
 * An alert is 328 wide but shrinks with a narrower parent: at 300 it takes 300, while a parent of
 * 1000 holds three in a row (984) and wraps the fourth.
 */
const styles = StyleSheet.create({
  alerts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  alert: { width: 328, maxWidth: '100%' },
  message: { textAlign: 'center' },
  card: { marginTop: 8 },
  progress: { width: 160 },
});
