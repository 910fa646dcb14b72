import { fileUrl, newFileKey, storeFile } from '../kit/files.ts';
import { api, type Call } from '../kit/routes.ts';

function issueTicket({ body }: Call) {
  const key = newFileKey(body.text('filename'));
  return { data: { uploadUrl: fileUrl(key), fileUrl: fileUrl(key), fields: { key } } };
}

api.post('post/gen-upload-url', issueTicket);
api.post('post/gen-upload-file-url', issueTicket);

api.put('user/file-upload', async ({ body }) => {
  const { url } = await storeFile(body.file('media'));
  return { data: { url } };
});
