/** @jest-environment node */
import { execFileSync, spawn } from 'node:child_process';
import { once } from 'node:events';
import { cpSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { delimiter, join } from 'node:path';

/** A project with the real scripts. Its npm only prints what it is asked to do. */
let project: string;
/**
 * The mode matters for the npm script, which must be executable.
 */
const write = (name: string, content: string) => writeFileSync(join(project, name), content, { mode: 0o755 });

beforeEach(() => {
  project = mkdtempSync(join(tmpdir(), 'project-'));
  mkdirSync(join(project, 'node_modules'));
  for (const name of ['prepare.mjs', 'install.mjs']) cpSync(join(__dirname, name), join(project, 'tools', name));
  // Prints only the first argument, so an installation shows up as "npm ci".
  write('npm', '#!/bin/sh\necho "npm $1"');
});
afterEach(() => rmSync(project, { recursive: true }));

const a = { 'node_modules/a': { version: '1.0.0' } };
const b = { 'node_modules/b': { version: '2.0.0' } };

test.each([
  ['keeps an installation without optional packages and peers', { ...a, ...b }, false],
  ['installs a changed version', { ...a, 'node_modules/b': { version: '2.0.1' } }, true],
  ['installs a missing package', a, true],
  ['installs again if the lock file no longer has a package', { ...a, ...b, 'node_modules/a/node_modules/b': { version: '1.0.0' } }, true],
  ['installs again after an interruption, when npm has written no list', undefined, true],
])('%s', (_title, installed, expected) => {
  // Wanted but never installed in these cases: a missing package is accepted if it is optional or
  // a peer.
  const left = { 'node_modules/c': { version: '3.0.0', optional: true }, 'node_modules/d': { version: '4.0.0', peer: true } };
  const wanted = { '': { version: '1.0.0' }, ...a, ...b, ...left };
  write('package-lock.json', JSON.stringify({ packages: wanted }));
  // Without this file, reading the list fails, which counts as not installed.
  if (installed) write('node_modules/.package-lock.json', JSON.stringify({ packages: installed }));
  // The project comes first in PATH, so its npm is found before the real one.
  const env = { ...process.env, PATH: `${project}${delimiter}${process.env.PATH}` };
  const output = execFileSync(process.execPath, [join(project, 'tools/install.mjs')], { env, encoding: 'utf8' });
  expect(output.includes('npm ci')).toBe(expected);
});

test.each([
  ['ends when npm has ended the shell between them', 'start', 30_000, 'ended'],
  ['outlives its shell if npm has not started it', undefined, 2000, 'runs'],
])('a server %s', async (_title, npm_lifecycle_event, patience, expected) => {
  // The interval keeps the server alive, because the timer in endWithNpm is unreferenced and
  // wouldn't.
  write(
    'server.mjs',
    `import { endWithNpm } from './tools/prepare.mjs';
    endWithNpm();
    setInterval(() => undefined, 1000);
    console.log(process.pid);`,
  );
  // Node leaves out variables that are undefined, so the second case also hides the value
  // inherited from an npm that runs these tests.
  const env = { ...process.env, npm_lifecycle_event };
  // With "; true" after it, the server isn't the last command, so the shell stays as its parent
  // instead of being replaced by it.
  const shell = spawn('sh', ['-c', `"${process.execPath}" server.mjs; true`], { cwd: project, env, stdio: ['ignore', 'pipe', 'inherit'] });
  const [id] = (await once(shell.stdout, 'data')) as [Buffer];
  // Shell and server hold the same pipe, so it closes only when both have ended. If patience runs
  // out first, the promise rejects and the outcome is "runs".
  const end = once(shell.stdout, 'close', { signal: AbortSignal.timeout(patience) });
  shell.kill();
  const outcome = await end.then(
    () => 'ended',
    () => 'runs',
  );
  // The shell is gone by now, so a server that still runs must be ended by the id it printed.
  if (outcome === 'runs') process.kill(Number(id));
  expect(outcome).toBe(expected);
});
