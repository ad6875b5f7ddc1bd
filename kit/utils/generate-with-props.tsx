import type { ComponentType } from 'react';

/** Creates a component with preset props. Callers can override them. */
export const generateWithProps = <P extends object, D extends Partial<P>>(Component: ComponentType<P>, preset: D, displayName: string) => {
  const Preset = (props: Omit<P, keyof D> & Partial<P>) => <Component {...({ ...preset, ...props } as unknown as P)} />;
  Preset.displayName = displayName;
  return Preset;
};
