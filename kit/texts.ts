/*
 * Holds one set of interface texts for the whole kit and hands them out by key. `english` is both
 * the starting set and the source of the type that a replacement must match. The current set lives
 * in a module variable, so a replacement applies to every caller and notifies none of them.
 */
import type { StatusVariant } from './constants/variants';

/** The kit's English texts. An application in another language provides its own. */
const english = {
  months: ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'] as readonly string[],
  weekdays: ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'] as readonly string[],
  today: 'TODAY',
  previousMonth: 'Previous month',
  nextMonth: 'Next month',
  showDays: 'Show days in a row',
  showMonth: 'Show whole month',
  monthNeedsConnection: 'The month cannot be shown without a connection.',

  ok: 'Ok',
  cancel: 'Cancel',
  close: 'Close',
  save: 'Save',
  edit: 'Edit',
  delete: 'Delete',
  gotIt: 'Got It',
  dismiss: 'Dismiss',
  confirm: 'Confirm',
  filter: 'Filter',
  others: 'Others',
  search: 'Search',
  clearSearch: 'Clear search',
  selectOption: 'Select an option',
  makeSelection: 'Make a selection',
  noOptions: 'No options to display',
  addOption: 'add new option',
  openActions: 'Open actions',
  closeActions: 'Close actions',
  previous: 'Previous',
  next: 'Next',
  page: 'Page {number} of {count}',
  progress: 'Progress',
  loading: 'Loading',
  showPassword: 'Show password',
  hidePassword: 'Hide password',
  alertTitles: {
    confirmation: 'Alright!',
    informative: 'Uh Oh!',
    warning: 'Heads Up!',
    error: 'Whoops!',
    loading: 'Loading...',
  } as Record<StatusVariant, string>,

  requirement: 'Requirement',
  approved: '{requirement} approved',
  comment: 'Comment',
  comments: 'Comments',
  typeComment: 'Type comment here',
  addComment: 'Add Comment',
  addPhoto: 'Add Photo',
  photoPending: 'Photo is being prepared',
  openPhoto: 'Open photo',
  removePhoto: 'Remove photo',
  closePhoto: 'Close photo',

  add: 'Add',
  quantity: 'Quantity',
  oneMore: 'One more',
  oneLess: 'One less',
  removeProduct: 'Remove product',
  fundraisers: 'Fundraisers',
  fundraisersHome: 'Fundraisers home',
  shoppingCart: 'Shopping cart',
  shoppingCartWithOne: 'Shopping cart, 1 product',
  shoppingCartWith: 'Shopping cart, {count} products',
};

/**
 * Derived from the English object, so a text added there becomes required in every replacement
 * set.
 */
export type KitTexts = typeof english;

let texts = english;

/** Call this before the first render. Texts that are already on the screen don't change. */
export const setKitTexts = (own: KitTexts = english): void => {
  // The set is swapped as a whole, not merged with English. Calling without an argument brings the
  // English texts back.
  texts = own;
};

/**
 * Reads the current set on each call, so a result stored at module level keeps its old language.
 * Placeholders come back unfilled: `page` returns 'Page {number} of {count}', and the caller
 * inserts the numbers.
 */
export const kitText = <Key extends keyof KitTexts>(key: Key): KitTexts[Key] => texts[key];
