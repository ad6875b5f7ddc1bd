import type { StyleProp, ViewStyle } from 'react-native';

export interface AppleIdentity {
  identityToken: string;
  /** Given at the very first sign-in only, and never when the user hides it. */
  email?: string;
}

export interface AppleSignIn {
  isAvailable: () => Promise<boolean>;
  /** Asks for the full name and the e-mail address. */
  signIn: () => Promise<AppleIdentity>;
}

export interface AppleSignInButtonProps {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  cornerRadius: number;
}
