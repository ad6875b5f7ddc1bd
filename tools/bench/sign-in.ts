import type { BrowserContext } from 'playwright-core';

/** Leaves a session and its data in the browser's storage, as after a first use. */
export const signIn = async (context: BrowserContext, origin: string, login: string): Promise<void> => {
  const page = await context.newPage();
  await page.goto(origin);
  await page.getByTestId('username').last().fill(login);
  await page.getByTestId('password').last().fill(`${login}-trail`);
  await page.getByRole('button', { name: 'log in', exact: true }).last().click();
  await page.getByText('Maybe Later').click();
  // The first-time questions come once; the next start leads to the main screen.
  await page.getByText('Get Started').waitFor();
  await page.close();
};
