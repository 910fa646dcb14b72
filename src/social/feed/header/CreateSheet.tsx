/*
 * Offers the things a member can create, as four quick ways and a separate row for an AI video. A
 * press does not navigate directly: it hands the navigation to `closeThen`, so that the sheet is
 * closed on the way.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { feedStrings } from '@/social/feed/feedStrings';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import { useAfterHidden } from '@/ui/overlays/useAfterHidden';

/**
 * The labels are keys, not texts, because this list is built once, outside any component, where no
 * strings are at hand. `as const` keeps them literal, so that `strings[label]` is type-checked.
 */
const WAYS = [
  { key: 'post', icon: 'edit-3', label: 'createPost', open: () => navigate(screens.createPostGallery, {}) },
  { key: 'story', icon: 'plus-circle', label: 'createStory', open: () => navigate(screens.createStory) },
  { key: 'reel', icon: 'film', label: 'createReel', open: () => navigate(screens.fennikReelCapture) },
  { key: 'live', icon: 'radio', label: 'createLive', open: () => navigate(screens.goLive) },
] as const;

export function CreateSheet({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const common = useStrings();
  const strings = usePack(feedStrings);
  // Both come from one hook and belong together: `onHidden` has to reach the sheet for `closeThen`
  // to learn that it is gone.
  const { closeThen, onHidden } = useAfterHidden(onClose);
  const quick = WAYS.map(({ key, icon, label, open }) => ({
    key,
    icon,
    label: strings[label],
    onPress: () => closeThen(open),
  }));

  return (
    <BrandActionSheet
      visible={visible}
      onClose={onClose}
      onHidden={onHidden}
      eyebrow={common.create}
      quick={quick}
      cancelLabel={common.cancel}
    >
      <BrandSheetRow
        icon="zap"
        label={strings.createAiVideo}
        sub={strings.createAiVideoSub}
        last
        onPress={() => closeThen(() => navigate(extraScreens.aiVideoStudio))}
      />
    </BrandActionSheet>
  );
}
