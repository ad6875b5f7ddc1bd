import {
  ActivityIndicator,
  Appbar,
  Avatar,
  DataTable,
  Dialog,
  Divider,
  Drawer,
  List,
  Menu,
  Modal,
  Paragraph,
  Portal,
  RadioButton,
  Snackbar,
  Subheading,
  Surface,
  Title,
  ToggleButton,
  TouchableRipple,
} from 'react-native-paper';

/**
 * Material components that the kit offers unchanged; they draw with the kit's theme. Imported and then exported, so that
 * the build can take each from its own module.
 */
export {
  ActivityIndicator as TvActivityIndicator,
  Appbar as TvAppbar,
  Avatar as TvAvatar,
  DataTable as TvDataTable,
  Dialog as TvDialog,
  Divider as TvDivider,
  Drawer as TvDrawer,
  List as TvList,
  Menu as TvMenu,
  Modal as TvModal,
  Paragraph as TvParagraph,
  Portal as TvPortal,
  RadioButton as TvRadioButton,
  Snackbar as TvSnackbar,
  Subheading as TvSubheading,
  Surface as TvSurface,
  Title as TvTitle,
  ToggleButton as TvToggleButton,
  TouchableRipple as TvTouchableRipple,
};
