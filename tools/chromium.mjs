/*
 * Looks for an installed Chromium-based browser, first in the folders of PATH and then in the
 * usual places of the platform. Candidates keep that order, and the first that can be executed
 * wins.
 */
import { accessSync, constants } from 'node:fs';
import { homedir } from 'node:os';
import { delimiter, dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

/** The browser that the tests install on machines without one. */
export const ownFolder = join(dirname(dirname(fileURLToPath(import.meta.url))), 'node_modules/.cache/chromium');
export const ownBrowser = join(ownFolder, 'start');

const commands = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'microsoft-edge', 'microsoft-edge-stable'];

const onPath = () =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .filter(Boolean)
    .flatMap((folder) => commands.map((name) => join(folder, name)));

/**
 * Functions, so that only the current platform's paths are built. Other platforms rely on PATH
 * alone.
 */
const places = {
  darwin: () =>
    ['/Applications', join(homedir(), 'Applications')].flatMap((folder) =>
      ['Google Chrome', 'Chromium', 'Microsoft Edge'].map((name) => join(folder, `${name}.app`, 'Contents/MacOS', name)),
    ),
  // Unset variables are removed first, because `join` throws on `undefined`.
  win32: () =>
    [process.env.PROGRAMFILES, process.env['PROGRAMFILES(X86)'], process.env.LOCALAPPDATA]
      .filter(Boolean)
      .flatMap((folder) =>
        ['Google/Chrome/Application/chrome.exe', 'Chromium/Application/chrome.exe', 'Microsoft/Edge/Application/msedge.exe'].map((name) =>
          join(folder, name),
        ),
      ),
  // The tests' own browser comes last, so an installed one is preferred.
  linux: () => ['/opt/google/chrome/chrome', '/opt/microsoft/msedge/msedge', '/snap/bin/chromium', ownBrowser],
};

/**
 * `accessSync` throws instead of returning a result. On Windows, `X_OK` only tests that the file
 * exists.
 */
const isThere = (file) => {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};

/** Finds every Chrome, Chromium and Edge of this machine, or only the one that the setting CHROMIUM names. */
export const findBrowsers = () =>
  process.env.CHROMIUM ? [process.env.CHROMIUM] : [...onPath(), ...(places[process.platform]?.() ?? [])].filter(isThere);

/**
 * A path in CHROMIUM is returned without checking that it exists.
 */
export const findChromium = () => findBrowsers()[0];
