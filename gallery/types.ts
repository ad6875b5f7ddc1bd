import type { ComponentType } from 'react';

export interface GallerySection {
  /** The name of the section in the URL. */
  name: string;
  title: string;
  component: ComponentType;
}
