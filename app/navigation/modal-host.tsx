import { useEffect, useState } from 'react';
import type { FunctionComponent } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StackScreenProps } from '@react-navigation/stack';
import { ErrorModal } from 'app/components/global-dialogs/error-modal';
import { ImagePreviwModal } from 'app/components/global-dialogs/image-preview-modal';
import { Loader } from 'app/components/global-dialogs/loader';
import { OfflineLoadingModal } from 'app/components/global-dialogs/offline-loading-modal';
import { StateDialog } from 'app/components/global-dialogs/state-dialog';
import type { NativeNavState } from 'app/state/native-nav/types';
import { screens } from './screens';

/** Content of the modal route by its type. */
const modals: Readonly<Record<string, FunctionComponent<never>>> = {
  ScoutList: screens.ScoutListModal,
  RosterList: screens.RosterListModal,
  UnitRoleList: screens.UnitRoleList,
  Loader,
  StateDialog,
  Summary2022: screens.Summary2022,
  Error: ErrorModal,
  ImagePreview: ImagePreviwModal,
  OfflineLoad: OfflineLoadingModal,
};

export interface ModalParams {
  type?: string;
  modalProps?: object;
  imageUrl?: string;
}

type ModalScreenProps = StackScreenProps<{ TvAppModal: ModalParams | undefined }> & { rootValues: NativeNavState };

export const ModalScreen = ({ route, navigation, rootValues }: ModalScreenProps) => {
  const [isAnimating, setIsAnimating] = useState(true);
  useEffect(() => {
    const stop = navigation.addListener('transitionEnd', () => {
      setIsAnimating(false);
      stop();
    });
    return stop;
  }, [navigation]);

  const { type = '', modalProps } = route.params ?? {};
  const Content = (Object.hasOwn(modals, type) ? modals[type] : undefined) as FunctionComponent<object> | undefined;
  if (!Content) return null;
  const props = { route, navigation, ...rootValues, ...modalProps, isAnimating };
  return (
    // A change of type builds a new content.
    <View key={type} style={styles.container}>
      <Content {...props} />
    </View>
  );
};

const styles = StyleSheet.create({ container: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
