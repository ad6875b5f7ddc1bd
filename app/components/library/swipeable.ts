/** The platform's swipeable row under the library's name. */
export { default as Swipeable } from 'react-native-gesture-handler/ReanimatedSwipeable';
