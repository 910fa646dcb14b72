/*
 * Tests the handling of digital goods against a sandbox server: checking and saving book details,
 * labelling files, judging a picked file and wording a refused download. A member is signed in
 * before each test. Error texts are compared with the English pack and not with literals, so
 * rewording one does not break a test.
 */
import { pickers } from '@/platform/pickers';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { EMPTY_BOOK_INFO, normBookInfo } from './BookInfo';
import { bookInfoProblem } from './bookInfoProblem';
import { bookInfoErrorText, digitalErrorText } from './digitalErrorText';
import { DigitalFiles } from './DigitalFiles';
import { digitalStrings } from './digitalStrings';
import { fileKindLabel, fileSizeLabel } from './fileLabels';
import { DIGITAL_MAX_BYTES, pickDigitalFile } from './pickDigitalFile';

const sandbox = setUpSandbox();
const texts = digitalStrings.in('en');
const DOWNLOAD = 'POST order/:id/digital-files/:productId/download';
beforeEach(() => signInAs(sandbox, 'sofia'));

// Each row lays its few fields over the empty details. The third has a wrong ISBN and a wrong year
// but expects the ISBN's code, which pins the order of the checks.
it.each([
  [{ isbn: '978-0-306-40615-7', year: '999', pages: '0' }, null],
  [{ isbn: '080442957x', summary: 'a'.repeat(2000) }, null],
  [{ isbn: '978-0-306-40615-8', year: '12' }, 'BOOK_ISBN_INVALID'],
  [{ year: String(new Date().getFullYear() + 2) }, 'BOOK_YEAR_INVALID'],
  [{ pages: '12.5' }, 'BOOK_PAGES_INVALID'],
  [{ summary: ' '.repeat(2001) }, 'BOOK_SUMMARY_TOO_LONG'],
])('checks book details, case %#', (fields, problem) => {
  expect(bookInfoProblem({ ...EMPTY_BOOK_INFO, ...fields })).toBe(problem);
});

it('reads, words and saves book details', async () => {
  // A page count of 0 and an author of one space both count as not filled in, which leaves no
  // details at all.
  expect(normBookInfo({ pages: 0, author: ' ' })).toBeNull();
  expect(bookInfoErrorText({ code: 'BOOK_YEAR_INVALID' }, texts)).toBe(texts.bkErrYear);

  // Saving tidies what was typed: the hyphens go, "x" becomes "X", " 12" becomes the number 12,
  // and blank fields are sent as null.
  await DigitalFiles.saveBookInfo('501', { ...EMPTY_BOOK_INFO, isbn: '0-8044-2957-x', pages: ' 12' });
  const [saved] = await sandbox.requests('PUT products/:id/book-info');
  expect(saved?.body).toMatchObject({ isbn: '080442957X', pages: 12, year: null, author: null });
});

it('labels files', () => {
  expect([
    fileKindLabel('application/epub+zip'),
    fileKindLabel('', 'scan.tiff'),
    fileKindLabel('', 'notes'),
  ]).toEqual(['EPUB', 'TIFF', 'FILE']);
  // 500 bytes round to 0 KB and are lifted to 1 KB. 1,572,864 bytes are one and a half times
  // 1,048,576, hence 1.5 MB.
  expect([
    fileSizeLabel(0),
    fileSizeLabel(500),
    fileSizeLabel(1_048_576, 'it'),
    fileSizeLabel(1_572_864, 'en'),
  ]).toEqual(['', '1 KB', '1,0 MB', '1.5 MB']);
});

// The first row is exactly at the limit and has a MIME type that tells nothing, so its name alone
// must let it through. The last is one byte over.
it.each([
  ['Book.PDF', DIGITAL_MAX_BYTES, undefined],
  ['notes.docx', 1, 'DIGITAL_FILE_TYPE'],
  ['big.zip', DIGITAL_MAX_BYTES + 1, 'DIGITAL_FILE_TOO_BIG'],
])('judges the picked %s', async (name, size, code) => {
  jest
    .spyOn(pickers, 'pickDocuments')
    .mockResolvedValueOnce([{ uri: 'file:///a', name, size, mimeType: 'application/octet-stream' }]);
  // A success becomes undefined, so that accepted and refused files fit in one table.
  expect(
    await pickDigitalFile().then(
      () => undefined,
      (error: { code: string }) => error.code,
    ),
  ).toBe(code);
});

it('has no file for a product without one', async () => expect(await DigitalFiles.get('501')).toBeNull());

// The code may sit inside `message`, be the `message` itself, or be absent, where the status has
// to decide. The 502 row expects the general text even though its body carries a known code, and
// the last row expects a successful answer to be refused for the kind of link it holds.
it.each([
  [400, { message: { code: 'ORDER_NOT_PAID' } }, texts.dfNotPaid],
  [404, { message: 'DIGITAL_FILE_NOT_FOUND' }, texts.dfNotFound],
  [413, {}, texts.dfErrTooBig],
  [429, {}, texts.dfLimit],
  [502, { code: 'ORDER_NOT_PAID' }, texts.dfDownloadErr],
  [200, { data: { url: 'intent://steal' } }, texts.dfDownloadErr],
])('words a download that answers %i %j', async (status, body, text) => {
  await sandbox.fail(DOWNLOAD, { status, body });
  expect(
    await DigitalFiles.downloadLink('1', '523').catch((error: unknown) =>
      digitalErrorText(error, texts, 'dfDownloadErr'),
    ),
  ).toBe(text);
});
