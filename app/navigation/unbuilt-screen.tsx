import { useNavigation } from '@react-navigation/native';
import type { FunctionComponent } from 'react';
import { StyleSheet, View } from 'react-native';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { AppText } from 'app/components/library/app-text';
import { useTranslate } from 'app/i18n/utils-provider';

/** Stands for a screen that is still to be built: its name, and the way back. */
export const unbuilt = (name: string): FunctionComponent<object> => {
  const UnbuiltScreen = () => {
    const translate = useTranslate();
    const hasWayBack = (useNavigation().getState()?.index ?? 0) > 0;
    return (
      <Layout leftAction={hasWayBack ? <GoBackBtn label={translate('global.goBack')} /> : undefined}>
        <View style={styles.fill}>
          <AppText size="big">{name}</AppText>
        </View>
      </Layout>
    );
  };
  return UnbuiltScreen;
};

const styles = StyleSheet.create({ fill: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
