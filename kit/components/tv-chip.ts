import { Chip } from 'react-native-paper';

/** In a module of its own for the same reason as the card (tv-card.ts). */
export { Chip as TvChip };
