/**
 * What browser tests may set about the device, as `window.__trevanaDevice`:
 *
 *   __trevanaDevice.online = false            then dispatch "offline" on the window; undefined: as it is
 *   __trevanaDevice.biometrics = 'success'    or the name of a failure ("UserCancel"); undefined: no hardware
 *   __trevanaDevice.setTime(ms)               moves the clock there, from where it goes on; undefined: back
 *   __trevanaDevice.push({ title, data })     delivers a push message
 *   __trevanaDevice.badge                     the number on the application's icon
 *   __trevanaDevice.writeOffline(url, body)   leaves a write in the queue, as a screen does without a network
 *   __trevanaDevice.open('Logs', { type })    opens a screen, also one that no control leads to yet
 *   __trevanaDevice.reports / .events         what left for the error and the usage service, after masking
 *   __trevanaDevice.opened                    addresses handed to other applications, in place of opening them
 *
 * It exists only in builds made with EXPO_PUBLIC_TEST_HOOK=1; all others drop this code.
 */
export interface TestDevice {
  online?: boolean;
  badge?: number;
  biometrics?: string;
  setTime: (moment?: number) => void;
  push: (message: Record<string, unknown>) => void;
  onPush?: (message: Record<string, unknown>) => void;
  writeOffline?: (url: string, body: unknown) => Promise<unknown>;
  open?: (screen: never, params: never) => void;
  readonly reports: unknown[];
  readonly events: unknown[];
  readonly opened: string[];
}

const createTestDevice = (): TestDevice => {
  const RealDate = Date;
  const device: TestDevice = {
    setTime: (moment) => {
      if (moment === undefined) {
        globalThis.Date = RealDate;
        return;
      }
      const shift = moment - RealDate.now();
      globalThis.Date = new Proxy(RealDate, {
        construct: (target, parts: unknown[], derived) =>
          Reflect.construct(target, parts.length > 0 ? parts : [target.now() + shift], derived) as object,
        get: (target, name, receiver) => (name === 'now' ? () => target.now() + shift : Reflect.get(target, name, receiver)),
      });
    },
    push: (message) => device.onPush?.(message),
    reports: [],
    events: [],
    opened: [],
  };
  (globalThis as { __trevanaDevice?: TestDevice }).__trevanaDevice = device;
  return device;
};

export const testDevice: TestDevice | undefined = process.env.EXPO_PUBLIC_TEST_HOOK === '1' ? createTestDevice() : undefined;
