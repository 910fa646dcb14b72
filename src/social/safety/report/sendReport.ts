import { Fennik } from '@/core/api/Fennik';
import type { Id } from '@/lib/sameId';

import type { ReportCategory } from './reportCategories';

/** A caller gives one of the three. */
export interface ReportedContent {
  postId?: Id;
  storyId?: Id;
  commentId?: Id;
}

/** Answers whether there was anything to report. */
export async function sendReport(
  { postId, storyId, commentId }: ReportedContent,
  { id, en }: ReportCategory,
) {
  const body = { category: id, reason: en };
  if (postId) await Fennik.reportPost(String(postId), body);
  if (storyId) await Fennik.reportStory(String(storyId), body);
  if (commentId) await Fennik.reportComment(String(commentId), body);
  return Boolean(postId || storyId || commentId);
}
