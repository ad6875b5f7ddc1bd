import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, readdirSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { basename, dirname, join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = dirname(dirname(fileURLToPath(import.meta.url)));

/** Features that aren't released yet. They are on when the application runs beside the local services. */
export const unreleased = 'kiv.manageFundraisers,kiv.storeFront';

/** Runs a command, shows its output and returns its exit code. */
export const run = (command, args, env = {}) =>
  spawnSync(command, args, {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, ...env },
    shell: process.platform === 'win32',
  }).status ?? 1;

/**
 * Ends this process soon after npm. If npm is ended by its process id, it ends only the shell between the two, and this
 * process gets another parent. Without npm, a process may outlive its shell. Windows never reports another parent.
 */
export const endWithNpm = () => {
  if (process.platform === 'win32' || !['start', 'dev'].includes(process.env.npm_lifecycle_event)) return;
  const parent = process.ppid;
  setInterval(() => process.ppid !== parent && process.kill(process.pid), 500).unref();
};

/** Compares the lock file with the list that npm writes at the end of each installation. */
const isInstalled = () => {
  try {
    const [wanted, installed] = ['package-lock.json', 'node_modules/.package-lock.json'].map(
      (file) => JSON.parse(readFileSync(join(root, file), 'utf8')).packages,
    );
    // npm's list doesn't name the project itself.
    delete wanted[''];
    // Optional packages are often for other systems. With the setting "legacy-peer-deps", npm leaves out peers.
    return Object.keys({ ...wanted, ...installed }).every((name) =>
      name in installed ? name in wanted && installed[name].version === wanted[name].version : wanted[name].optional || wanted[name].peer,
    );
  } catch {
    return false;
  }
};

/** Installs the packages when they are missing or the lock file has changed since. */
export const ensureInstalled = () => {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    console.error('Please install Node.js 20.19.4, 22.13, 24.3 or later.');
    process.exit(1);
  }
  if (isInstalled()) return;
  console.log('Installing packages …');
  if (run('npm', ['ci', '--no-audit', '--no-fund']) !== 0) process.exit(1);
};

const SOURCES = [
  'app',
  'kit',
  'catalogue',
  'shared',
  'public',
  'gallery',
  'index.ts',
  'tools/bench',
  'tools/plugins',
  'tools/prepare.mjs',
  'tools/offline-worker.js',
  'tools/icon-fonts.js',
  'app.json',
  'app.config.js',
  'metro.config.js',
  'babel.config.js',
  'tsconfig.json',
  'package.json',
  'package-lock.json',
  '.env',
  '.env.local',
  '.env.production',
  '.env.production.local',
];

/** Environment variables that the configuration files and the application read. */
const SETTINGS = /^(EXPO_PUBLIC_\w+|TREVANA_ENTRY|GOOGLE_SERVICES_FILE|BUILD_NUMBER)$/;

const stateOf = (path, lines) => {
  const info = statSync(path);
  if (info.isDirectory()) {
    readdirSync(path).forEach((name) => name !== 'node_modules' && stateOf(join(path, name), lines));
  } else if (!/\.test\.tsx?$/.test(path)) {
    lines.push(`${path}:${info.size}:${info.mtimeMs}`);
  }
  return lines;
};

const filesBelow = (folder, path = '') =>
  readdirSync(join(folder, path), { withFileTypes: true }).flatMap((entry) =>
    entry.isDirectory() ? filesBelow(folder, `${path}/${entry.name}`) : [`${path}/${entry.name}`],
  );

const KEPT = [
  /^\/(_expo|assets)\/.*\.(js|ttf|css)$/,
  /^\/assets\/.*\/((temporary-)?avatars|programs|ranks(-night-mode)?|status-variants)\/[^/]+$/,
];

/**
 * Writes the worker that stores scripts, fonts and the pictures of every screen and dialog in the browser. Other pictures
 * are stored when first seen.
 */
export const writeOfflineWorker = (folder) => {
  const files = filesBelow(folder).filter((name) => KEPT.some((form) => form.test(name)));
  const version = createHash('sha256')
    .update(JSON.stringify(files))
    .update(readFileSync(join(folder, 'index.html')))
    .digest('hex')
    .slice(0, 16);
  const worker = readFileSync(join(root, 'tools/offline-worker.js'), 'utf8');
  writeFileSync(join(folder, 'offline-worker.js'), worker.replace('__VERSION__', version).replace('__FILES__', JSON.stringify(files)));
};

/** Source maps contain the whole source code. They are kept for crash reports, but never published with the scripts. */
const moveSourceMaps = (folder, maps) => {
  rmSync(maps, { recursive: true, force: true });
  mkdirSync(maps, { recursive: true });
  for (const name of filesBelow(folder).filter((file) => file.endsWith('.js.map'))) {
    renameSync(join(folder, name), join(maps, basename(name)));
    const script = join(folder, name.slice(0, -'.map'.length));
    writeFileSync(script, readFileSync(script, 'utf8').replace(/^\/\/# sourceMappingURL=.*$/m, ''));
  }
};

/**
 * Exports the browser build into `folder`, unless sources and settings are the same as in the last export. With `maps`, the
 * source maps go to that folder.
 */
export const buildWeb = (folder = 'dist/web', settings = {}, maps = undefined) => {
  const env = { ...process.env, EXPO_NO_TELEMETRY: '1', CI: '1', ...settings };
  const lines = SOURCES.filter((name) => existsSync(join(root, name))).flatMap((name) => stateOf(join(root, name), []));
  const set = Object.entries(env)
    .filter(([name]) => SETTINGS.test(name))
    .sort();
  const wanted = createHash('sha256')
    .update(JSON.stringify([lines, set, maps]))
    .digest('hex');
  const stamp = resolve(root, folder, '.built');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted && (!maps || existsSync(resolve(root, maps)))) return;
  console.log('Building the application …');
  // The output lists a thousand file names, so it is shown only after a failure.
  const { output, status } = spawnSync(
    'npx',
    ['expo', 'export', '--platform', 'web', '--output-dir', folder, ...(maps ? ['--source-maps'] : [])],
    {
      cwd: root,
      encoding: 'utf8',
      maxBuffer: 64 * 1024 * 1024,
      shell: process.platform === 'win32',
      env,
    },
  );
  if (status !== 0) {
    console.error((output ?? []).join('\n'));
    process.exit(status ?? 1);
  }
  if (maps) moveSourceMaps(resolve(root, folder), resolve(root, maps));
  writeOfflineWorker(resolve(root, folder));
  writeFileSync(stamp, wanted);
};

/** Creates the build that all browser tests share. It includes the features that aren't released yet. */
export const buildForTests = () =>
  buildWeb('dist/test', { EXPO_PUBLIC_ENVIRONMENT: 'development', EXPO_PUBLIC_FEATURES: unreleased, EXPO_PUBLIC_TEST_HOOK: '1' });
