/* eslint-disable @typescript-eslint/no-require-imports -- a member must load on first use */
/**
 * All components by name. They load on first use: features add components that are built from this library themselves, so
 * loading everything at once would create an import cycle. Inside `app/components`, import a component from its own
 * module instead.
 */
export const AppComponents = {
  // Each member is a getter, so `require` runs when the member is read and not when this module is
  // imported. Later reads get the module from the cache and return the same component, which
  // matters to React: a different component type would remount the subtree and lose its state.
  get Accordion() {
    // `require` alone is untyped. The cast takes the types from `typeof import(...)`, which is
    // erased and loads nothing. The two paths are separate strings that the compiler does not
    // compare, so change both together.
    return (require('./library/accordion') as typeof import('./library/accordion')).Accordion;
  },
  // Destructuring reads the getter at once. `const { ActionCard } = AppComponents` at the top
  // level of a module loads the card during import and gives up the delay; inside a component it
  // loads on first render.
  get ActionCard() {
    return (require('./library/action-card') as typeof import('./library/action-card')).ActionCard;
  },
  // Copying the table with a spread would run all getters and turn them into plain values, which
  // brings back the import cycle.
  get ActivityLogSummaryCard() {
    return (require('./library/activity-log-summary-card') as typeof import('./library/activity-log-summary-card')).ActivityLogSummaryCard;
  },
  get AdvancementItem() {
    return (require('./library/advancement-item') as typeof import('./library/advancement-item')).AdvancementItem;
  },
  // The position of a member has no effect, because the test sorts the names before it compares
  // them.
  get Notifications() {
    return (require('./library/notifications') as typeof import('./library/notifications')).Notifications;
  },
  // The public name is singular, while the module and its export say `MeritBadgesGrid`. Callers
  // and the test's list depend on the public one.
  get MeritBadgeGrid() {
    return (require('./library/merit-badges-grid') as typeof import('./library/merit-badges-grid')).MeritBadgesGrid;
  },
  // Here too the public name differs from the export, `AdventuresGrid`.
  get AdventureGrid() {
    return (require('./library/adventures-grid') as typeof import('./library/adventures-grid')).AdventuresGrid;
  },
  get AnimatedLoader() {
    return (require('./library/animated-loader') as typeof import('./library/animated-loader')).AnimatedLoader;
  },
  get Badge() {
    return (require('./library/badge') as typeof import('./library/badge')).Badge;
  },
  get BadgeRow() {
    return (require('./library/badge-row') as typeof import('./library/badge-row')).BadgeRow;
  },
  // Comes from `dialogs`, not from `library`. The folder is not part of the public name, so a
  // module can move if both paths in its getter follow.
  get BottomModal() {
    return (require('./dialogs/bottom-modal') as typeof import('./dialogs/bottom-modal')).BottomModal;
  },
  get Button() {
    return (require('./library/button') as typeof import('./library/button')).Button;
  },
  get Card() {
    return (require('./library/card') as typeof import('./library/card')).Card;
  },
  get CardLink() {
    return (require('./library/card-link') as typeof import('./library/card-link')).CardLink;
  },
  get Carousel() {
    return (require('./library/carousel') as typeof import('./library/carousel')).Carousel;
  },
  // The box keeps no state of its own. Its user has to pass the new `checked` value back after
  // `onChange`, or the box stays as it was.
  get CheckBox() {
    return (require('./inputs/check-box') as typeof import('./inputs/check-box')).CheckBox;
  },
  get CircleIcon() {
    return (require('./library/circle-icon') as typeof import('./library/circle-icon')).CircleIcon;
  },
  get CircleImage() {
    return (require('./library/circle-image') as typeof import('./library/circle-image')).CircleImage;
  },
  // The public name is plural, the export is `Communication`.
  get Communications() {
    return (require('./library/communication') as typeof import('./library/communication')).Communication;
  },
  get CommunityPost() {
    return (require('./library/community-post') as typeof import('./library/community-post')).CommunityPost;
  },
  get Difficulty() {
    return (require('./library/difficulty') as typeof import('./library/difficulty')).Difficulty;
  },
  // The exported value is wrapped in `memo`, so stable `items` and `handlePress` props spare it a
  // render.
  get DropDownSelector() {
    return (require('./inputs/drop-down-selector') as typeof import('./inputs/drop-down-selector')).DropDownSelector;
  },
  get EmptyBadge() {
    return (require('./library/empty-badge') as typeof import('./library/empty-badge')).EmptyBadge;
  },
  get EmptyStateAlert() {
    return (require('./library/empty-state-alert') as typeof import('./library/empty-state-alert')).EmptyStateAlert;
  },
  get ErrorMessage() {
    return (require('./library/error-message') as typeof import('./library/error-message')).ErrorMessage;
  },
  get Feeling() {
    return (require('./library/feeling') as typeof import('./library/feeling')).Feeling;
  },
  get FiltersList() {
    return (require('./inputs/filters-list') as typeof import('./inputs/filters-list')).FiltersList;
  },
  // Loads `./flags`, which lies beside the component folders. `ApiSwitch` imports the same
  // component directly, as modules inside this folder do.
  get Flag() {
    return (require('./flags') as typeof import('./flags')).Flag;
  },
  get Form() {
    return (require('./inputs/form') as typeof import('./inputs/form')).Form;
  },
  get FormField() {
    return (require('./inputs/form-field') as typeof import('./inputs/form-field')).FormField;
  },
  get GenderTag() {
    return (require('./library/gender-tag') as typeof import('./library/gender-tag')).GenderTag;
  },
  get Grid() {
    return (require('./library/grid') as typeof import('./library/grid')).Grid;
  },
  get GridList() {
    return (require('./library/grid-list') as typeof import('./library/grid-list')).GridList;
  },
  // The header members come from `frame`, each from a module of its own, so reading `Header` here
  // does not by itself read the getters of `HeaderButton`, `HeaderDropdown` or `HeaderTitle`.
  get Header() {
    return (require('./frame/header') as typeof import('./frame/header')).Header;
  },
  get HeaderButton() {
    return (require('./frame/header-button') as typeof import('./frame/header-button')).HeaderButton;
  },
  get HeaderDropdown() {
    return (require('./frame/header-dropdown') as typeof import('./frame/header-dropdown')).HeaderDropdown;
  },
  get HeaderTitle() {
    return (require('./frame/header-title') as typeof import('./frame/header-title')).HeaderTitle;
  },
  get HtmlText() {
    return (require('./library/html-text') as typeof import('./library/html-text')).HtmlText;
  },
  get Icon() {
    return (require('./library/icon') as typeof import('./library/icon')).Icon;
  },
  // Returns `ImageLoad`. The public name equals that of React Native's own `Image`, so a module
  // that uses both has to rename one of them.
  get Image() {
    return (require('./library/image-load') as typeof import('./library/image-load')).ImageLoad;
  },
  get ImageDefault() {
    return (require('./library/image-default') as typeof import('./library/image-default')).ImageDefault;
  },
  get InfoMessage() {
    return (require('./library/info-message') as typeof import('./library/info-message')).InfoMessage;
  },
  get InputDatePicker() {
    return (require('./inputs/input-date-picker') as typeof import('./inputs/input-date-picker')).InputDatePicker;
  },
  get ItemSelect() {
    return (require('./inputs/item-select') as typeof import('./inputs/item-select')).ItemSelect;
  },
  get LastRefresh() {
    return (require('./frame/last-refresh') as typeof import('./frame/last-refresh')).LastRefresh;
  },
  get Link() {
    return (require('./library/link') as typeof import('./library/link')).Link;
  },
  get List() {
    return (require('./library/list') as typeof import('./library/list')).List;
  },
  get ListEmptyItem() {
    return (require('./library/list-empty-item') as typeof import('./library/list-empty-item')).ListEmptyItem;
  },
  // The export is `ListSelect`, without the ending of the public name. Thanks to the cast, the
  // compiler reports an export name that does not exist.
  get ListSelector() {
    return (require('./inputs/list-selector') as typeof import('./inputs/list-selector')).ListSelect;
  },
  // Shares its module with `MilestoneImage`, so the first read of either one loads the code of
  // both.
  get LogLevels() {
    return (require('./library/log-levels') as typeof import('./library/log-levels')).LogLevels;
  },
  get LogTotals() {
    return (require('./library/log-totals') as typeof import('./library/log-totals')).LogTotals;
  },
  get LoginCard() {
    return (require('./library/login-card') as typeof import('./library/login-card')).LoginCard;
  },
  get MedalText() {
    return (require('./library/medal-text') as typeof import('./library/medal-text')).MedalText;
  },
  get Message() {
    return (require('./library/message') as typeof import('./library/message')).Message;
  },
  // Lives in `log-levels`, not in a module named after it.
  get MilestoneImage() {
    return (require('./library/log-levels') as typeof import('./library/log-levels')).MilestoneImage;
  },
  // This dialog has a `save` type, which shows its progress numbers when both `done` and `total`
  // are given, as the controls test checks.
  get Modal() {
    return (require('./dialogs/modal') as typeof import('./dialogs/modal')).Modal;
  },
  // Comes from `dialogs/modal-card`. `ErrorModal` uses another component of the same name, from
  // `frame/modal-card`, so check the path before changing either.
  get ModalCard() {
    return (require('./dialogs/modal-card') as typeof import('./dialogs/modal-card')).ModalCard;
  },
  get NumberDial() {
    return (require('./inputs/number-dial') as typeof import('./inputs/number-dial')).NumberDial;
  },
  // Reports an emptied field as 0 through `onChange`, even if 0 is below its minimum. Its ref
  // offers `validate` to find that out.
  get NumberPicker() {
    return (require('./inputs/number-picker') as typeof import('./inputs/number-picker')).NumberPicker;
  },
  get Panel() {
    return (require('./library/panel') as typeof import('./library/panel')).Panel;
  },
  get PanelAdvancements() {
    return (require('./library/panel-advancements') as typeof import('./library/panel-advancements')).PanelAdvancements;
  },
  get PanelTab() {
    return (require('./frame/panel-tab') as typeof import('./frame/panel-tab')).PanelTab;
  },
  // Returns `Select`. With an empty `selected`, it reports its first option through `onChange`
  // when it renders again, so a form can receive a value without a press.
  get Picker() {
    return (require('./inputs/picker') as typeof import('./inputs/picker')).Select;
  },
  get ProgramSpinner() {
    return (require('./library/program-spinner') as typeof import('./library/program-spinner')).ProgramSpinner;
  },
  // The members about people, such as this one and `ScoutsList`, are loaded from `persons`.
  get ProgramsList() {
    return (require('./persons/programs-list') as typeof import('./persons/programs-list')).ProgramsList;
  },
  get ProgressBar() {
    return (require('./library/progress-bar') as typeof import('./library/progress-bar')).ProgressBar;
  },
  get ProgressCircle() {
    return (require('./library/progress-circle') as typeof import('./library/progress-circle')).ProgressCircle;
  },
  get RankBadge() {
    return (require('./library/rank-badge') as typeof import('./library/rank-badge')).RankBadge;
  },
  get RadioButton() {
    return (require('./inputs/radio-button') as typeof import('./inputs/radio-button')).RadioButton;
  },
  // A press on the option that is already chosen does not call `onChange` again.
  get RadioGroup() {
    return (require('./inputs/radio-group') as typeof import('./inputs/radio-group')).RadioGroup;
  },
  get Rating() {
    return (require('./inputs/rating') as typeof import('./inputs/rating')).Rating;
  },
  // Loaded from `advancement`, like `SaveToFavorites`.
  get RequirementsList() {
    return (require('./advancement/requirements-list') as typeof import('./advancement/requirements-list')).RequirementsList;
  },
  get RibbonProfile() {
    return (require('./persons/ribbon-profile') as typeof import('./persons/ribbon-profile')).RibbonProfile;
  },
  get SaveToFavorites() {
    return (require('./advancement/save-to-favorites') as typeof import('./advancement/save-to-favorites')).SaveToFavorites;
  },
  get ScoutsList() {
    return (require('./persons/scouts-list') as typeof import('./persons/scouts-list')).ScoutsList;
  },
  get Search() {
    return (require('./inputs/search') as typeof import('./inputs/search')).Search;
  },
  get SearchBar() {
    return (require('./inputs/search-bar') as typeof import('./inputs/search-bar')).SearchBar;
  },
  get SectionHeader() {
    return (require('./library/section-header') as typeof import('./library/section-header')).SectionHeader;
  },
  get SectionList() {
    return (require('./library/section-list') as typeof import('./library/section-list')).SectionList;
  },
  get SegmentedControl() {
    return (require('./inputs/segmented-control') as typeof import('./inputs/segmented-control')).SegmentedControl;
  },
  get SelectedBar() {
    return (require('./library/selected-bar') as typeof import('./library/selected-bar')).SelectedBar;
  },
  get SignUp() {
    return (require('./library/sign-up') as typeof import('./library/sign-up')).SignUp;
  },
  // Returns `SliderField`; the shorter name exists only in this table.
  get Slider() {
    return (require('./inputs/slider') as typeof import('./inputs/slider')).SliderField;
  },
  get SortOrderList() {
    return (require('./inputs/sort-order-list') as typeof import('./inputs/sort-order-list')).SortOrderList;
  },
  get Spinner() {
    return (require('./library/spinner') as typeof import('./library/spinner')).Spinner;
  },
  get StatusIcon() {
    return (require('./library/status-icon') as typeof import('./library/status-icon')).StatusIcon;
  },
  get Swipeable() {
    return (require('./library/swipeable') as typeof import('./library/swipeable')).Swipeable;
  },
  // Returns `ToggleSwitch`. React Native exports a `Switch` too, so the import decides which one a
  // screen gets.
  get Switch() {
    return (require('./inputs/switch') as typeof import('./inputs/switch')).ToggleSwitch;
  },
  get TabNavigator() {
    return (require('./frame/tab-navigator') as typeof import('./frame/tab-navigator')).TabNavigator;
  },
  // Returns `AppText`, the component that modules in this folder import under its own name. It
  // stands in for React Native's `Text` where a screen destructures this table.
  get Text() {
    return (require('./library/app-text') as typeof import('./library/app-text')).AppText;
  },
  get TextBar() {
    return (require('./library/text-bar') as typeof import('./library/text-bar')).TextBar;
  },
  get TextField() {
    return (require('./inputs/text-field') as typeof import('./inputs/text-field')).TextField;
  },
  get Time() {
    return (require('./inputs/time') as typeof import('./inputs/time')).Time;
  },
  get Training() {
    return (require('./persons/training') as typeof import('./persons/training')).Training;
  },
  get UserContentSummary() {
    return (require('./library/user-content-summary') as typeof import('./library/user-content-summary')).UserContentSummary;
  },
  // A new member also needs its name in the `MEMBERS` list of the test, which fails on a missing
  // name as well as on an extra one.
  get WpBlock() {
    return (require('./library/wp-block') as typeof import('./library/wp-block')).WpBlock;
  },
};
