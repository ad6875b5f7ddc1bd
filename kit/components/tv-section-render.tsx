import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

export interface TvSectionRenderProps {
  section?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** An optional part of a component. An empty section gets no container. */
export const TvSectionRender = ({ section, style }: TvSectionRenderProps) =>
  section || section === 0 ? <View style={style}>{section}</View> : null;
