/*
 * Passes every prop on unchanged to the community slider component.
 */
import NativeSlider from '@react-native-community/slider';
import type { SliderProps } from './slider.types';

export const Slider = (props: SliderProps) => <NativeSlider {...props} />;
