import type { StyleProp, ViewStyle } from 'react-native';

export interface AppleIdentity {
  identityToken: string;
  /** Provided only at the first sign-in, and never if the user hides it. */
  email?: string;
}

export interface AppleSignIn {
  isAvailable: () => Promise<boolean>;
  /** Requests the full name and the email address. */
  signIn: () => Promise<AppleIdentity>;
}

export interface AppleSignInButtonProps {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  cornerRadius: number;
}
