import { Suspense, lazy } from 'react';
import { Platform } from 'react-native';
import { App as Application } from 'app/app';

const Gallery = lazy(() => import('./app').then((module) => ({ default: module.App })));

const GalleryPage = () => (
  <Suspense fallback={null}>
    <Gallery />
  </Suspense>
);

const isGallery = Platform.OS === 'web' && typeof location !== 'undefined' && location.pathname === '/gallery';

/** Builds for browser tests also contain the gallery, at /gallery, so that all tests can share one build. */
export const App = isGallery ? GalleryPage : Application;
