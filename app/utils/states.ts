/**
 * Unpacks one compact text into the state list for pickers and a lookup from postal code to name.
 * The list keeps the order of the text, and the lookup is derived from it, so an entry is added or
 * renamed in one place.
 */
export interface StateOption {
  label: string;
  key: string;
}

/** Two-letter postal codes and names, in the order shown in pickers. */
const NAMES = `AL Alabama|AK Alaska|AS American Samoa|AZ Arizona|AR Arkansas
AA Armed Forces of the Americas|AE Armed Forces of Europe|AP Armed Forces of the Pacific
CA California|CO Colorado|CT Connecticut|DE Delaware|DC District Of Columbia|FM Federated States Of Micronesia
FL Florida|GA Georgia|GU Guam|HI Hawaii|ID Idaho|IL Illinois|IN Indiana|IA Iowa|KS Kansas|KY Kentucky|LA Louisiana
ME Maine|MH Marshall Islands|MD Maryland|MA Massachusetts|MI Michigan|MN Minnesota|MS Mississippi|MO Missouri
MT Montana|NE Nebraska|NV Nevada|NH New Hampshire|NJ New Jersey|NM New Mexico|NY New York|NC North Carolina
ND North Dakota|MP Northern Mariana Islands|OH Ohio|OK Oklahoma|OR Oregon|PW Palau|PA Pennsylvania|PR Puerto Rico
RI Rhode Island|SC South Carolina|SD South Dakota|TN Tennessee|TX Texas|UT Utah|VT Vermont|VI Virgin Islands
VA Virginia|WA Washington|WV West Virginia|WI Wisconsin|WY Wyoming`;

/**
 * "AL Alabama" gives the key "AL" and the label from position 3. Line breaks separate entries just
 * as bars do, so a continued line must start directly with its code, without indentation.
 */
export const LIST_STATES: readonly StateOption[] = NAMES.split(/[|\n]/).map((line) => ({
  label: line.slice(3),
  key: line.slice(0, 2),
}));

export const DICT_STATES: Readonly<Record<string, string>> = Object.fromEntries(LIST_STATES.map(({ key, label }) => [key, label]));
