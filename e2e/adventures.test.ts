/*
 * Follows one requirement from an offline tick on the scout's device, through the leader's
 * approval on another, to the rank that counts the adventure. The two devices share nothing but
 * the service, so each step has to reach it before the other side can see it.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { eventually, installed, journey, openYouthAsLeader, press, signInFirstTime } from './harness';

/**
 * Used to wait for the delayed save and, at the very end, to count the saves.
 */
const SAVE = /\/youth\/adventures\/\d+\/requirements$/;

const openAdventure = async (page: Page, name: RegExp): Promise<void> => {
  await page
    .getByRole('tab', { name: /advancements/i })
    .last()
    .click();
  await page.getByTestId('see-all-adventures-button').last().click();
  await press(page, name);
};

journey(
  'keeps an adventure started offline after a reload, and counts its approval for the rank that requires it',
  async ({ calls, context, origin, otherDevice, page }) => {
    await signInFirstTime(page, origin, 'juniper');
    await openAdventure(page, /Code Breakers/);
    await page
      .getByRole('button', { name: /^1.*Not started/ })
      .last()
      .waitFor();
    // The reload while offline needs an app that the browser has already kept, so this comes
    // before the network is cut.
    await installed(page);
    await context.setOffline(true);
    await page.getByRole('button', { name: /^1/ }).last().click();
    await press(page, 'Submit');
    await page.getByText('Changes will be saved once you go online again.').waitFor();
    await page.reload();
    await openAdventure(page, /Code Breakers/);
    await page
      .getByRole('button', { name: /^1.*Completed/ })
      .last()
      .waitFor();
    await context.setOffline(false);
    // Nobody submits again: the waiting change has to be sent by the app itself once the network
    // is back.
    await eventually(
      () => calls('POST', SAVE),
      (list) => list.length === 1,
    );
    await page.getByText('Sync Completed!').waitFor();
    await page.getByText('CLOSE', { exact: true }).click();

    const leader = await otherDevice();
    await signInFirstTime(leader, origin, 'robin');
    await openYouthAsLeader(leader, 'ORG-12', 201);
    await leader
      .getByRole('tab', { name: /advancements/i })
      .last()
      .click();
    await leader.getByTestId('adventures-viewAll-testId').click();
    await press(leader, /Code Breakers/);
    await press(leader, /update status/i);
    await leader
      .getByText(/^approved$/i)
      .last()
      .click();
    await press(leader, 'Save');
    await leader.getByText(/Code Breakers approved/i).waitFor();
    await press(page, 'Refresh');
    await press(page, 'Take Later');

    await page.getByTestId('Profile-tab').click();
    await page.getByTestId('see-all-ranks-button').last().click();
    // The lookahead passes over names that go on with a possessive, such as "Heron's …", and
    // leaves the rank itself.
    await press(page, /^Heron(?!.s )/);
    await press(page, /^2.*Completed/);
    await page
      .getByRole('button', { name: /Code Breakers \d/ })
      .last()
      .waitFor();
    // Still one save: neither the reload nor the refresh sent the work again.
    assert.equal((await calls('POST', SAVE)).length, 1);
  },
);
