import type { GallerySection } from '../types';
import { TypographySection } from './typography';

/** Add a section here to see its components in the gallery. */
export const sections: GallerySection[] = [
  { name: 'typography', title: 'Typography', component: TypographySection },
];
