import { Fennik } from '@/core/api/Fennik';
import { createMaker } from '@/core/sending/createMaker';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { readList, readRecord, unwrapData } from '@/lib/read';
import type { ImportPreview } from '@/social/import/ImportPreview';
import { SocialImport } from '@/social/import/SocialImport';
import { readPost } from '@/social/post/readPost';

interface Import {
  preview: ImportPreview;
  caption: string;
}

const imports = createMaker({
  kind: 'import',
  async list() {
    const answer = await Fennik.getPostMedia({ userId: getCurrentUser()?.id ?? '', page: 1 });
    return readList(readRecord(unwrapData(answer)).posts, readPost);
  },
  create: ({ preview, caption }: Import) => SocialImport.publish(preview.importId, caption),
  // One from before may have been slow to arrive.
  isIt: ({ importSource }, { preview: { platform, originalAt } }) =>
    importSource?.platform === platform &&
    (importSource.originalAt ?? originalAt) === (originalAt ?? importSource.originalAt),
  madeAt: ({ createdAt }) => createdAt,
  textOf: ({ preview, caption }) => [preview.importId, caption],
});

/** Publishes a preview once. After a lost answer the server would only say that it has been imported. */
export const publishImport = (preview: ImportPreview, caption: string) =>
  imports.begin(`import ${preview.importId}`)({ preview, caption });
