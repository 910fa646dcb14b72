/*
 * Drives the wallet's life on the phone: creation, key export, backup check and the move from a
 * key-only wallet to one with a phrase. The words are read off the screen and reused, both to
 * answer the quizzes and to derive the address that the screen and the server should hold. Errors
 * are queued in the sandbox before the step that meets them, and the recorded requests then show
 * what was really sent.
 */
import type { Page } from '@playwright/test';
import { mnemonicToAccount, privateKeyToAddress } from 'viem/accounts';

import { tap } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';
import { KEY, PHRASE, seedWallet } from './seedWallet.ts';

/**
 * Turns a label into an index for the word list: "Word #3" gives 2. A missing label gives NaN,
 * which finds no word.
 */
const positionIn = (label: string | null) => Number(label?.replace('Word #', '')) - 1;

/**
 * The count is awaited first because allTextContents reads at once and would return a half-drawn
 * list. Each cell starts with its number, so "1legal" becomes "legal".
 */
async function shownWords(page: Page) {
  await expect(page.getByRole('listitem')).toHaveCount(12);
  return (await page.getByRole('listitem').allTextContents()).map((cell) => cell.replace(/^\d+/, ''));
}

test('a member sets up a wallet through a server error and a failed quiz', async ({ app, page, sandbox }) => {
  // Ticks the switch, moves on and answers the three questions by their labels. For a wrong answer
  // it takes the first button that does not carry the right word.
  async function answerQuiz(words: string[], { rightly }: { rightly: boolean }) {
    await page.getByRole('switch').click();
    await tap(page, 'NEXT · VERIFY');
    await expect(page.getByRole('group')).toHaveCount(3);
    for (const question of await page.getByRole('group').all()) {
      // The anchors keep a word from matching a longer one that contains it.
      const word = new RegExp(`^${words[positionIn(await question.getAttribute('aria-label'))]}$`);
      await question
        .getByRole('button')
        .filter(rightly ? { hasText: word } : { hasNotText: word })
        .first()
        .click();
    }
    await tap(page, 'Confirm');
  }

  await sandbox.setSwitches({ isOfflineWalletEnabled: false });
  // Three failures and the success that follows make up the four requests counted at the end.
  await sandbox.fail('PUT user/me/smart-account', { status: 503, times: 3 });
  await app.start();
  await app.open('WalletOnboardingWelcome');
  await tap(page, 'Create your wallet');
  await expect(page.getByText('Corvanta server error. Please try again in a moment.')).toBeVisible();
  await tap(page, 'Retry');
  await expect(page.getByText('🎁 10 welcome vCVQ sent to your wallet')).toBeVisible();

  const words = await shownWords(page);
  // Both ways back from a failed quiz must show the same words, or what the member wrote down
  // would no longer fit the wallet.
  for (const back of ['Back', 'Back to review the words']) {
    await answerQuiz(words, { rightly: false });
    await expect(page.getByText("One or more words don't match.")).toBeVisible();
    await tap(page, back);
    expect(await shownWords(page)).toEqual(words);
  }
  await answerQuiz(words, { rightly: true });

  await expect(page.getByText('Make your first purchase')).toBeVisible();
  await tap(page, 'Continue');
  const { address } = mnemonicToAccount(words.join(' '));
  await expect(page.getByText(address)).toBeVisible();
  await expect(page.getByText('Your vCVQ balance is on the way.')).toBeVisible();
  // Equal bodies prove that a retry reports the same wallet and does not create a new one.
  expect((await sandbox.requests('user/me/smart-account')).map(({ body }) => body)).toEqual(
    Array(4).fill({ smartAccountAddress: address }),
  );

  // Address, requests and calls are searched together for the first three words in a row, whatever
  // punctuation or blanks stand between them.
  const leftThePhone = JSON.stringify([page.url(), await sandbox.requests(), await sandbox.calls()]);
  expect(leftThePhone).not.toMatch(new RegExp(words.slice(0, 3).join('\\W+')));
});

test('an exported key leaves the clipboard and the screen by itself', async ({ app, page }) => {
  const clipboardText = () => page.evaluate(() => navigator.clipboard.readText());
  // The fake clock has to be in place before the app starts, so that the app's timers run on it.
  await page.clock.install();
  await app.start();
  await seedWallet(page);
  await app.open('WalletExportKey');

  await page.getByRole('switch').click();
  await tap(page, 'Show key for 60 seconds');
  // A cancelled unlock must leave the key hidden and the button usable, so the second tap starts
  // over.
  await tap(page, 'Cancel');
  await tap(page, 'OK');
  await tap(page, 'Show key for 60 seconds');
  await tap(page, 'Touch sensor');
  await tap(page, 'Copy (clears in 10 s)');
  await expect(page.getByText('Key copied.')).toBeVisible();
  expect(await clipboardText()).toBe(KEY);

  // The clipboard is emptied after 10 seconds while the key still shows; 50 more complete the 60
  // of the button.
  await page.clock.fastForward(10_000);
  await expect.poll(clipboardText).toBe('');
  await expect(page.getByText(KEY)).toBeVisible();
  await page.clock.fastForward(50_000);
  await expect(page.getByText(KEY)).toBeHidden();
});

test('a typed backup confirmation survives a wrong answer and a server error', async ({
  app,
  page,
  sandbox,
}) => {
  const fields = page.getByRole('textbox', { name: 'Word #' });
  // The two positions asked for are read from the labels, so the test holds whichever words are
  // picked.
  async function type(wordAt: (position: number) => string) {
    await expect(fields).toHaveCount(2);
    for (const field of await fields.all())
      await field.fill(wordAt(positionIn(await field.getAttribute('aria-label'))));
    await tap(page, 'Confirm backup');
  }

  await sandbox.fail('user/me/backup-completed');
  await app.start();
  await seedWallet(page, PHRASE);
  await app.open('WalletConfirmBackup');
  await tap(page, 'Touch sensor');
  const words = await shownWords(page);
  await tap(page, 'Written down, verify now');

  // A wrong word empties the fields. It reaches no server, as the two requests counted below come
  // from the right answer alone.
  await type(() => 'zoo');
  await expect(fields.first()).toHaveValue('');
  // Blanks around a word and capitals must not count as mistakes.
  await type((position) => ` ${words[position]?.toUpperCase()} `);
  await expect(page.getByText('Please try again.')).toBeVisible();
  // Nothing is typed again here, so the words have to outlive the server error.
  await tap(page, 'Confirm backup');
  await expect(page.getByText('Backup confirmed. Keep your written copy safe.')).toBeVisible();
  expect((await sandbox.requests('user/me/backup-completed')).map(({ body }) => body)).toEqual([{}, {}]);
});

test('a key-only wallet migrates although the notice fails once', async ({ app, page, sandbox }) => {
  async function confirmTransfer() {
    await page.getByRole('switch').click();
    await tap(page, 'Confirm and transfer');
    for (const prompt of ['Confirm to unlock your new wallet', 'Confirm to migrate your wallet']) {
      await expect(page.getByText(prompt)).toBeVisible();
      await tap(page, 'Touch sensor');
    }
  }

  // The old address needs tokens to move and POL to pay for the transfers.
  await sandbox.run('chain/fund', { address: privateKeyToAddress(KEY), POL: '2', CVQ: '150' });
  await sandbox.fail('user/me/wallet-rotated');
  await app.start();
  await seedWallet(page);
  await app.open('WalletLegacyMigration');
  await tap(page, 'Generate new wallet');
  const words = await shownWords(page);
  await confirmTransfer();

  await tap(page, 'Retry');
  await tap(page, 'Generate new wallet');
  await tap(page, 'Touch sensor');
  // The second run must take up the wallet already generated; new words would leave the first
  // backup useless.
  expect(await shownWords(page)).toEqual(words);
  await confirmTransfer();
  await expect(page.getByText(/^• (vCVQ on-chain|POL): 0x/)).toHaveCount(2);

  const { address } = mnemonicToAccount(words.join(' '));
  expect((await sandbox.signIn()).user.smartAccountAddress).toBe(address);
  // The full 150 has to arrive at the address derived from the words on the screen, so the backup
  // really opens the wallet that holds them.
  await expect.poll(() => sandbox.read(`chain/balances/${address}`)).toMatchObject({ CVQ: '150' });
  await tap(page, 'I saved my backup');
  await app.expectRoute('CorvantaPayHome');
});
