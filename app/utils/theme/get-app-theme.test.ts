/*
 * Checks the theme built from the app state, and the colour helpers exported beside it. The one
 * test that needs settings binds a small fake store, and afterEach unbinds it again, so the other
 * tests see no state at all.
 */
import { Dimensions } from 'react-native';
import { bindStore } from 'app/config/store-access';
import { dayPalette, getAppTheme, denColorKey, hexColorWithOpacity, lighten, nightPalette } from './get-app-theme';

const withState = (state: unknown) => bindStore({ getState: () => state, dispatch: jest.fn(), subscribe: () => () => undefined });

afterEach(() => {
  bindStore(undefined);
  jest.restoreAllMocks();
});

test('works before the store exists', () => {
  expect(getAppTheme()).toMatchObject({
    nightMode: false,
    isTablet: false,
    orientation: 'PORTRAIT',
    programCode: 'none',
    FONT_SIZE_SCALE: 1,
    BACKGROUND: '#FFFFFF',
    PADDING_HORIZONTAL: 24,
    PROGRAM_PRIMARY: '#CC202D',
  });
  // The margin has to be missing here, while the landscape tablet below gets 64.
  expect(getAppTheme()).not.toHaveProperty('MODAL_MARGIN_VERTICAL');
});

test('reads the settings, the device and the programme on every call', () => {
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width: 1024, height: 768, scale: 1, fontScale: 1 });
  withState({
    settings: { user: { fontSize: 1.3, isNightModeEnabled: true } },
    device: { isTablet: true, orientation: 'LANDSCAPE' },
    user: { program: { code: 'ascenda' } },
  });
  expect(getAppTheme(true)).toMatchObject({
    programCode: 'ascenda',
    PROGRAM_PRIMARY: '#006B3F',
    BACKGROUND: '#424242',
    FONT_SIZE_SCALE: 1.3,
    FONT_LARGE_SIZE: 14,
    CARD_MARGIN_HORIZONTAL: 192,
    CARD_PADDING_HORIZONTAL: 133,
    PADDING_HORIZONTAL: 62,
    MODAL_MARGIN_VERTICAL: 64,
  });
  // Without useProgram, the code passed in is ignored.
  expect(getAppTheme(false, 'scoutsTRV').programCode).toBe('none');
  // Forcing light changes the colours but leaves nightMode true.
  expect(getAppTheme(true, 'scoutsTRV', true)).toMatchObject({ nightMode: true, BACKGROUND: '#FFFFFF', HEADER_TEXT: '#232528' });
});

test('a programme without its own colours uses the base colours', () => {
  // No colours are stored for vocataLab, so the base ones stay.
  expect(dayPalette('vocataLab')).toMatchObject({ TAB_BORDER_COLOR: '#CE1126', HEADER_BACKGROUND: '#535455' });
  expect(dayPalette('vocataLab').PROGRAM_PRIMARY).toBeUndefined();
  expect(nightPalette()).toMatchObject({ TAB_ICON_COLOR: '#FFFFFF', NUMBER_PICKER_SUBSTRACT: '#535455', HEADER_BACKGROUND: '#212121' });
  expect(nightPalette('vocataClub')).toEqual(nightPalette('vocataPost'));
});

// Channels stop at 0 and 255: CE is 206, and 206 + 50 = 256 becomes ff, while 11 is 17, and 67
// becomes 43.
test.each([
  ['#CE1126', 50, '#ff4358'],
  ['#000000', 10, '#0a0a0a'],
  ['CE1126', -300, '000000'],
])('%s lightened by %s is %s', (color, amount, result) => expect(lighten(color, amount)).toBe(result));

// The opacity is limited to 0 to 1 and rounded down: 0.5 × 255 = 127.5 gives 7f.
test.each([
  ['#CE1126', 0.5, '#CE11267f'],
  ['#CE1126', 0.02, '#CE112605'],
  ['#CE1126', 2, '#CE1126ff'],
  ['#CE1126', -1, '#CE112600'],
])('%s with opacity %s is %s', (color, opacity, result) => expect(hexColorWithOpacity(color, opacity)).toBe(result));

test.each(['Lantern Crest', 'lanternCrest', 'LANTERN_CREST'])('finds the den colour for "%s"', (den) =>
  expect(dayPalette().RANK_COLORS[denColorKey(den)]).toBe('#67823A'),
);
