/*
 * Hands the props to the native control, using the label for screen readers only. `labelStyle` is
 * taken out because no label is drawn.
 */
import { RefreshControl as NativeRefreshControl } from 'react-native';
import type { RefreshControlProps } from './refresh-control.types';

export const RefreshControl = ({ label, labelStyle, ...props }: RefreshControlProps) => (
  <NativeRefreshControl accessibilityLabel={label} {...props} />
);
