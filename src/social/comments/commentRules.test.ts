/*
 * Pins down which comment files are shown and at what size, and how replying, editing and settling
 * a sent text change the words in the composer. The draft tests drive the draft through its own
 * methods and then look at its state.
 */
import { invariant } from 'es-toolkit';

import { boxOf, commentFiles } from './CommentFile';
import { createCommentDraft } from './createCommentDraft';
import { readComment } from './PostComment';

function aComment(fields: object) {
  const comment = readComment({ id: 7, content: 'Old words', ...fields });
  invariant(comment, 'Not a comment');
  return comment;
}

// The image falls out for want of a url and the PDF for its type. The audio file has no `kind` and
// is kept by its `mimetype`.
test('only files that can be shown are, older ones by their type', () => {
  const files = [
    { kind: 'image' },
    { url: 'a', mimetype: 'audio/mp4' },
    { url: 'b', mimetype: 'application/pdf' },
    { url: 'c', kind: 'gif' },
  ];
  expect(commentFiles(aComment({ files })).map(({ url }) => url)).toEqual(['a', 'c']);
});

// The wide photo shrinks to a quarter, from 880 by 440 to 220 by 110. The tall photo keeps its
// width of 100 and is held to a height of 280, while a GIF of the same size keeps its 400. A photo
// without usable measures gets 200 by 200.
test.each([
  [
    { kind: 'gif', width: 100, height: 400 },
    { width: 100, height: 400 },
  ],
  [
    { kind: 'image', width: 100, height: 400 },
    { width: 100, height: 280 },
  ],
  [
    { kind: 'image', width: 880, height: 440 },
    { width: 220, height: 110 },
  ],
  [
    { kind: 'image', width: 0 },
    { width: 200, height: 200 },
  ],
] as const)('%j is drawn at %j', (file, box) => {
  expect(boxOf({ url: 'a', ...file })).toEqual(box);
});

test('starting a reply ends an edit and drops its text, but keeps a new text', () => {
  const draft = createCommentDraft('7');
  const replyingTo = aComment({ id: 8 });
  draft.startEdit(aComment({}));
  draft.startReply(replyingTo);
  expect(draft.state.get()).toEqual({ text: '', replyingTo });

  draft.setText('New words');
  draft.startReply(replyingTo);
  expect(draft.state.get().text).toBe('New words');
});

test('an edit gives back the new comment that was begun before it', () => {
  const draft = createCommentDraft('8');
  draft.setText('Half a thou');
  for (const end of [draft.endEdit, () => draft.settle(draft.state.get())]) {
    draft.startEdit(aComment({}));
    // The second edit begins inside the first, so the text set aside must stay "Half a thou" and
    // not become the "Old words" of the first edit.
    draft.startEdit(aComment({ id: 8 }));
    end();
    expect(draft.state.get()).toEqual({ text: 'Half a thou' });
  }
});

test('a comment that arrives while another one is edited is not there again after the edit', () => {
  const draft = createCommentDraft('9');
  draft.setText('First');
  const sent = draft.state.get();
  draft.startEdit(aComment({}));
  // `sent` was taken before the edit, so settling it has to clear the text set aside, or the end
  // of the edit would bring "First" back.
  draft.settle(sent);
  draft.endEdit();
  expect(draft.state.get().text).toBe('');
});

// "Second" has replaced the sent text and stays whole; "First Second" begins with the sent text,
// which goes together with the space after it.
test.each(['Second', 'First Second'])(
  'of %j, written while "First" is on its way, the new part stays',
  (text) => {
    const draft = createCommentDraft('7');
    draft.setText('First');
    const sent = draft.state.get();
    draft.setText(text);
    draft.settle(sent);
    expect(draft.state.get().text).toBe('Second');
  },
);
