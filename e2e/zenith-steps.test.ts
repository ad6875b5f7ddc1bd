import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { eventually, journey, press, signInFirstTime } from './harness';

const openStep = async (page: Page, name: RegExp): Promise<void> => {
  await page.getByRole('tab', { name: /advancements/i }).last().click();
  await press(page, /^Zenith Application/);
  await press(page, name);
};

const pickDate = async (page: Page, label: string, date: string): Promise<void> => {
  await page.getByRole('textbox', { name: label }).last().click();
  await page.getByTestId('dateTimePicker').fill(date);
  await press(page, /^ok$/i);
};

journey('a service project is created once, told when it can not be saved, and changed later', async ({ calls, context, origin, page }) => {
  await signInFirstTime(page, origin, 'avery');
  await openStep(page, /Service Project/);
  const fill = async (label: string, text: string) => {
    const field = page.getByRole('textbox', { name: label, exact: true }).last();
    await field.fill(text);
    await field.blur();
  };
  await fill('Project Name*', 'Benches for the library');
  await page.getByText('- Total Hours is required').waitFor();
  await fill('Total Hours*', '42');
  await fill('Specific group that benefited*', 'Readers');
  await fill('Start Date*', '02/01/2026');
  await fill('Finished Date*', '03/01/2026');
  await fill('Map Link*', 'https://maps.example/library');
  await context.setOffline(true);
  await press(page, 'Save Project');
  await page.getByText(/You are offline. Your project is not saved yet/).waitFor();
  await press(page, /^ok$|close/i);
  await context.setOffline(false);
  await press(page, 'Save Project');
  await page.getByText('Zenith Application updated successfully').waitFor();
  await press(page, /^ok$|close/i);

  await fill('Total Hours*', '50');
  await press(page, 'Save Project');
  await page.getByText('Zenith Application updated successfully').waitFor();
  const hours = await eventually(() => calls('PUT', /registeredParticipants$/), ({ length }) => length === 1);
  assert.match(JSON.stringify(hours[0]?.body), /"activityValue":50/);
  assert.equal((await calls('POST', /activities\/add$/)).length, 1);
});

journey('a position added by hand counts once it is selected', async ({ origin, page }) => {
  await signInFirstTime(page, origin, 'avery');
  await openStep(page, /^.*Leadership/);
  await press(page, 'View Or Add Positions');
  await press(page, 'Add Position Manually');
  await press(page, /^Position Name/);
  await page.getByText('Quartermaster').last().click();
  await pickDate(page, 'Start Date', '2026-01-05');
  await press(page, 'Save');
  await page.getByText('Zenith Application updated successfully').waitFor();
  await press(page, /^ok$|close/i);
  const box = page.getByRole('checkbox', { name: 'Quartermaster' });
  await box.click();
  await press(page, 'Save');
  await page.getByText('Zenith Application updated successfully').waitFor();
  await press(page, /^ok$|close/i);
  await page.getByText('Quartermaster').last().waitFor();
});
