import type { ReactNode } from 'react';

export interface TvConditionalRenderProps {
  value: unknown;
  children?: ReactNode;
}

/** Draws its children only while the value is set. */
export const TvConditionalRender = ({ value, children }: TvConditionalRenderProps) => (value ? <>{children}</> : null);
