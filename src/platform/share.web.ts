/*
 * Offers shares in a dialog of the page: a text can be copied and a file saved. Each method of
 * `share` first reports its call to the sandbox, without waiting for that, and then ends in
 * `showSheet`. Its promise settles when the dialog is closed and the chosen action, if any, has
 * run.
 */
import { element } from './browser/element';
import { readBlob } from './browser/fileCache';
import { showDialog } from './browser/showDialog';
import { clipboard } from './clipboard';
import { recordSandboxCall } from './sandbox/recordSandboxCall';
import type { Share } from './share';
import { toastService } from './toast';

async function showSheet(
  title: string,
  preview: string,
  action: { text: string; value: () => Promise<void> },
): Promise<void> {
  // The dialog answers with the `value` of the chosen button, here a function that is run only
  // afterwards. "Close" and a dismissal give `undefined`, so nothing runs and the share still
  // resolves.
  const act = await showDialog<(() => Promise<void>) | undefined>({
    shape: 'sheet',
    title,
    content: () => element('p', { className: 'device-preview', dir: 'auto' }, preview),
    actions: [{ text: 'Close', value: undefined }, action],
    dismissal: { value: undefined },
  });
  await act?.();
}

function showTextSheet(title: string, message: string): Promise<void> {
  return showSheet(title, message, {
    text: 'Copy',
    value: () => clipboard.write(message).then(() => toastService.show('Copied')),
  });
}

async function download(uri: string, name: string): Promise<void> {
  // The link needs an address that the browser can load, so the stored file becomes a blob URL.
  // Unless revoked, that would hold on to the blob for as long as the page lives.
  const href = URL.createObjectURL(await readBlob(uri));
  element('a', { href, download: name }).click();
  URL.revokeObjectURL(href);
}

export const share: Share = {
  text(content) {
    recordSandboxCall('share', 'text', content);
    return showTextSheet('Share', content.message);
  },

  file({ uri, mimeType, title }) {
    // The last part of the path, decoded: `gallery/my%20clip.mp4` gives `my clip.mp4`.
    const name = decodeURIComponent(uri.split('/').pop() ?? '');
    recordSandboxCall('share', 'file', { name, mimeType, title });
    return showSheet('Share', name, {
      text: 'Save file',
      value: () => download(uri, name),
    });
  },

  toApp(target, content) {
    recordSandboxCall('share', 'toApp', target, content);
    return showTextSheet(`Share to ${target}`, content.message);
  },
};
