/*
 * Shows a card alert with the loader indicator above the caller's content.
 */
import type { ReactNode } from 'react';
import { LOADING } from '../constants/variants';
import { TvCardAlert } from './tv-card-alert';
import type { TvCardAlertProps } from './tv-card-alert';
import { TvLoaderIndicator } from './tv-loader-indicator';

export interface TvLoadingAlertProps extends Omit<TvCardAlertProps, 'variant' | 'children'> {
  /**
   * LOADING stands before the spread props, so a variant given here replaces it.
   */
  variant?: TvCardAlertProps['variant'];
  children?: ReactNode;
}

export const TvLoadingAlert = ({ children, ...props }: TvLoadingAlertProps) => (
  <TvCardAlert variant={LOADING} {...props}>
    <TvLoaderIndicator />
    {children}
  </TvCardAlert>
);
