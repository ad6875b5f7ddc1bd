import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { credentialStore } from './credential-store';
import type { DeviceFacts } from './device-facts.types';
import { platformName } from './platform-name';
import { randomBytes } from './random-bytes';

/** Read only once, because it can't change while the application runs. */
export const isTablet: boolean = Device.deviceType === Device.DeviceType.TABLET;

export const deviceFacts: DeviceFacts = {
  appVersion: [Application.nativeApplicationVersion, Application.nativeBuildVersion].filter(Boolean).join('.'),
  osVersion: Device.osVersion ?? '',
  model: Device.modelName ?? '',
};

const ENTRY_NAME = 'deviceId';

/** The device's own id if it has one. Otherwise an id is generated and stored with the credentials. */
export const getUniqueId = async (): Promise<string> => {
  const given = platformName === 'ios' ? await Application.getIosIdForVendorAsync() : Application.getAndroidId();
  if (given) return given;
  const stored = await credentialStore.get(ENTRY_NAME);
  if (stored) return stored;
  const made = Array.from(randomBytes(16), (byte) => byte.toString(16).padStart(2, '0')).join('');
  await credentialStore.set(ENTRY_NAME, made);
  return made;
};
