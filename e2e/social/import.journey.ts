/*
 * Proves that an outside account belongs to the member, imports one of its posts and then tries
 * the same post again. The first proof is refused, which moves the member on to a proof by post
 * link; the import then runs from link to preview to publishing.
 */
import { button } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

/**
 * The handle in it is the username entered below. One link serves for the proof, the import and
 * the refused repeat.
 */
const POST_LINK = 'https://tiktok.example/@ava.films/1';

test('a member proves an outside account and imports a post of it, once', async ({ app, page, sandbox }) => {
  const linkField = page.getByRole('textbox', { name: 'Paste the link of your post' });
  await sandbox.run('social-import/bio', { username: 'ava.films' });
  await app.start();
  await app.open('SocialAccounts');

  // Verification still goes through with the doubled @ and the trailing blank.
  await page.getByLabel('Username').last().fill('@@ava.films ');
  await button(page, 'Get code').last().click();
  await button(page, 'Verify').click();
  await expect(page.getByText("We can't read your TikTok bio.")).toBeVisible();
  await expect(linkField).toBeFocused();
  await linkField.fill(POST_LINK);
  await button(page, 'Verify').click();

  await button(page, 'Import a post').click();
  await linkField.fill(POST_LINK);
  await button(page, 'Preview').click();
  await page.getByLabel('Caption').fill('Still my favourite evening.');
  await button(page, 'Publish').click();
  await expect(page.getByText('Imported! Your post is live.')).toBeVisible();
  await expect(page.getByText('Still my favourite evening.')).toBeVisible();
  await expect(
    page.getByRole('link', { name: 'Imported from TikTok · originally posted on 5 Mar 2024' }),
  ).toBeVisible();

  // The link arrives as a route parameter, so Preview is pressed without filling in anything.
  await app.open('SocialImport', { url: POST_LINK });
  await button(page, 'Preview').click();
  await expect(page.getByText('You have already imported this post.')).toBeVisible();
  await expect(linkField).toHaveValue(POST_LINK);
});
