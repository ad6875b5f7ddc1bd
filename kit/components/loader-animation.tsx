/*
 * Plays the loader file in an endless loop, 160 by 160 unless `style` sets another size.
 */
import LottieView from 'lottie-react-native';
import animation from '../assets/loader.json';
import type { LoaderAnimationProps } from './loader-animation.types';

export const LoaderAnimation = ({ style, autoSize }: LoaderAnimationProps) => (
  <LottieView source={animation as never} autoPlay loop {...({ autoSize } as object)} style={[{ width: 160, height: 160 }, style]} />
);
