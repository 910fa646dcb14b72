/*
 * Checks that a retried publish is really sent when another import has appeared in between.
 */
import { MINUTE_MS } from '@/lib/durations';
import { SocialImport } from '@/social/import/SocialImport';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { publishImport } from './newImports';

const sandbox = setUpSandbox();

test('what another phone has imported minutes later is not taken for an import that never arrived', async () => {
  await signInAs(sandbox, 'amara');
  const prepare = async (number: number) => ({
    ...(await SocialImport.preview(`https://instagram.example/@amara.bakes/${number}`)),
    // Some posts don't tell it.
    originalAt: undefined,
  });
  // With no originalAt in the preview, isIt can compare only the platform, and these two share it.
  const [own, other] = [await prepare(1), await prepare(2)];
  await sandbox.drop('POST social-import/publish');
  await expect(publishImport(own, 'Mine')).rejects.toThrow();

  await sandbox.passTime(10 * MINUTE_MS);
  await SocialImport.publish(other.importId, 'Other');
  await publishImport(own, 'Mine');
  // The dropped call, the other import and the retry make three; two would mean that the other
  // post was taken for the lost one.
  expect(await sandbox.requests('POST social-import/publish')).toHaveLength(3);
});
