/*
 * Guards the two name-to-component tables. One test compares the names of `AppComponents` with a
 * fixed list, and the other reads each member of both tables, which runs the lazy getters and so
 * loads their modules.
 */
import { AppContainers } from './containers';
import { AppComponents } from './index';

// The native part of the worklets only exists on devices.
jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
// Jest lifts these mocks above the imports, so they are in place before a getter loads a
// component.
jest.mock('app/platform/key-value-store');
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

/**
 * The order is free because both sides are sorted, but a name written twice fails the comparison.
 */
const MEMBERS =
  'Accordion ActionCard ActivityLogSummaryCard AdvancementItem AdventureGrid AnimatedLoader Badge BadgeRow BottomModal Button Card ' +
  'CardLink Carousel CheckBox CircleIcon CircleImage Communications CommunityPost Difficulty DropDownSelector EmptyBadge ' +
  'EmptyStateAlert ErrorMessage Feeling FiltersList Flag Grid Icon Image ImageDefault List ListEmptyItem Panel ProgressBar ' +
  'ProgressCircle Spinner Text Form FormField GridList Header HeaderButton HeaderDropdown HeaderTitle HtmlText InfoMessage ' +
  'InputDatePicker ItemSelect LastRefresh Link ListSelector LoginCard MedalText Message Modal ModalCard NumberDial NumberPicker ' +
  'PanelAdvancements PanelTab Picker ProgramSpinner RadioButton RadioGroup Rating Search SearchBar SectionHeader SectionList ' +
  'SegmentedControl SelectedBar Slider SortOrderList StatusIcon Swipeable Switch TabNavigator TextBar TextField Time ' +
  'UserContentSummary SignUp ProgramsList RibbonProfile ScoutsList Training RequirementsList SaveToFavorites RankBadge ' +
  'MeritBadgeGrid LogLevels LogTotals MilestoneImage WpBlock GenderTag Notifications';

// `Object.keys` lists getters without running them, so this test loads no component.
test('contains exactly these components', () => {
  expect(Object.keys(AppComponents).sort()).toEqual(MEMBERS.split(' ').sort());
});

// `library[name]` runs the getter. A wrong path throws here, and a wrong export name gives
// `undefined`, which is not truthy.
test.each([
  ...Object.keys(AppComponents).map((name) => [name, AppComponents] as const),
  ...Object.keys(AppContainers).map((name) => [name, AppContainers] as const),
])('%s is a component', (name, library) => expect(library[name as keyof typeof library]).toBeTruthy());
