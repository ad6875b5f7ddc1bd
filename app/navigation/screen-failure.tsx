/*
 * Catches errors thrown while a screen renders and puts a message with a retry button in its
 * place. One flag in the boundary drives this: an error sets it, and the retry callback given to
 * the failure view clears it, which mounts the children afresh. The failure view calls
 * `useNavigation`, so the boundary has to sit inside a navigation container.
 */
import { useNavigation } from '@react-navigation/native';
import { Component } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from 'app/components/library/app-text';
import { Button } from 'app/components/library/button';
import { Icon } from 'app/components/library/icon';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { captureException } from 'app/services/error-reporting';

/** Replaces a screen that failed to load or render. That screen's back button is missing too, so this one has its own. */
export const ScreenFailure = ({ onRetry }: { onRetry: () => void }) => {
  const translate = useTranslate();
  const navigation = useNavigation();
  const { BACKGROUND, PRIMARY } = useAppTheme();
  // The back button appears only when there is a route to return to, so on a first route retry is
  // the sole action.
  return (
    <View style={[styles.fill, { backgroundColor: BACKGROUND }]} accessibilityRole="alert">
      <Icon name="report-problem" size={60} color={PRIMARY} />
      <AppText size="large" style={styles.text}>
        {translate('app.error.timeOut')}
      </AppText>
      <Button label={translate('global.tryAgain')} onPress={onRetry} />
      {navigation.canGoBack() ? <Button color="white" label={translate('global.goBack')} onPress={() => navigation.goBack()} /> : null}
    </View>
  );
};

/** An error while rendering replaces only this screen, not the whole application. */
export class ScreenBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  /**
   * React calls this while rendering, so it may only return state. Side effects such as reporting
   * belong in `componentDidCatch`.
   */
  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  /**
   * JavaScript can throw any value, hence the check: a thrown string `x` is reported as `[SCREEN]
   * x`.
   */
  override componentDidCatch(error: unknown): void {
    captureException(`[SCREEN] ${error instanceof Error ? error.message : String(error)}`);
  }

  /**
   * An arrow function keeps `this` bound when it is passed on as `onRetry`. If the children fail
   * again, the boundary catches that too and the failure view returns.
   */
  private readonly retry = (): void => this.setState({ hasFailed: false });

  override render(): ReactNode {
    return this.state.hasFailed ? <ScreenFailure onRetry={this.retry} /> : this.props.children;
  }
}

const styles = StyleSheet.create({
  fill: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  text: { textAlign: 'center' },
});
