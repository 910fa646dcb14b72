/*
 * Tests the label for a CV's size and the way from the file picker to the upload. The sandbox
 * plays the server and the device plays the picker, whose answers are queued before
 * pickAndUploadCv asks for them. Beside the results, the tests look at the requests sent and the
 * files left on the device.
 */
import { corvinStrings } from '@/jobs/kit/corvinStrings';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { cvSizeLabel, pickAndUploadCv } from './cvFile';

const sandbox = setUpSandbox();
const strings = corvinStrings.in('en');
const TEN_MB = 10 * 1024 * 1024;

// 100 bytes are 0.098 KB and round to 0, 512 are half a KB and round up. One byte below 1 MB still
// counts in KB, as the unit is chosen before rounding.
it.each([
  [undefined, ''],
  [0, ''],
  [100, '0 KB'],
  [512, '1 KB'],
  [1_048_575, '1024 KB'],
  [1_048_576, '1,0 MB'],
  [2_621_440, '2,5 MB'],
])('writes %p bytes as %p', (bytes, label) => {
  expect(cvSizeLabel(bytes)).toBe(label);
});

describe('a chosen CV', () => {
  beforeEach(() => signInAs(sandbox, 'ava'));
  const uploads = () => sandbox.requests('POST corvin/me/cv-file');

  // Queues a picked file, then lays other facts over that last answer before the upload reads it.
  function choose(name: string, more: object) {
    device.pickers.choose(name);
    const [file] = device.pickers.answers.at(-1) as object[];
    Object.assign(file!, more);
    return pickAndUploadCv(strings);
  }

  it('is checked before anything is sent', async () => {
    await expect(choose('cv.docx', { mimeType: 'application/msword' })).rejects.toThrow(strings.cvInvalid);
    await expect(choose('cv.pdf', { size: TEN_MB + 1 })).rejects.toThrow(strings.cvTooLarge);
    // First the picker itself fails, then it has no answer left, which counts as nothing chosen.
    device.pickers.answers.push(new Error('no picker'));
    await expect(pickAndUploadCv(strings)).rejects.toThrow(strings.cvUploadFailed);
    await expect(pickAndUploadCv(strings)).resolves.toBeNull();
    expect(await uploads()).toEqual([]);
  });

  it('is uploaded by its name or its type, and a refusal is worded', async () => {
    await sandbox.answer('POST corvin/me/cv-file', { data: { cvFile: { name: 'CV.PDF', size: 9 } } });
    // Exactly 10 MB still passes, and without a type the ending decides, in capitals too.
    await expect(choose('CV.PDF', { mimeType: undefined, size: TEN_MB })).resolves.toEqual({
      name: 'CV.PDF',
      size: 9,
    });
    await sandbox.fail('POST corvin/me/cv-file', { status: 413, code: 'CIN_CV_FILE_TOO_LARGE' });
    await expect(choose('cv', { mimeType: 'application/pdf' })).rejects.toThrow(strings.cvTooLarge);
    // The sandbox finds no PDF in it.
    await expect(choose('cv.pdf', {})).rejects.toThrow(strings.cvInvalid);
    // The picked copies are discarded after refusals as well.
    expect(device.files.uris()).toEqual([]);
  });

  it('counts as uploaded when only the answer is lost', async () => {
    await sandbox.lose('POST corvin/me/cv-file');
    // The content is five bytes long. Name and size must both match what the profile then reports,
    // or the upload counts as failed.
    const uri = device.files.add('cv.pdf', '%PDF-');
    await expect(choose('cv.pdf', { uri, size: 5 })).resolves.toEqual({ name: 'cv.pdf', size: 5 });
  });
});
