import { existsSync } from 'node:fs';
import path from 'node:path';

import { seedPeople } from './seed/members';
import { startServer } from './server';

/** Explains to the developer why the server didn't start. */
const explain = (error: unknown, port: string): string => {
  const { code, message } = error as NodeJS.ErrnoException;
  if (code === 'EADDRINUSE') return `Port ${port} is in use. Stop the program that uses it, or choose another port with PORT.`;
  if (code === 'EACCES') return `Port ${port} needs special rights. Choose one above 1023 with PORT.`;
  return message;
};

/** Usage: main.ts [folder of the web build]. Reads PORT and CONTROL=1 from the environment. */
const run = async (port: string, staticFolder?: string): Promise<void> => {
  if (!/^\d{0,5}$/.test(port) || Number(port) > 65535) throw new Error(`PORT has to be a number up to 65535, not "${port}".`);
  if (staticFolder && !existsSync(path.join(staticFolder, 'index.html'))) {
    throw new Error(`There is no web build in "${staticFolder}". "npm start" makes one.`);
  }
  const control = process.env.CONTROL === '1';
  const { origin } = await startServer({
    port: Number(port),
    control,
    staticFolder,
    // Developers use several windows at once. Tests check that a new sign-in ends the previous session.
    sessionsPerMember: control ? 1 : 10,
  });
  const ready = staticFolder
    ? `Trevana is ready. Open this address in a browser:\n\n  ${origin}`
    : `The local services are ready at ${origin}. The address of the application follows below.`;
  const rows = [{ login: 'User name', password: 'Password', about: 'Who it is' }, ...seedPeople];
  console.log(`
${ready}

Sign in as one of these made-up people, for example as robin, who leads scouts and has two of her own:

${rows.map(({ login, password, about }) => `  ${login.padEnd(11)}${password.padEnd(16)}${about}`).join('\n')}

What you change lasts until you stop with Ctrl+C.`);
};

const port = (process.env.PORT ?? '').trim();
run(port, process.argv[2]).catch((error: unknown) => {
  console.error(explain(error, port));
  process.exitCode = 1;
});
