// Theme
export { ThemeContext, ThemeProvider, useTvThemeByProgram } from './theme/theme-provider';
export { themes } from './theme/themes';

// Text
export { TvBodyText, TvCaption, TvH1, TvH2, TvH3, TvH4, TvSubtitle, TvSubtitle2, TvText } from './typography';

// Rendering helpers
export { TvConditionalRender } from './components/tv-conditional-render';
export { TvSectionRender } from './components/tv-section-render';

// Buttons and icons
export { TvButton } from './components/tv-button';
export { TvIcon } from './components/tv-icon';
export { TvIconButton } from './components/tv-icon-button';

// Inputs and selection
export { TvCheckbox } from './components/tv-checkbox';
export { TvCheckboxGroupInput } from './components/tv-checkbox-group-input';
export { TvCheckboxItem } from './components/tv-checkbox-item';
export { TvDatePicker } from './components/tv-date-picker';
export { TvHelperText } from './components/tv-helper-text';
export { TvInputPassword } from './components/tv-input-password';
export { TvInputText } from './components/tv-input-text';
export { TvInputTextModal } from './components/tv-input-text-modal';
export { TvNumberPicker } from './components/tv-number-picker';
export { TvRadio } from './components/tv-radio';
export { TvRadioGroupInput } from './components/tv-radio-group-input';
export { TvRadioItem } from './components/tv-radio-item';
export { TvSelectableItem } from './components/tv-selectable-item';
export { TvSelectionList } from './components/tv-selection-list';
export { TvSequencePicker } from './components/tv-sequence-picker';
export { TvTimePicker } from './components/tv-time-picker';

// Pictures, cards and loading
export { TvAnimatedProgress } from './components/tv-animated-progress';
export { TvAnimatedProgressCircle } from './components/tv-animated-progress-circle';
export { TvBadge } from './components/tv-badge';
export { TvCardAlert } from './components/tv-card-alert';
export { TvFlatCard } from './components/tv-flat-card';
export { TvImage } from './components/tv-image';
export { TvLoaderIndicator } from './components/tv-loader-indicator';
export { TvLoadingAlert } from './components/tv-loading-alert';

// Material components under the kit's names
export { TvCard } from './components/tv-card';
export { TvChip } from './components/tv-chip';
export {
  TvActivityIndicator,
  TvAppbar,
  TvAvatar,
  TvDataTable,
  TvDialog,
  TvDivider,
  TvDrawer,
  TvList,
  TvMenu,
  TvModal,
  TvParagraph,
  TvPortal,
  TvRadioButton,
  TvSnackbar,
  TvSubheading,
  TvSurface,
  TvTitle,
  TvToggleButton,
  TvTouchableRipple,
} from './components/material';

// Requirements
export { TvAccordion } from './components/tv-accordion';
export { TvCircleLabel } from './components/tv-circle-label';
export { TvHtmlView } from './components/tv-html-view';
export { TvRequirementActionBar } from './components/tv-requirement-action-bar';
export { TvRequirementBody } from './components/tv-requirement-body';
export { TvRequirementComments } from './components/tv-requirement-comments';
export { TvRequirementGroup } from './components/tv-requirement-group';
export { TvRequirmentItem } from './components/tv-requirement-item';
export { TvRotateIcon } from './components/tv-rotate-icon';

// Frames, progress and alerts
export { TvAdvancementBadge } from './components/tv-advancement-badge';
export { TvAlert } from './components/tv-alert';
export { TvBannerAlert } from './components/tv-banner-alert';
export { TvDualPanel } from './components/tv-dual-panel';
export { TvElementProgress } from './components/tv-element-progress';
export { TvLayout } from './components/tv-layout';
export { TvProgressBar } from './components/tv-progress-bar';
export { TvRibbon } from './components/tv-ribbon';
export { TvTouchableText } from './components/tv-touchable-text';

// Popups, search and choices
export { TvAnchor } from './components/tv-anchor';
export { TvCalendar } from './components/tv-calendar';
export { TvCarousel } from './components/tv-carousel';
export { TvDropdown } from './components/tv-dropdown';
export { TvDropdownAnchor } from './components/tv-dropdown-anchor';
export { TvDropdownItem } from './components/tv-dropdown-item';
export { TvFAB } from './components/tv-fab';
export { TvFABGroup } from './components/tv-fab-group';
export { TvFadeView } from './components/tv-fade-view';
export { TvFilter } from './components/tv-filter';
export { TvOverlay } from './components/tv-overlay';
export { TvPicker } from './components/tv-picker';
export { TvPickerItem } from './components/tv-picker-item';
export { TvProgramButton } from './components/tv-program-button';
export { TvSearchBar } from './components/tv-search-bar';
export { TvSwitch } from './components/tv-switch';
export { TvTabs } from './components/tv-tabs';

// Forms
export { TvFormBuilder } from './form/form-builder';
export { TvFieldConfig } from './form/tv-field-config';
export { TvForm } from './form/tv-form';

// Fundraising
export { KivLayout as KIVLayout } from './components/kiv-layout';
export { ProductCard as KIVProductCard } from './components/product-card';
