import { isEqual } from 'es-toolkit';

import { Fennik } from '@/core/api/Fennik';
import { isMadeSince } from '@/core/http/answerOrFind';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { readList, readRecord, readText, unwrapData } from '@/lib/read';

import type { PostCreateBody } from './postCreateBody';

const namesOf = (files: unknown) =>
  readList(files, (file) => readText(readRecord(file).url)?.split('/').at(-1) ?? '');

/** The post that came of what was sent at that time, when no answer tells. One for later is in no list of posts. */
export async function findPosted({ content, files, scheduledTime }: PostCreateBody, sentAt: number) {
  const userId = getCurrentUser()?.id;
  if (!userId || scheduledTime) return undefined;
  const { posts } = readRecord(unwrapData(await Fennik.getPostMedia({ userId, page: 1 })));
  const data = readList(posts, readRecord).find(
    (post) =>
      (readText(post.content) ?? '') === content &&
      isEqual(namesOf(post.files), namesOf(files)) &&
      isMadeSince(sentAt, readText(post.createdAt)),
  );
  return data && { data };
}
