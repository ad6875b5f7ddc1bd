/*
 * Checks that compiled asynchronous functions keep the context in which they began through awaits,
 * promise callbacks, timers and loops. Each source is compiled with the project's Babel
 * configuration for web and for Android, then run alone and twice at once. Its steps record the
 * context that they find, while probes started by the steps look for contexts left behind. Steps
 * may come long after the call, so the records are read only after settling.
 */
import { join } from 'node:path';
import { transformSync } from '@babel/core';
import * as asyncContext from 'app/config/async-context';

const root = join(__dirname, '../..');

/** Compiles as the builds do, except for the steps that they leave to the phone's engine. */
const compile = (source: string, platform: string): string => {
  // Babel hands the caller to the configuration, which can choose transforms by it: web names no
  // engine, android gets hermes.
  const caller = { name: 'metro', bundler: 'metro', platform, engine: platform === 'web' ? undefined : 'hermes', projectRoot: root };
  const file = { filename: join(root, 'app/state/shape.ts'), cwd: root, configFile: join(root, 'babel.config.js'), envName: 'production' };
  return transformSync(source, { ...file, babelrc: false, caller })?.code ?? '';
};

type Step = (name: string) => void;

const load = (source: string, platform: string): ((step: Step) => unknown) => {
  const exports: { run?: (step: Step) => unknown } = {};
  // The compiled code must share this module instance; with a second copy, currentContext here
  // wouldn't see the contexts that it opens.
  const requireModule = (name: string) => (name === 'app/config/async-context' ? asyncContext : jest.requireActual(name));
  const fail = () => Promise.reject(new Error('refused'));
  const wait = <Value>(value: Value) => Promise.resolve(value);
  // The sources use fail and wait without importing them, so both arrive as parameters.
  new Function('exports', 'require', 'fail', 'wait', compile(`export const run = ${source};`, platform))(
    exports,
    requireModule,
    fail,
    wait,
  );
  return exports.run!;
};

/**
 * Leaves time for pending promises and for the 1 ms timer in the timer case.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

let leaks: number;

/** Runs outside of any context, between the steps of other functions, so it must never find a context. */
const lookAround = async () => {
  for (let turn = 0; turn < 20; turn += 1) {
    // The first part still runs inside the caller's step, where a context is expected, so the
    // check comes after an await.
    await undefined;
    if (asyncContext.currentContext()) leaks += 1;
  }
};

/** Runs the function; returns the names of its steps and the contexts that they ran in. */
const start = (run: (step: Step) => unknown) => {
  // The caller gets this object at once, and later steps go on filling it.
  const seen = { steps: '', contexts: new Set<unknown>() };
  void run((name) => {
    seen.steps += name;
    seen.contexts.add(asyncContext.currentContext());
    void lookAround();
  });
  return seen;
};

describe.each(['web', 'android'])('in the build for %s', (platform) => {
  test.each([
    ['several awaits', `async (step) => { step('a'); await wait(); step('b'); step(await (await wait('c'))); }`, 'abc'],
    ['an await within an await', `async (step) => { await await wait(wait()); step('a'); step(await wait(await wait('b'))); }`, 'ab'],
    [
      'a rejected promise',
      `async (step) => { try { await fail(); } catch { step('a'); await wait(); } finally { step('b'); } await wait(); step('c'); }`,
      'abc',
    ],
    ['then', `async (step) => { await wait().then(async () => { await wait(); step('a'); }); step('b'); await wait(); step('c'); }`, 'abc'],
    ['catch, outside of an asynchronous function', `(step) => fail().catch(async () => { step('a'); await wait(); step('b'); })`, 'ab'],
    ['a timer', `async (step) => { setTimeout(async () => { await wait(); step('b'); }, 1); await wait(); step('a'); }`, 'ab'],
    ['then within then', `async (step) => { await wait().then(wait().then(async () => step(await wait('a')))); step('b'); }`, 'ab'],
    [
      'a loop with a closure',
      `async (step) => { const names = []; for (const name of 'abc') { await wait(); names.push(() => step(name)); } names.forEach((tell) => tell()); }`,
      'abc',
    ],
    [
      'a loop with continue, break and return',
      `async (step) => {
        for (let turn = 0; ; turn += 1) {
          const tell = () => step(String(turn));
          if (turn === 1) continue;
          await wait();
          tell();
          if (turn === 2) break;
        }
        step('a');
        for (const name of 'bcd') { try { await wait(); [1].forEach(() => step(name)); if (name === 'c') return; } finally { step('-'); } }
      }`,
      '02ab-c-',
    ],
    [
      'loops without an await inside',
      `async (step) => { await wait(); for (const one of 'ab') for (const other of 'cd') [1].forEach(() => step(one + other)); step('e'); }`,
      'acadbcbde',
    ],
    ['any number of parameters', `async (step, ...others) => { await wait(others); step('a'); }`, 'a'],
  ])('%s: runs every step in the context of its function, and leaves no context behind', async (_name, source, steps) => {
    const run = load(source, platform);
    leaks = 0;
    const alone = start(run);
    await settle();
    // Both start without a pause between them, so their waits overlap and a mixed-up context would
    // show.
    const [one, other] = [start(run), start(run)];
    await settle();
    for (const seen of [alone, one, other]) {
      // In the loop with continue, turn 1 is skipped and turn 2 breaks, which gives "02a"; then
      // "b-" and "c-" follow, as finally runs even on return.
      expect(seen.steps).toBe(steps);
      // Exactly one context, and neither null nor undefined, which anything() rejects.
      expect([...seen.contexts]).toEqual([expect.anything()]);
    }
    // Three runs need three contexts; if two runs shared one, the size would be 2.
    expect(new Set([alone, one, other].flatMap((seen) => [...seen.contexts])).size).toBe(3);
    expect(leaks).toBe(0);
  });

  test.each([
    ['async function* () { yield 1; }', 'An async generator loses the async context'],
    ['async (pages) => { for await (const page of pages) show(page); }', '"for await" loses the async context'],
  ])('refuses to compile %s, and says why', (source, sentence) => {
    expect(() => compile(`export const run = ${source};`, platform)).toThrow(sentence);
  });
});
