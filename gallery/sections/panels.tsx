/*
 * Shows framed screens, panels, progress displays and notices from the kit with fixed example
 * data. Its three exported sections are React components without props, and each returns a
 * fragment of titled Sample blocks. The first two read the current theme's colours through a hook
 * and pass them through readableColor, so their icon and ribbon colours are worked out again when
 * they render under another theme. The sections keep no state of their own: values are written
 * into the JSX, and press handlers lead to one shared function that does nothing.
 */
import { View } from 'react-native';
import {
  KIVLayout,
  KIVProductCard,
  TvAdvancementBadge,
  TvAlert,
  TvBadge,
  TvBannerAlert,
  TvBodyText,
  TvButton,
  TvCaption,
  TvDualPanel,
  TvElementProgress,
  TvIconButton,
  TvLayout,
  TvProgressBar,
  TvRibbon,
  TvText,
  TvTouchableText,
} from 'kit';
import { STATUS_VARIANTS } from 'kit/constants';
import { programPictures } from 'kit/assets/illustrations';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { readableColor } from 'kit/utils';
import { PICTURE, Sample } from '../parts';

/**
 * Stands in wherever a component takes a press handler, so that the pressable form can be shown
 * without navigation or a change of state.
 */
const doNothing = () => undefined;
/**
 * Gives full-screen layouts a bounded box inside the page. The hidden overflow is what cuts their
 * content to the rounded corners; without it a header's square corners would show.
 */
const FRAME = { height: 260, borderRadius: 12, overflow: 'hidden' } as const;

export const FramesSection = () => {
  const { colors } = useTvThemeMode();
  // Both header icons share this colour, which is worked out from the accent and specialPrimary
  // together instead of using the accent as it is.
  const color = readableColor(colors.specialAccent, colors.specialPrimary);
  // The badge numbers come from the position of the label: index * 3 + 1 gives 1 for Started, 4
  // for Completed and 7 for Awarded. The labels themselves serve as React keys, so they must stay
  // distinct.
  return (
    <>
      <Sample title="Screen frame">
        <View style={FRAME}>
          <TvLayout
            title="Your settings"
            subTitle="Step 2 of 3"
            leftComponent={<TvIconButton name="arrow-back" color={color} accessibilityLabel="Back" onPress={doNothing} />}
            rightComponent={<TvIconButton name="close" color={color} accessibilityLabel="Close" onPress={doNothing} />}
          >
            <TvBodyText style={{ padding: 16 }}>The body lies like a sheet under the header.</TvBodyText>
          </TvLayout>
        </View>
      </Sample>
      <Sample title="Dashboard panel">
        <TvDualPanel
          title="merit badges"
          actionElements={<TvButton mode="outlined" size="small" label="See all" />}
          headerElements={['Started', 'Completed', 'Awarded'].map((label, index) => (
            <TvBadge key={label} size={56} label={String(index * 3 + 1)} />
          ))}
        >
          <TvElementProgress image={programPictures.ascenda} name="Hiking" subLabel="2 of 5" progress={40} onPress={doNothing} />
        </TvDualPanel>
      </Sample>
      <Sample title="Fundraising">
        <View style={FRAME}>
          <KIVLayout productsQuantity={5}>
            <View style={{ padding: 12, gap: 12 }}>
              <KIVProductCard image={PICTURE} title="Trail mix, 500 g" quantity={2} details={<TvCaption>$12.00</TvCaption>} />
              <KIVProductCard image={PICTURE} title="Roasted nuts with honey" details={<TvCaption>$15.00</TvCaption>} transparent />
            </View>
          </KIVLayout>
        </View>
      </Sample>
    </>
  );
};

export const ProgressSection = () => {
  const { colors } = useTvThemeMode();
  // The values cover an empty bar, a part, a full bar and an input above 100, and 150 comes back
  // in the Camping row. Each number is also the React key of its bar, so a value can't be listed
  // twice. The fixed widths and heights around the badges give them a definite space in the row.
  return (
    <>
      <Sample title="Bars: 0, 35, 100 and 150 per cent">
        <View style={{ gap: 12 }}>
          {[0, 35, 100, 150].map((progress) => (
            <TvProgressBar key={progress} progress={progress} />
          ))}
        </View>
      </Sample>
      <Sample title="Rows">
        <TvElementProgress
          image={programPictures.scoutsTRV}
          name="Camping"
          subLabel="Required"
          iconName="bookmark"
          progress={150}
          onPress={doNothing}
        />
        <TvElementProgress image={programPictures.mosselTrevana} name="Sailing" progress={20} showLinkIcon={false} />
      </Sample>
      <Sample title="Advancements" row>
        <View style={{ width: 150, height: 190 }}>
          <TvAdvancementBadge
            name="First Aid"
            image={programPictures.vocataPost}
            status="AWARDED"
            progress={100}
            caption="01/20/2026"
            onPress={doNothing}
          />
        </View>
        <View style={{ width: 150, height: 190 }}>
          <TvAdvancementBadge name="Stars And Planets Of The Night Sky" status="STARTED" progress={45} onPress={doNothing} />
        </View>
        <View style={{ width: 300 }}>
          <TvAdvancementBadge variant="horizontal" name="Swimming" image={programPictures.ascenda} progress={70} caption="In progress" />
        </View>
      </Sample>
      <Sample title="Ribbon">
        <View style={{ width: 120, overflow: 'hidden' }}>
          <TvRibbon width={120} borderWidth={6} style={{ paddingTop: 12 }}>
            <TvText style={{ color: readableColor(colors.specialAccent, colors.specialPrimary), paddingBottom: 12 }}>New</TvText>
          </TvRibbon>
        </View>
      </Sample>
    </>
  );
};

/**
 * Builds one alert for each value in STATUS_VARIANTS, so a variant added there appears here too.
 * Only index 0 gets a dismiss time, 30; later ones get 0 and stay, as the title says. Putting
 * another variant first in the constant changes which alert closes itself.
 */
export const NoticesSection = () => (
  <>
    <Sample title="Alerts: the first closes itself, the others stay">
      {Object.values(STATUS_VARIANTS).map((variant, index) => (
        <TvAlert key={variant} variant={variant} message={`This is an alert about ${variant}.`} timeForAutoDismiss={index === 0 ? 30 : 0} />
      ))}
    </Sample>
    <Sample title="Banners">
      <TvBannerAlert message="Your year in review is ready." title="Yearly summary" onAction={doNothing} actionLabel="Show me" />
      <TvBannerAlert variant="error" message="We could not load your unit." />
    </Sample>
    <Sample title="Link">
      <TvTouchableText onPress={doNothing}>Forgot your password?</TvTouchableText>
    </Sample>
  </>
);
