import { pickBy } from 'es-toolkit';
import { useState } from 'react';

import { Product } from '@/core/api/Product';
import { requireRecord } from '@/core/http/requireRecord';
import { answerOr } from '@/core/sending/answerOr';
import { isAsSeen } from '@/core/sending/isAsSeen';
import { getPack } from '@/i18n/usePack';
import { readRecord } from '@/lib/read';
import { noteUnsent, setTyped as setTypedIn } from '@/lib/typedTexts';
import type { What } from '@/lib/underWay';
import { useIsMounted } from '@/lib/useIsMounted';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { type BookInfo, EMPTY_BOOK_INFO, hasBookInfo, normBookInfo } from '@/market/product/digital/BookInfo';
import { bookInfoErrorText, digitalErrorText } from '@/market/product/digital/digitalErrorText';
import type { DigitalFileMeta } from '@/market/product/digital/DigitalFileMeta';
import { DigitalFiles } from '@/market/product/digital/DigitalFiles';
import { digitalStrings } from '@/market/product/digital/digitalStrings';
import { type PickedDigitalFile, pickDigitalFile } from '@/market/product/digital/pickDigitalFile';
import { confirmAlert } from '@/platform/confirmAlert';
import type { SellerProduct } from '@/seller/products/SellerProduct';
import { toast } from '@/ui/toast';

import { sellerFileStrings } from './sellerFileStrings';

/** The book details that the product's record may lack. */
async function fetchBookInfo({ id, bookInfo }: SellerProduct) {
  if (bookInfo) return bookInfo;
  const answer = requireRecord(await Product.productDetails(id, { action: false }));
  return normBookInfo(readRecord(readRecord(answer).productDetails).bookInfo);
}

/** The file and the book details of a digital product, for the form of `what`. A new one's wait until it exists. */
export function useDigitalProduct(what: What, product: SellerProduct | undefined, isDigital: boolean) {
  // Once per screen, however often the switch is turned.
  const [wasDigital, setWasDigital] = useState(isDigital);
  if (isDigital && !wasDigital) setWasDigital(true);

  const known = useLoad(wasDigital && product ? ['seller-digital-file', product.id] : null, async () =>
    product ? DigitalFiles.get(product.id) : null,
  );
  const details = useLoad(wasDigital && product ? ['seller-book-info', product.id] : null, async () =>
    product ? fetchBookInfo(product) : null,
  );

  const isMounted = useIsMounted();
  const [changed, setChanged] = useState<DigitalFileMeta | null>();
  const [pending, setPending] = useState<PickedDigitalFile>();
  const [lastSent, setLastSent] = useState<PickedDigitalFile>();
  const [progress, setProgress] = useState<number>();
  const [error, setError] = useState<string>();
  const [savedBook, setSavedBook] = useState<boolean>();

  const loaded = known.data === undefined ? product?.digitalFile : known.data;
  const stored = (changed === undefined ? loaded : changed) ?? undefined;
  const onServer = details.data ?? product?.bookInfo;
  const held = { ...EMPTY_BOOK_INFO, ...onServer };
  /** The other fields are the server's, which may answer late. */
  const [typed, setTyped] = useTyped<Partial<BookInfo>>(what, {}, 'book', held);
  const book = { ...held, ...typed };

  /** The calls name no file, and a colleague may have put another in place of the one that shows. */
  const isStillShown = ({ id }: SellerProduct) =>
    isAsSeen({
      seen: stored,
      async read() {
        const now = await DigitalFiles.get(id);
        // What was uploaded without a word has no date yet, and what got no answer may be there after all.
        const isOwn = stored?.updatedAt === null || (lastSent && now?.size === lastSent.size);
        const isOther = !isOwn && now?.updatedAt !== stored?.updatedAt;
        return (isOther && now) || stored;
      },
      show: setChanged,
    });

  function fail(text: string) {
    setError(text);
    // Whoever has saved the product and gone on would sell it without its file, or with one that they have removed.
    if (product && !isMounted()) toast.show(`${product.name}: ${text}`, toast.LONG);
  }

  async function uploadDigitalFile(productId: string, file: PickedDigitalFile): Promise<boolean> {
    setError(undefined);
    setLastSent(file);
    setProgress(0);
    try {
      const uploaded = await answerOr(DigitalFiles.upload(productId, file, setProgress), async () => {
        const now = await DigitalFiles.get(productId);
        return now && now.size === file.size && now.updatedAt !== stored?.updatedAt ? now : undefined;
      });
      setChanged(uploaded);
      setLastSent(undefined);
      setPending(undefined);
      return true;
    } catch (failure) {
      fail(digitalErrorText(failure, getPack(digitalStrings), 'dfErrUpload'));
      return false;
    } finally {
      setProgress(undefined);
    }
  }

  const picking = useSubmit(
    async () => {
      setError(undefined);
      const file = await pickDigitalFile();
      if (!file || (product && !(await isStillShown(product)))) return;
      setPending(file);
      if (!product) return;
      if (await uploadDigitalFile(product.id, file)) toast.show(getPack(sellerFileStrings).dfUploaded);
      else setPending(undefined);
    },
    (failure) => fail(digitalErrorText(failure, getPack(digitalStrings), 'dfErrUpload')),
  );

  const removing = useSubmit(
    async () => {
      setError(undefined);
      if (!product) return setPending(undefined);
      if (!stored) return;
      const strings = getPack(sellerFileStrings);
      const isSure = await confirmAlert({
        title: strings.dfRemoveConfirmTitle,
        message: strings.dfRemoveConfirmBody,
        confirmText: strings.dfRemove,
        cancelText: strings.dfCancel,
        destructive: true,
      });
      if (!isSure || !(await isStillShown(product))) return;
      await answerOr(DigitalFiles.remove(product.id), async () =>
        (await DigitalFiles.get(product.id)) ? undefined : true,
      );
      setChanged(null);
      toast.show(strings.dfRemoved);
    },
    () => fail(getPack(sellerFileStrings).dfErrRemove),
  );

  /**
   * They are sent whole, so it takes those that the product has by now. Emptied details are sent too, to clear those that
   * the server has.
   */
  async function saveBookInfo(productId: string, newest?: BookInfo): Promise<boolean> {
    const whole = { ...EMPTY_BOOK_INFO, ...newest, ...typed };
    const isThere = savedBook ?? (newest ?? onServer) !== undefined;
    if (!isDigital || (!hasBookInfo(whole) && !isThere)) return true;
    try {
      await DigitalFiles.saveBookInfo(productId, whole);
      setSavedBook(hasBookInfo(whole));
      return true;
    } catch (failure) {
      toast.show(bookInfoErrorText(failure, getPack(digitalStrings)), toast.LONG);
      return false;
    }
  }

  /** The details wait in the form of another product, as after a failure there. */
  function leaveBookTo(form: What) {
    setTypedIn(form, 'book', typed);
    noteUnsent(form);
  }

  return {
    file: pending ? { fileName: pending.name, mimeType: pending.type, size: pending.size } : stored,
    pending,
    progress,
    error,
    busy: known.status === 'loading' || picking.busy || removing.busy,
    /** Unknown while it loads, which nobody needs to be asked about. */
    lacksFile: isDigital && !pending && !stored && known.status !== 'loading',
    book,
    setBook: (next: BookInfo) =>
      setTyped((now) => ({ ...now, ...pickBy(next, (text, name) => text !== book[name]) })),
    picking,
    onPickDigitalFile: picking.submit,
    onRemoveDigitalFile: removing.submit,
    uploadDigitalFile,
    saveBookInfo,
    leaveBookTo,
  };
}
