import type { BrowserContext } from 'playwright-core';

/** Signs in, so that the browser stores a session and its data, as after a first use. */
export const signIn = async (context: BrowserContext, origin: string, login: string): Promise<void> => {
  const page = await context.newPage();
  await page.goto(origin);
  await page.getByTestId('username').last().fill(login);
  await page.getByTestId('password').last().fill(`${login}-trail`);
  await page.getByRole('button', { name: 'log in', exact: true }).last().click();
  await page.getByText('Maybe Later').click();
  // The first-time questions appear only once, so the next start opens the main screen.
  await page.getByText('Get Started').waitFor();
  await page.close();
};
