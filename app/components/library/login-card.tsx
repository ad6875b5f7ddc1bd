/*
 * Stacks two layers inside the frame: bands of colour that stay in place, and a scroll view with
 * the card above them. The upper band takes two thirds of the height, by its flex of 2 to 1.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAppTheme } from './use-app-theme';
import { Layout } from '../frame/layout';

export interface LoginCardProps {
  children: ReactNode;
  /**
   * Handed to `Layout`. With an action, the card has no top margin.
   */
  leftAction?: ReactNode;
}

/** A screen with one card on a background of two colours. */
export const LoginCard = ({ children, leftAction }: LoginCardProps) => {
  const { NAV, BACKGROUND, CARD_MARGIN_HORIZONTAL, CARD_MARGIN_VERTICAL } = useAppTheme();
  return (
    <Layout leftAction={leftAction}>
      <View style={StyleSheet.absoluteFill}>
        <View style={{ flex: 2, backgroundColor: NAV }} />
        <View style={{ flex: 1, backgroundColor: '#efefef' }} />
      </View>
      <ScrollView contentContainerStyle={styles.content} style={StyleSheet.absoluteFill}>
        <View
          style={[
            styles.card,
            {
              backgroundColor: BACKGROUND,
              marginHorizontal: CARD_MARGIN_HORIZONTAL,
              marginBottom: CARD_MARGIN_VERTICAL,
              marginTop: leftAction ? 0 : CARD_MARGIN_VERTICAL,
            },
          ]}
        >
          {children}
        </View>
      </ScrollView>
    </Layout>
  );
};

/**
 * Both `flexGrow` values are needed: the content fills the screen and the card fills the content.
 * Short children then sit at the card's bottom, while long ones scroll.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  card: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    paddingBottom: 16,
    borderRadius: 3,
    elevation: 5,
    boxShadow: '0px 2px 4px rgba(0, 0, 0, 0.16)',
  },
});
