/*
 * Keeps the attachment list of a form and the ways to change it: picking from the library, picking
 * documents and deleting by position. Both kinds of pick run through one useSubmit, whose busy
 * state is shown on the attach button and which the ticket send waits for. addFiles applies the
 * limits.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { What } from '@/lib/underWay';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { showAlert } from '@/platform/alert';
import { type PickedFile, pickers } from '@/platform/pickers';
import { toast } from '@/ui/toast';

import { addFiles, SUPPORT_MAX_FILES, type SupportAttachment } from './attachments';
import { ticketStrings } from './ticketStrings';

const PHOTO_QUALITY = 0.9;
const DOCUMENT_TYPES = ['image/*', 'video/*', 'application/pdf'];

/** `what` is that of the form that sends them. */
export function useAttachments(what: What) {
  const strings = usePack(ticketStrings);
  const { cancel } = useStrings();
  // The list is kept under the form's `what`, beside its typed fields, so the files are there
  // again when the screen is reopened after a failed send.
  const [files, setFiles] = useTyped<SupportAttachment[]>(what, [], 'files');
  const room = SUPPORT_MAX_FILES - files.length;

  const picking = useSubmit(
    async (pick: () => Promise<PickedFile[] | null>) => {
      // A pick may give null, which is treated as no files.
      const picked = (await pick()) ?? [];
      // This call is just for counting the files that are too big, so an empty list will do. The
      // real merge follows in setFiles, on the list as it stands by then, since it may have
      // changed while the picker was open.
      const { tooBigCount } = addFiles([], picked);
      for (let told = 0; told < tooBigCount; told++) toast.show(strings.supportFileTooBig);
      setFiles((now) => addFiles(now, picked).attachments);
    },
    () => toast.show(strings.supportPickFailed),
  );
  const pickMedia = () =>
    picking.submit(() => pickers.pickFromLibrary({ kind: 'mixed', limit: room, quality: PHOTO_QUALITY }));
  // The document picker is given no limit, unlike the library; the cut in addFiles keeps the list
  // to five.
  const pickDocument = () =>
    picking.submit(() => pickers.pickDocuments({ mimeTypes: DOCUMENT_TYPES, multiple: true }));

  // With five files there is no room left, and a toast takes the place of the chooser.
  function onChooseFile() {
    if (room === 0) {
      toast.show(strings.supportMaxFiles);
      return;
    }
    showAlert({
      title: strings.supportAttach,
      buttons: [
        { text: strings.supportAttachMedia, onPress: pickMedia },
        { text: strings.supportAttachFile, onPress: pickDocument },
        { text: cancel, style: 'cancel' },
      ],
    });
  }

  // Compares positions rather than uris, so deleting one of two equal files leaves the other.
  const onDelete = (place: number) => setFiles(files.filter((_file, index) => index !== place));

  return { files, picking, onChooseFile, onDelete };
}
