/*
 * Shows the dialog that the route's params name by type, and hands it the route, the navigation
 * state and its own props. Larger dialogs load their code on first use, while the loader, error
 * and state dialogs are part of the main code and appear without that wait.
 */
import { useEffect, useState } from 'react';
import type { FunctionComponent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import { usePressShield } from 'kit/components/press-shield';
import { ErrorModal } from 'app/components/dialogs/error-modal';
import { ImagePreviwModal } from 'app/components/dialogs/image-preview-modal';
import { Loader } from 'app/components/dialogs/loader';
import { OfflineLoadingModal } from 'app/components/dialogs/offline-loading-modal';
import { StateDialog } from 'app/components/dialogs/state-dialog';
import type { ModalParams, ModalProps } from 'app/config/routes';
import type { NativeNavState } from 'app/state/native-nav/types';
import { lazyScreen } from './lazy-screen';
import { screens } from './screens';

interface DialogRoute {
  route: { params?: ModalParams };
}

/** The dialogs by their type. */
const modals: { readonly [Type in keyof ModalProps]: FunctionComponent<NonNullable<ModalProps[Type]> & DialogRoute> } = {
  ScoutList: lazyScreen(() => import('app/views/scouts/scout-list-modal').then((module) => module.ScoutListModal)),
  RosterList: lazyScreen(() => import('app/views/units/roster-list-modal').then((module) => module.RosterListModal)),
  UnitRoleList: lazyScreen(() => import('app/views/units/unit-role-list').then((module) => module.UnitRoleList)),
  Loader,
  StateDialog,
  Summary2022: lazyScreen(() => import('app/views/advancement/summary-2022/summary-2022').then((module) => module.Summary2022)),
  Error: ErrorModal,
  ImagePreview: ImagePreviwModal,
  OfflineLoad: OfflineLoadingModal,
  UpdateApp: screens.UpdateApp,
};

type ModalScreenProps = StackScreenProps<{ TvAppModal: ModalParams | undefined }> & { rootValues: NativeNavState };

export const ModalScreen = ({ route, navigation, rootValues }: ModalScreenProps) => {
  // Starts as true because the host mounts as its opening transition begins. The state belongs to
  // the host, so a dialog that later replaces another in it starts with false.
  const [isAnimating, setIsAnimating] = useState(true);
  useEffect(() => {
    const stop = navigation.addListener('transitionEnd', () => {
      setIsAnimating(false);
      // One transition is enough. Without this, the closing transition would call the listener
      // too.
      stop();
    });
    // Removes the listener if the host goes away before the transition ends.
    return stop;
  }, [navigation]);

  usePressShield(useIsFocused());

  const { type, modalProps } = route.params ?? {};
  // Only the table's own keys count. A type such as "toString" would otherwise find an inherited
  // function and render it.
  const Content = (type && Object.hasOwn(modals, type) ? modals[type] : undefined) as FunctionComponent<object> | undefined;
  if (!Content) return null;
  // Later entries win: a dialog's own props may replace the root values, but never isAnimating.
  const props = { route, navigation, ...rootValues, ...modalProps, isAnimating };
  return (
    // A different type mounts a new dialog.
    <View key={type} style={styles.container}>
      <Content {...props} />
    </View>
  );
};

const styles = StyleSheet.create({ container: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
