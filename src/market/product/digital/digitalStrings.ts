/*
 * Holds the English texts for book details, under keys that start with "bkErr", and for digital
 * files, under keys that start with "df". `digitalErrorText.ts` picks them by key.
 */
import { definePack } from '@/i18n/definePack';

/**
 * The limits are written out here: 100 MB repeats `DIGITAL_MAX_MB` and 2000 repeats
 * `BOOK_SUMMARY_MAX`, so they must change together.
 */
export const digitalStrings = definePack({
  en: {
    bkErrIsbn: "The ISBN isn't valid: check the 10 or 13 digits (e.g. 978-88-04-12345-6).",
    bkErrYear: 'Check the publication year.',
    bkErrPages: 'Pages must be a whole number.',
    bkErrSummary: 'The summary can be at most 2000 characters.',
    bkErrSave: "Couldn't save the book details. Please try again.",
    dfErrType: 'Unsupported format: upload a PDF, EPUB or ZIP.',
    dfErrTooBig: 'The file is too big: 100 MB maximum.',
    dfNotPaid: 'Your files will be available as soon as the payment is confirmed.',
    dfNotFound: "The seller hasn't uploaded the file yet. Contact them.",
    dfLimit: "You've reached the download limit for this file. Try again later or contact the seller.",
    dfErrUpload: 'File upload failed. Please try again.',
    dfDownloadErr: 'Download failed. Please try again.',
  },
});
