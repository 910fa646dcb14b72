/*
 * Offers the actions on a story in a bottom sheet and performs none of them itself. A row hands
 * its callback to closeThen, so the sheet goes away first, onGone is told, and the action follows.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { postStrings } from '@/social/post/postStrings';
import { highlightStrings } from '@/social/stories/highlights/highlightStrings';
import { storyStrings } from '@/social/stories/storyStrings';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import { useMountedSheet } from '@/ui/overlays/useMountedSheet';

interface Props {
  /** It has left the screen. The chosen action runs right after. */
  onGone: () => void;
  /**
   * Left out when the story cannot be added to a highlight; the sheet then has no highlight row.
   */
  onAddToHighlights?: () => void;
  /**
   * The loose return type also accepts an async function.
   */
  onShareStory: () => unknown;
  onShareAsPost: () => void;
  onPressDeleteStory: () => void;
}

/** The actions on one of the member's own stories. */
export function Yourstorymodel({
  onGone,
  onAddToHighlights,
  onShareStory,
  onShareAsPost,
  onPressDeleteStory,
}: Props) {
  const common = useStrings();
  const strings = usePack(storyStrings);
  const { hlAdd } = usePack(highlightStrings);
  const { Deletestory } = usePack(postStrings);
  // Rows must not call their action directly. The parent clears its task in onGone, so an action
  // that set a new task earlier would have it wiped.
  const { props, closeThen } = useMountedSheet(onGone);

  return (
    <BrandActionSheet
      {...props}
      eyebrow={common.story}
      highlight={
        onAddToHighlights && { icon: 'star', label: hlAdd, onPress: () => closeThen(onAddToHighlights) }
      }
      danger={
        <BrandSheetRow
          icon="trash-2"
          label={Deletestory}
          danger
          last
          onPress={() => closeThen(onPressDeleteStory)}
        />
      }
      cancelLabel={common.cancel}
    >
      <BrandSheetRow icon="send" label={strings.sharestory} onPress={() => closeThen(onShareStory)} />
      <BrandSheetRow icon="grid" label={strings.Shareasapost} last onPress={() => closeThen(onShareAsPost)} />
    </BrandActionSheet>
  );
}
