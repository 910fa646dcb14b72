/**
 * Matches the exact, case-sensitive push type; a missing type is looked up as empty text and gives
 * false.
 */
const SOCIAL_TYPES = new Set([
  'POST_LIKE',
  'POST_COMMENT',
  'POST_SHARE',
  'POST_TAG',
  'FOLLOW_USER',
  'POST_CREATED',
  'STORY_TAG',
  'MESSAGE',
  'COMMENT_LIKE',
  'COMMENT_TAG',
  'COMMENT_MENTION',
  'COMMENT_REPLY',
  'STORY_LIKE',
  'STORY_COMMENT',
]);

export function isFeninkNotification(type: string | undefined): boolean {
  return SOCIAL_TYPES.has(type ?? '');
}
