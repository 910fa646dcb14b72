import { useStrings } from '@/i18n/useStrings';
import type { Post } from '@/social/post/Post';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';

interface Props {
  visible: boolean;
  post: Post | null;
  onClose: () => void;
  onShareExternal: () => void;
  /** Told how many chats the post reached. */
  onForwarded?: (postId: string, count: number) => void;
}

/** @provisional Passes a post on. For now only through the system's share sheet. */
export function PostShareSheet({ visible, onClose, onShareExternal }: Props) {
  const strings = useStrings();

  function shareOutside() {
    onClose();
    onShareExternal();
  }

  return (
    <BrandActionSheet visible={visible} onClose={onClose} cancelLabel={strings.cancel}>
      <BrandSheetRow icon="share-2" label={strings.share} onPress={shareOutside} last />
    </BrandActionSheet>
  );
}
