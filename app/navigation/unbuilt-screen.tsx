import type { FunctionComponent } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from 'app/components/library/app-text';
import { useAppTheme } from 'app/components/library/use-app-theme';

/** Stands for a screen that is still to be built: its name and nothing else. */
export const unbuilt = (name: string): FunctionComponent<object> => {
  const UnbuiltScreen = () => {
    const { BACKGROUND } = useAppTheme();
    return (
      <View style={[styles.fill, { backgroundColor: BACKGROUND }]}>
        <AppText size="big">{name}</AppText>
      </View>
    );
  };
  return UnbuiltScreen;
};

const styles = StyleSheet.create({ fill: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
