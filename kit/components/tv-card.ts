import { Card } from 'react-native-paper';

/** In a module of its own: most screens use cards, and the first screen then loads no other material component. */
export { Card as TvCard };
