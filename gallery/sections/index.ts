import type { ComponentType } from 'react';

/** One page of the gallery: a family of components in all their variants. */
export interface Section {
  title: string;
  component: ComponentType;
}

export const sections: Section[] = [];
