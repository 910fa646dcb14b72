/*
 * Asks the member to confirm the audience, naming it with its hint, just before a post is shared.
 */
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { confirmAlert } from '@/platform/confirmAlert';
import { AUDIENCES } from '@/social/compose/access/Publicmodel';
import { composeStrings } from '@/social/compose/composeStrings';
import type { PostType } from '@/social/compose/form/PostFields';

export function confirmAudience(postType: PostType): Promise<boolean> {
  const { cancel, share } = getStrings();
  const strings = getPack(composeStrings);
  // Resolves to false when the member declines, and the composer then sends nothing.
  return confirmAlert({
    title: strings.choose_your_public,
    message: `${strings[postType]}: ${strings[AUDIENCES[postType].hint]}`,
    confirmText: share,
    cancelText: cancel,
  });
}
