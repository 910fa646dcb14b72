/*
 * Opens the text dialog on one overlay item and writes the outcome into the edit.
 */
import { AddTextModal, type StyledText } from '@/media/editor/overlays/AddTextModal';
import { INK_COLORS, type OverlayItem, contrastOn } from '@/media/editor/overlays/OverlayItem';
import { decorativeFonts } from '@/ui/theme/decorativeFonts';

import type { MediaEditor } from './useMediaEditor';

interface Props {
  item: OverlayItem;
  editor: MediaEditor;
  onClose: () => void;
}

/** Writes or rewrites a text item. An emptied text is taken off the picture. */
export function OverlayTextEditor({ item, editor, onClose }: Props) {
  // Stand in for the members that a new item does not have yet.
  const { text, font = decorativeFonts.Fredoka, color = INK_COLORS[0], background = false } = item;

  function finish({ bg, ...written }: StyledText) {
    // Spreading `item` first keeps its id and place, so a rewritten text replaces the old one
    // where it stood. Removing an item that was never added changes no items.
    if (written.text) editor.putItem({ ...item, ...written, background: bg });
    else editor.removeItem(item.id);
    onClose();
  }

  return (
    <AddTextModal
      initial={{ text, font, color, bg: background }}
      boxed={(box) => ({ backgroundColor: box, color: contrastOn(box) })}
      onDone={finish}
      onClose={onClose}
    />
  );
}
