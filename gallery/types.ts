import type { ComponentType } from 'react';

export interface GallerySection {
  /** Names the section in the address. */
  name: string;
  title: string;
  component: ComponentType;
}
