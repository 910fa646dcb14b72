import { pickBy } from 'es-toolkit';

import type { ContentSettings } from '@/social/compose/contentSettingsApi';

/**
 * What a save sends, or nothing when there is nothing to save. Without the stored settings the screen shows
 * guesses, so only what the member has set may go out.
 */
export function contentPatch(
  stored: ContentSettings | undefined,
  edits: Partial<ContentSettings>,
): Partial<ContentSettings> | undefined {
  const changes = pickBy(edits, (value, field) => value !== stored?.[field]);
  return Object.keys(changes).length > 0 ? changes : undefined;
}
