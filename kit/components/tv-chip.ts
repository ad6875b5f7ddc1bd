import { Chip } from 'react-native-paper';

/** On its own for the same reason as the card. */
export { Chip as TvChip };
