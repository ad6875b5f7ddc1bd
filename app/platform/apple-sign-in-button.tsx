/*
 * Renders the system's own sign-in button with a fixed type and a white outlined look. The caller
 * supplies the press handler, the corner radius and the layout style, which has to give the button
 * its size.
 */
import * as AppleAuthentication from 'expo-apple-authentication';
import type { AppleSignInButtonProps } from './apple-sign-in.types';

const { AppleAuthenticationButton, AppleAuthenticationButtonStyle, AppleAuthenticationButtonType } = AppleAuthentication;

/** Apple requires applications to use its own button. */
export const AppleSignInButton = ({ onPress, style, cornerRadius }: AppleSignInButtonProps) => (
  <AppleAuthenticationButton
    buttonType={AppleAuthenticationButtonType.SIGN_IN}
    buttonStyle={AppleAuthenticationButtonStyle.WHITE_OUTLINE}
    cornerRadius={cornerRadius}
    style={style}
    onPress={onPress}
  />
);
