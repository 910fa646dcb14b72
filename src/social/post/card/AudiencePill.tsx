/*
 * Turns a post's audience type into a small tag with an icon and a label, and into nothing where
 * the type is missing or public.
 */
import { capitalizeFirstLetter } from '@/core/format/names';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { postStrings } from '@/social/post/postStrings';
import type { IconName } from '@/ui/icons/Icon';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet } from '@/ui/primitives';

/**
 * Other types get the globe.
 */
const ICONS: Partial<Record<string, IconName>> = { private: 'lock', friend: 'users' };

/** Reminds the author who sees a post that is not public. */
export function AudiencePill({ postType }: { postType: string | undefined }) {
  const strings = usePack(postStrings);
  if (!postType || postType === 'public') return null;
  // A type that the strings lack shows its own name, capitalised.
  const label = lookUp(strings, postType) ?? capitalizeFirstLetter(postType);
  return <Tag icon={ICONS[postType] ?? 'globe'} label={label} style={styles.pill} />;
}

const styles = StyleSheet.create({
  pill: { alignSelf: 'center', paddingHorizontal: 8, paddingVertical: 1 },
});
