/**
 * Browser tests control the device through `window.__trevanaDevice`:
 *
 *   __trevanaDevice.online = false            no network; also dispatch "offline" on the window. undefined: the real state
 *   __trevanaDevice.biometrics = 'success'    or the name of a failure, such as "UserCancel". undefined: no hardware
 *   __trevanaDevice.setTime(ms)               sets the clock, which then runs on. undefined: the real time
 *   __trevanaDevice.push({ title, data })     delivers a push message
 *   __trevanaDevice.badge                     the number on the application's icon
 *   __trevanaDevice.writeOffline(url, body)   adds a write to the queue, like a screen without a network
 *   __trevanaDevice.open('Logs', { type })    opens a screen, even if no button leads to it yet
 *   __trevanaDevice.reports / .events         what was sent to the error and the usage service, after masking
 *   __trevanaDevice.opened                    URLs for other applications, which are listed here instead of opened
 *
 * Exists only in builds with EXPO_PUBLIC_TEST_HOOK=1. All other builds leave this code out.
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
