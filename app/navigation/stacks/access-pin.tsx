/*
 * Builds the access PIN stack, starting at the check screen, and places the whole navigator inside
 * one frame that its screens share.
 */
import { AccessPinFrame } from 'app/views/access-pin/access-pin-frame';
import { featureStack } from '../feature-stack';
import { screens } from '../screens';

export const TvAppAccessPin = featureStack('TvAppAccessPin', 'CheckAccessPin', {
  CheckAccessPin: screens.CheckAccessPin,
  ChangeAccessPin: screens.ChangeAccessPin,
  ForgotAccessPin: screens.ForgotAccessPin,
});

/**
 * Settings registers this framed version as its route, not the bare stack above.
 */
export const AccessPin = () => (
  <AccessPinFrame>
    <TvAppAccessPin />
  </AccessPinFrame>
);
