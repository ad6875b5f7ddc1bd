import { isEmail } from 'app/components/inputs/is-email';
import type { PersonProfile } from 'app/state/profiles/types';
import type { ProfileDetails } from 'app/state/profiles/update-profile';

export interface ProfileForm extends Partial<ProfileDetails> {
  firstName?: string;
  lastName?: string;
  memberID?: string;
  dateOfBirth?: string;
  gender?: string;
}

export const toProfileForm = ({ profile = {}, addresses = [], emails = [] }: PersonProfile): ProfileForm => {
  const [address] = addresses;
  return {
    email: emails[0]?.email ?? '',
    firstName: profile.firstName,
    lastName: profile.lastName,
    memberID: profile.memberId == null ? undefined : String(profile.memberId),
    dateOfBirth: profile.dateOfBirth,
    gender: profile.gender,
    nickName: profile.nickName,
    homePhone: profile.homePhone,
    workPhone: profile.workPhone,
    mobilePhone: profile.mobilePhone,
    address1: address?.address[0] ?? '',
    address2: address?.address[1] ?? '',
    state: address?.state ?? '',
    city: address?.city ?? '',
    zip: address?.zipCode.code ?? '',
  };
};

/** The details to save, or null if something is missing or invalid. */
export const checkProfileForm = (form: ProfileForm): ProfileDetails | null => {
  const { address1, address2, city, nickName, homePhone, mobilePhone, state, workPhone } = form;
  const zip = form.zip?.trim();
  // Phone keyboards add a blank after a suggested address.
  const email = form.email?.trim();
  if (!address1 || !city || !state || !zip || (email && !isEmail(email))) return null;
  // The service returns null for fields that were never filled in, but refuses to save null.
  const optional = Object.entries({ address2, email, nickName, homePhone, mobilePhone, workPhone }).filter(([, value]) => value != null);
  return { address1, city, state, zip, ...Object.fromEntries(optional) };
};
