/*
 * Uploads through fileStore to the test sandbox and downloads from the address it answers.
 */
import axios from 'axios';

import { setUpSandbox } from '@/testing/sandbox';

import { files } from './files';
import { fileStore } from './fileStore';

const sandbox = setUpSandbox();

it('answers an address that serves the file, and rejects when the store refuses it', async () => {
  const file = { uri: files.uriIn('documents', 'note.txt'), type: 'text/plain' };
  await files.write(file.uri, 'hello');

  // The space and the # must be escaped in the address, or the # would cut it short as a fragment.
  const url = await fileStore.upload('chat/my note #1.txt', file);
  expect((await axios.get(url)).data).toBe('hello');

  await sandbox.fail('PUT /files/*');
  await expect(fileStore.upload('chat/second.txt', file)).rejects.toThrow('500');
});
