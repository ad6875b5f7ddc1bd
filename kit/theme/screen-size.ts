import { getWindowDimensions } from '../utils/window';

/** The size of the window when the kit was loaded. Use `getWindowDimensions` for sizes that must follow rotation. */
export const { width: SCREEN_WIDTH, height: SCREEN_HEIGHT } = getWindowDimensions();
