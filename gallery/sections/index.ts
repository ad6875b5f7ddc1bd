import type { GallerySection } from '../types';
import { ControlsSection, FormsSection, PopupsSection } from './choices';
import { FramesSection, NoticesSection, ProgressSection } from './panels';
import { RequirementsSection } from './requirements';
import { AppFormsSection } from './app-forms';
import { AppAdvancementSection } from './app-advancement';
import { AppPartsSection } from './app-parts';
import { AppControlsSection, AppScreensSection } from './app-screens';
import { LibraryBasicsSection } from './library-basics';
import { LibraryContentSection } from './library-content';
import { ButtonsSection } from './buttons';
import { AlertsSection, CardsSection } from './cards';
import { ChoicesSection } from './selection';
import { FieldsSection } from './fields';
import { TypographySection } from './typography';

/** Add a section here to show its components in the gallery. */
export const sections: GallerySection[] = [
  { name: 'typography', title: 'Typography', component: TypographySection },
  { name: 'buttons', title: 'Buttons, icons, badges', component: ButtonsSection },
  { name: 'fields', title: 'Text, date and time fields', component: FieldsSection },
  { name: 'selection', title: 'Choices and steppers', component: ChoicesSection },
  { name: 'cards', title: 'Cards, pictures, progress', component: CardsSection },
  { name: 'card-alerts', title: 'Card alerts', component: AlertsSection },
  { name: 'requirements', title: 'Requirements', component: RequirementsSection },
  { name: 'frames', title: 'Frames and panels', component: FramesSection },
  { name: 'progress', title: 'Progress', component: ProgressSection },
  { name: 'notices', title: 'Alerts', component: NoticesSection },
  { name: 'popups', title: 'Popups and search', component: PopupsSection },
  { name: 'controls', title: 'Controls', component: ControlsSection },
  { name: 'forms', title: 'Forms', component: FormsSection },
  { name: 'library-basics', title: 'Application: basics', component: LibraryBasicsSection },
  { name: 'library-content', title: 'Application: content', component: LibraryContentSection },
  { name: 'app-screens', title: 'Application: screens', component: AppScreensSection },
  { name: 'app-forms', title: 'Application: form rows', component: AppFormsSection },
  { name: 'app-controls', title: 'Application: dialogs and controls', component: AppControlsSection },
  { name: 'app-parts', title: 'Application: further parts', component: AppPartsSection },
  { name: 'app-advancement', title: 'Application: advancement', component: AppAdvancementSection },
];
