import { seedPeople } from './seed/members';
import { startServer } from './server';

/** Usage: main.ts [folder of the web build]; PORT and CONTROL=1 come from the environment. */
const run = async (): Promise<void> => {
  const control = process.env.CONTROL === '1';
  const { origin } = await startServer({
    port: Number(process.env.PORT) || 0,
    control,
    staticFolder: process.argv[2],
    // People open the application in several windows; tests want to see a replaced session refused.
    sessionsPerMember: control ? 1 : 10,
  });
  console.log(`\nTrevana runs at ${origin}\n\nSign in as`);
  for (const { login, password, about } of seedPeople) {
    console.log(`  ${login.padEnd(9)} ${password.padEnd(15)} ${about}`);
  }
  console.log('\nStop with Ctrl+C.');
};

run().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error);
  process.exitCode = 1;
});
