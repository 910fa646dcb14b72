/*
 * Shows a document as a card row and opens its preview on a press. The open state lives here, so
 * the preview is mounted only while it is shown.
 */
import { useState } from 'react';

import type { ContentProps } from '@/chat/bubbles/BubbleHandlers';
import { kindOf } from '@/chat/core/ChatMessage';
import { getFilename } from '@/chat/core/getFilename';
import { useStrings } from '@/i18n/useStrings';
import { FilePreview } from '@/media/viewer/FilePreview';
import { mediaAddressOf } from '@/media/viewer/ViewerItem';
import { CardRow } from '@/ui/rows/CardRow';

export function DocumentRow({ message, fg, sub }: ContentProps) {
  const strings = useStrings();
  const [isOpen, setOpen] = useState(false);
  const { file, localStatus, uploadProgress = 0 } = message;
  // The local copy counts only while `localStatus` is set; after that `file` alone is used.
  const localUri = localStatus && message.localUri;
  const name = getFilename(file) || message.localName || strings.chatDocument;

  // With neither address the row gets no press handler. A progress of 0.456 reads "46%".
  return (
    <>
      <CardRow
        icon="file-text"
        title={name}
        subtitle={localStatus === 'sending' ? `${Math.round(uploadProgress * 100)}%` : kindOf(message)}
        fg={fg}
        sub={sub}
        onPress={mediaAddressOf({ file, localUri }) ? () => setOpen(true) : undefined}
      />
      {isOpen && <FilePreview uri={file} localUri={localUri} name={name} onClose={() => setOpen(false)} />}
    </>
  );
}
