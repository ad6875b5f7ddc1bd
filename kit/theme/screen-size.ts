import { getWindowDimensions } from '../utils/window';

/** The window's size when the kit was loaded; what must follow rotation asks `getWindowDimensions`. */
export const { width: SCREEN_WIDTH, height: SCREEN_HEIGHT } = getWindowDimensions();
