import { useState } from 'react';

import { createAccountStore } from '@/lib/createAccountStore';
import { useIsMounted } from '@/lib/useIsMounted';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { useOnUnmount } from '@/lib/useOnUnmount';
import { useStore } from '@/lib/useStore';
import { Bank } from '@/money/bank/client/Bank';
import {
  type BankKyc,
  type DocumentType,
  KYC_MAX_BYTES,
  kycComplete,
  type KycKind,
} from '@/money/bank/client/BankKyc';
import { errText } from '@/money/bank/kit/errText';
import { getT } from '@/money/bank/kit/useT';
import { files } from '@/platform/files';
import { toast } from '@/ui/toast';

import { type IdentityFile, type IdentitySource, pickIdentityFile } from './pickIdentityFile';

type BySide<Value> = { [Kind in KycKind]?: Value };

/** Outlives the form: a member who comes back meanwhile sees what is still on its way. */
const uploads = createAccountStore<BySide<boolean>>(() => ({}));

const remove = (uri: string) => files.remove(uri).catch(() => undefined);

/** Takes what the bank says of one side, and leaves the others as they are known. */
const withDocument = (known: BankKyc, { documents }: BankKyc, side: KycKind): BankKyc => ({
  ...known,
  documents: [
    ...known.documents.filter(({ kind }) => kind !== side),
    ...documents.filter(({ kind }) => kind === side),
  ],
});

/** The identity documents that the bank has received, and the uploads of more. */
export function useIdentityCheck() {
  const load = useLoad(['bank-kyc'], Bank.kyc);
  const [chosen, setDocType] = useState<DocumentType>();
  const uploading = useStore(uploads);
  const [previews, setPreviews] = useState<BySide<string>>({});
  const isHere = useIsMounted();

  const kyc = load.data?.required ? load.data : undefined;
  const docType = chosen ?? kyc?.docType ?? 'id_card';

  const isUploading = Object.values(uploading).some(Boolean);
  // What ended without an answer, or began in an earlier form, is known only to the bank.
  useOnChange(isUploading, () => !isUploading && load.reload());

  useOnUnmount(() => {
    for (const [kind, uri] of Object.entries(previews)) if (!uploading[kind as KycKind]) void remove(uri);
  });

  async function upload(kind: KycKind, { isPdf, uri, type, name }: IdentityFile) {
    const preview = isPdf ? undefined : uri;
    const before = previews[kind];
    setPreviews((now) => ({ ...now, [kind]: preview }));
    if (before) void remove(before);
    try {
      const answer = await Bank.uploadKycDoc(kind, docType, { uri, type, name });
      // Another upload may have overtaken this one, whose answer then knows of neither side but its own.
      load.update((now) => withDocument(now, answer, kind));
    } catch (error) {
      toast.show(errText(getT(), error), toast.LONG);
      setPreviews((now) => ({ ...now, [kind]: undefined }));
      if (preview) void remove(preview);
    }
    if (isPdf || !isHere()) void remove(uri);
  }

  async function add(kind: KycKind, source: IdentitySource) {
    if (uploads.get()[kind]) return;
    const note = (isUnderWay: boolean) => uploads.update((now) => ({ ...now, [kind]: isUnderWay }));
    note(true);
    // A picker that was closed, or would not open, says nothing.
    const file = await pickIdentityFile(kind, source).catch(() => null);
    if (file && !isHere()) {
      void remove(file.uri);
    } else if (file && (file.size ?? 0) > KYC_MAX_BYTES) {
      toast.show(getT()('bqKycTooLarge'), toast.LONG);
      void remove(file.uri);
    } else if (file) {
      await upload(kind, file);
    }
    note(false);
  }

  return {
    kyc,
    docType,
    setDocType,
    uploading,
    previews,
    add: (kind: KycKind, source: IdentitySource) => void add(kind, source),
    isLoading: load.status === 'loading',
    hasFailed: load.status === 'failed',
    reload: load.reload,
    /** The opening may go ahead: the bank has all it needs, as far as this phone knows, and nothing replaces it yet. */
    isReady: !isUploading && (!kyc || kycComplete(kyc, docType)),
  };
}

export type IdentityCheck = ReturnType<typeof useIdentityCheck>;
