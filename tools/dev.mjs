import { spawn } from 'node:child_process';
import { endWithNpm, ensureInstalled, root, unreleased } from './prepare.mjs';

endWithNpm();
ensureInstalled();
// Always the same port: another address would empty the bundler's cache.
const port = process.env.PORT || '8090';
const services = `http://localhost:${port}`;
const start = (args, env, input) =>
  spawn(process.execPath, args, { cwd: root, stdio: [input, 'inherit', 'inherit'], env: { ...process.env, ...env } });

const running = [
  start(['--import', 'tsx', 'dev-services/main.ts'], { PORT: port }, 'ignore'),
  start(
    ['node_modules/expo/bin/cli', 'start'],
    {
      EXPO_PUBLIC_ENVIRONMENT: process.env.EXPO_PUBLIC_ENVIRONMENT ?? 'development',
      EXPO_PUBLIC_FEATURES: process.env.EXPO_PUBLIC_FEATURES ?? unreleased,
      EXPO_PUBLIC_SERVICES_ORIGIN: services,
      EXPO_PUBLIC_PUSH_GATEWAY: `${services}/push`,
    },
    'inherit',
  ),
];
// Neither process is of use without the other, so both stop together.
const stop = () => running.forEach((child) => child.kill());
['SIGINT', 'SIGTERM'].forEach((signal) => process.on(signal, stop));
running.forEach((child) => child.on('exit', stop));
