/*
 * Supplies the heading and the round amount badge that the pages of the summary share. Both are
 * stateless and take their text colours from `look`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { capitalize } from 'kit/utils/text';
import { AppText } from 'app/components/library/app-text';
import { Icon } from 'app/components/library/icon';
import { useTranslate } from 'app/i18n/utils-provider';
import type { SummaryLook } from './summary-look';

interface SummaryTitleProps {
  text: string;
  look: SummaryLook;
  description?: string;
  /**
   * Without it, the row holds no close icon and the title takes the full width, so the page needs
   * another way to leave.
   */
  onClose?: () => void;
}

export const SummaryTitle = ({ text, look, description, onClose }: SummaryTitleProps) => {
  const translate = useTranslate();
  return (
    <View style={styles.head}>
      <View style={styles.titleRow}>
        <AppText bold size="huge" style={[styles.title, { color: look.text }]}>
          {capitalize(text)}
        </AppText>
        {onClose ? (
          <Pressable accessibilityLabel={translate('global.close')} accessibilityRole="button" hitSlop={12} onPress={onClose}>
            <Icon name="clear" size={28} style={{ color: look.text }} />
          </Pressable>
        ) : null}
      </View>
      {description ? (
        <AppText size="large" style={{ color: look.text }}>
          {description}
        </AppText>
      ) : null}
    </View>
  );
};

/**
 * `disc` must stay smaller than `ring`, because the difference shows as a fainter rim around it:
 * (160 - 128) / 2 = 16 on each side for `big`, and (36 - 28) / 2 = 4 for `small`.
 */
const SIZES = {
  big: { ring: 160, disc: 128, font: 56 },
  small: { ring: 36, disc: 28, font: 18 },
};

interface AmountProps {
  amount: number;
  look: SummaryLook;
  size?: keyof typeof SIZES;
}

export const SummaryAdvancementsAmount = ({ amount, look, size = 'big' }: AmountProps) => {
  const { ring, disc, font } = SIZES[size];
  // Half the diameter as the radius turns the square box into a circle: 36 wide and high with a
  // radius of 18.
  const circle = (diameter: number) => ({ width: diameter, height: diameter, borderRadius: diameter / 2 });
  return (
    <View style={[styles.circle, circle(ring), { backgroundColor: '#FFFFFF66' }]}>
      <View style={[styles.circle, circle(disc), { backgroundColor: '#FFFFFFCC' }]}>
        <AppText bold style={{ color: size === 'big' ? look.bigAmount : look.smallAmount, fontSize: font, lineHeight: font * 1.2 }}>
          {String(amount)}
        </AppText>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  head: { paddingHorizontal: 20, paddingTop: 16, gap: 8 },
  titleRow: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  title: { flex: 1 },
  circle: { alignItems: 'center', justifyContent: 'center', alignSelf: 'center' },
});
