import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { credentialStore } from './credential-store';
import type { DeviceFacts } from './device-facts.types';
import { platformName } from './platform-name';
import { randomBytes } from './random-bytes';

/** Read once: a device doesn't change its kind while the application runs. */
export const isTablet: boolean = Device.deviceType === Device.DeviceType.TABLET;

export const deviceFacts: DeviceFacts = {
  appVersion: [Application.nativeApplicationVersion, Application.nativeBuildVersion].filter(Boolean).join('.'),
  osVersion: Device.osVersion ?? '',
  model: Device.modelName ?? '',
};

const ENTRY_NAME = 'deviceId';

/** The maker's id where there is one; otherwise one is made and kept with the credentials. */
export const getUniqueId = async (): Promise<string> => {
  const given = platformName === 'ios' ? await Application.getIosIdForVendorAsync() : Application.getAndroidId();
  if (given) return given;
  const stored = await credentialStore.get(ENTRY_NAME);
  if (stored) return stored;
  const made = Array.from(randomBytes(16), (byte) => byte.toString(16).padStart(2, '0')).join('');
  await credentialStore.set(ENTRY_NAME, made);
  return made;
};
