/*
 * Wraps the loading view in a stack with one screen.
 */
import { LoadingApp } from 'app/views/loading-app/loading-app';
import { featureStack } from './feature-stack';

export const TvAppLoading = featureStack('TvAppLoading', 'Loading', { Loading: LoadingApp });
