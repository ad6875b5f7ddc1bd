import { Card } from 'react-native-paper';

/** Most screens stand on cards: on its own, so that the first screen waits for no other material component. */
export { Card as TvCard };
