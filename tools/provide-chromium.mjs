import { spawnSync } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { brotliDecompressSync } from 'node:zlib';
import { findBrowsers, ownBrowser, ownFolder } from './chromium.mjs';

/**
 * On some systems the command only says where to get the browser, so this tries it. Windows has no such command, and would
 * open a window.
 */
const runs = (browser) => process.platform === 'win32' || spawnSync(browser, ['--version'], { timeout: 30_000 }).status === 0;

const succeeds = (command, args, options = {}) =>
  spawnSync(command, args, { stdio: ['pipe', 'ignore', 'ignore'], ...options }).status === 0;

const installForAll = () => {
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  succeeds('apt-get', ['update', '-qq'], { env });
  succeeds('apt-get', ['install', '-y', '-qq', 'chromium'], { env });
};

/** The package contains the packed browser and its libraries. None of the package's own code runs. */
const PACKAGE = '@sparticuz/chromium';
const VERSION = '158.0.1';

const START = `#!/bin/sh
here=$(dirname "$0")
export LD_LIBRARY_PATH="$here/lib:$LD_LIBRARY_PATH" FONTCONFIG_FILE="$here/fonts.conf"
exec "$here/chromium" "$@"
`;

const FONTS = `<?xml version="1.0"?>
<fontconfig>
  <include ignore_missing="yes">/etc/fonts/fonts.conf</include>
  <dir prefix="relative">fonts</dir>
  <cachedir prefix="xdg">fontconfig</cachedir>
</fontconfig>
`;

const installForTests = () => {
  rmSync(ownFolder, { recursive: true, force: true });
  mkdirSync(ownFolder, { recursive: true });
  const download = join(ownFolder, 'package');
  if (!succeeds('npm', ['install', '--prefix', download, '--ignore-scripts', '--no-audit', '--no-fund', `${PACKAGE}@${VERSION}`])) return;
  const unpacked = (name) => brotliDecompressSync(readFileSync(join(download, 'node_modules', PACKAGE, 'bin', `${name}.br`)));
  for (const name of ['al2023.tar', 'fonts.tar', 'swiftshader.tar']) succeeds('tar', ['-x', '-C', ownFolder], { input: unpacked(name) });
  writeFileSync(join(ownFolder, 'chromium'), unpacked('chromium'), { mode: 0o755 });
  writeFileSync(join(ownFolder, 'fonts.conf'), FONTS);
  rmSync(download, { recursive: true });
  writeFileSync(ownBrowser, START, { mode: 0o755 });
};

/** Finds a browser for the tests. On Linux, it installs one if there is none. */
export const provideChromium = () => {
  const find = () => findBrowsers().find(runs);
  const ways =
    process.env.CHROMIUM || process.platform !== 'linux'
      ? []
      : [process.getuid() === 0 && installForAll, process.arch === 'x64' && installForTests];
  let browser = find();
  for (const install of ways) {
    if (browser || !install) continue;
    console.log('Installing Chromium …');
    install();
    browser = find();
  }
  return browser;
};
