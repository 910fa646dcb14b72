/*
 * Offers a paperclip button that opens a sheet with three sources for an attachment and reports
 * the chosen one. It picks no file itself: the parent gets the source through onPick and does the
 * rest. Cancelling the sheet reports nothing.
 */
import { roomStrings } from '@/chat/room/roomStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import { useSheet } from '@/ui/overlays/useSheet';

import type { AttachmentSource } from './pickAttachment';

export function AttachMenu({
  disabled,
  onPick,
}: {
  disabled: boolean;
  onPick: (source: AttachmentSource) => void;
}) {
  const common = useStrings();
  const strings = usePack(roomStrings);
  const sheet = useSheet();
  // The choice goes through closeThen, which ties onPick to the closing of the sheet, so that what
  // the parent opens next does not compete with it.
  const pick = (source: AttachmentSource) => sheet.closeThen(() => onPick(source));

  return (
    <>
      <IconButton
        icon="paperclip"
        label={strings.attach}
        size={20}
        disabled={disabled}
        onPress={sheet.open}
      />
      <BrandActionSheet {...sheet.props} eyebrow={strings.attach} cancelLabel={common.cancel}>
        <BrandSheetRow icon="camera" label={strings.attachCamera} onPress={() => pick('camera')} />
        <BrandSheetRow icon="image" label={strings.attachGallery} onPress={() => pick('gallery')} />
        <BrandSheetRow icon="file-text" label={common.chatDocument} onPress={() => pick('document')} last />
      </BrandActionSheet>
    </>
  );
}
