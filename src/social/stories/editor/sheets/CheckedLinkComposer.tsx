/*
 * Puts a server check between the link form and the sticker. The form's values go to `checkLink`,
 * and its answer becomes the sticker's content or an error shown in the form.
 */
import { useEffect, useState } from 'react';

import { createLatest } from '@/lib/createLatest';
import { linkErrorText } from '@/social/stories/editor/errorTexts';
import type { LayerContent } from '@/social/stories/layers/StoryLayer';
import type { ComposerProps } from '@/social/stories/stickers/composers/ComposerProps';
import { LinkComposer, type LinkForm } from '@/social/stories/stickers/composers/LinkComposer';
import { checkLink } from '@/social/stories/stickers/stickerApi';

type LinkKind = 'link' | 'donation';

interface Props extends ComposerProps<Partial<LinkForm>, LayerContent> {
  kind: LinkKind;
}

async function toLinkSticker(kind: LinkKind, { url, label, title }: LinkForm): Promise<LayerContent> {
  // An empty label becomes undefined, so it counts as not given.
  const fields = { ...(await checkLink(url)), label: label || undefined };
  return kind === 'link' ? { kind, ...fields } : { kind, ...fields, title: title || undefined };
}

/** Answers a sticker only once the server has accepted its address. Closing drops a check under way. */
export function CheckedLinkComposer({ onDone, onClose, ...composer }: Props) {
  // The initialiser runs once, so renders share the same object and `close` can cancel what
  // `saveLink` began.
  const [checks] = useState(createLatest);
  const [status, setStatus] = useState<{ busy?: boolean; error?: string }>({});
  useEffect(() => checks.cancel, [checks]);

  async function saveLink(form: LinkForm) {
    const signal = checks.begin();
    setStatus({ busy: true });
    try {
      const sticker = await toLinkSticker(composer.kind, form);
      // The sheet may have closed during the wait, and a late answer must not add a sticker.
      if (signal.aborted) return;
      setStatus({});
      onDone(sticker);
    } catch (error) {
      if (!signal.aborted) setStatus({ error: linkErrorText(error) });
    }
  }

  function close() {
    // After this, a reply still under way changes neither the status nor the story.
    checks.cancel();
    setStatus({});
    onClose();
  }

  return <LinkComposer {...composer} {...status} onClose={close} onDone={(form) => void saveLink(form)} />;
}
