import type { ReactNode } from 'react';

export interface TvConditionalRenderProps {
  value: unknown;
  children?: ReactNode;
}

/** Renders its children only while the value is truthy. */
export const TvConditionalRender = ({ value, children }: TvConditionalRenderProps) => (value ? <>{children}</> : null);
