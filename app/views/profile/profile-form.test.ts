/*
 * Checks how a stored profile becomes a form, and which details of that form are sent or refused.
 * Each case starts from one complete profile and lays its changes over the form, as the edit
 * screen does.
 */
import { checkProfileForm, toProfileForm } from './profile-form';

/**
 * The null phone number and address lines stand for values that were never filled in. The cast is
 * needed because the type doesn't allow null for the phone.
 */
const profile = {
  profile: { userId: '202', firstName: 'Rowan', gender: 'X', nickName: 'Ro', homePhone: null as unknown as undefined },
  emails: [{ email: 'rowan@example.org' }],
  addresses: [
    {
      isPrimary: true,
      address: ['1 Road', null, null] as [string, null, null],
      city: 'Fernhill',
      state: 'CA',
      zipCode: { code: ' 90001 ' },
    },
  ],
};

test('saves an email address without the blanks around it', () => {
  expect(checkProfileForm({ ...toProfileForm(profile), email: ' rowan@example.org ' })?.email).toBe('rowan@example.org');
});

test('saves only editable fields: cleared ones as an empty text, and none that never had a value', () => {
  // The strict comparison also fails on keys that are present but undefined, so it proves that the
  // missing phone numbers and the read-only name and gender are left out.
  expect(checkProfileForm({ ...toProfileForm(profile), nickName: '' })).toStrictEqual({
    address1: '1 Road',
    address2: '',
    city: 'Fernhill',
    email: 'rowan@example.org',
    nickName: '',
    state: 'CA',
    zip: '90001',
  });
});

test.each([
  [{ address1: '' }, false],
  [{ city: '' }, false],
  [{ state: '' }, false],
  [{ zip: '  ' }, false],
  [{ email: 'rowan@' }, false],
  [{ email: '' }, true],
])('says whether a profile with %j can be saved: %s', (changes, canSave) => {
  expect(checkProfileForm({ ...toProfileForm(profile), ...changes }) !== null).toBe(canSave);
});

test('refuses to save a profile without an address', () => {
  expect(checkProfileForm(toProfileForm({ profile: profile.profile }))).toBeNull();
});
