import { fileUrl, newFileKey, storeFile } from '../kit/files.ts';
import { api, type Call } from '../kit/routes.ts';

function issueTicket({ body }: Call) {
  const key = newFileKey(body.text('filename'));
  return { data: { uploadUrl: fileUrl(key), fileUrl: fileUrl(key), fields: { key } } };
}

api.post('post/gen-upload-url', issueTicket);
// A form that brings the file along is answered with its address instead of a ticket.
api.post('post/gen-upload-file-url', async (call) => {
  const file = call.body.optional.file('file');
  return file ? { data: (await storeFile(file)).url } : issueTicket(call);
});

api.put('user/file-upload', async ({ body }) => {
  const { url, key } = await storeFile(body.file('media'));
  return { data: { url, filekey: key } };
});
