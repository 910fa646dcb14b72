import { useState } from 'react';

import type { What } from '@/lib/underWay';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { pickers } from '@/platform/pickers';
import { type FeedSource, normalizeSiteUrl } from '@/seller/connectors/ShopConnectors';
import { useShopConnectorsStrings } from '@/seller/connectors/shopConnectorsText';

const MB = 1024 * 1024;
const FEED_FILE = /\.(csv|tsv|xml|xlsx)$/i;

/**
 * Where the products come from: an address that is read again and again, or a file that is read once. After
 * `onChange`, what was read of the old one no longer holds.
 */
export function useFeedSource(what: What, mb: number, startsWithFile: boolean, onChange: () => void) {
  const { t } = useShopConnectorsStrings();
  const [isFile, setIsFile] = useState(startsWithFile);
  const [url, setUrl] = useTyped(what, '');
  const [file, setFile] = useState<Extract<FeedSource, { file: unknown }>['file']>();

  const [error, setError] = useState<string>();

  function changed() {
    setError(undefined);
    onChange();
  }

  async function pick() {
    const [picked] = (await pickers.pickDocuments({ maxBytes: mb * MB })) ?? [];
    if (!picked?.uri) return;
    if (!FEED_FILE.test(picked.name)) return setError(t('fileType'));
    if (picked.size !== undefined && picked.size > mb * MB) return setError(t('fileTooBig', { mb }));
    setFile({ uri: picked.uri, name: picked.name, type: picked.mimeType });
    changed();
  }

  const { submit: chooseFile, busy: isChoosing } = useSubmit(pick, () => setError(t('feedFileHint', { mb })));

  function read(): FeedSource | undefined {
    setError(undefined);
    if (isFile) return file && { file };
    const address = normalizeSiteUrl(url);
    return address ? { url: address } : undefined;
  }

  return {
    isFile,
    setIsFile(next: boolean) {
      setIsFile(next);
      changed();
    },
    url,
    setUrl(next: string) {
      setUrl(next);
      changed();
    },
    fileName: file?.name,
    chooseFile,
    /** Until the file is here, the one before it must not be read: it would pass for the new one. */
    isChoosing,
    /** Why the last file was not taken. The one before it still is. */
    error,
    read,
  };
}
