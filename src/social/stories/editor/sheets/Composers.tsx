/*
 * Connects the sheets that compose a layer to the editor. A sheet starts with the layer being
 * edited if the kinds match, and empty otherwise. What it returns gets its `kind` here, except for
 * links and donations, whose composer delivers complete content. All of it goes to one `onDone`.
 */
import type { LayerContent } from '@/social/stories/layers/StoryLayer';
import { AddYoursComposer } from '@/social/stories/stickers/composers/AddYoursComposer';
import { HashtagComposer } from '@/social/stories/stickers/composers/HashtagComposer';
import { PollComposer } from '@/social/stories/stickers/composers/PollComposer';
import { SliderComposer } from '@/social/stories/stickers/composers/SliderComposer';
import { StoryTextComposer } from '@/social/stories/stickers/text/StoryTextComposer';

import { CheckedLinkComposer } from './CheckedLinkComposer';
import type { Sheets } from './useEditorSheets';

interface Props {
  sheets: Sheets;
  /**
   * Receives content without position or id. The sheet is not closed here after an answer, so the
   * receiver has to do that.
   */
  onDone: (content: LayerContent) => void;
}

/** The sheets that write a new layer or edit one. */
export function Composers({ sheets: { propsOf, editing, close }, onDone }: Props) {
  // Taken out because two of its fields are needed: the tag fills the form, and the style is
  // carried over, since the form returns only a tag. A new hashtag is white.
  const hashtag = editing?.kind === 'hashtag' ? editing : undefined;
  return (
    <>
      <StoryTextComposer
        visible={propsOf('text').visible}
        initial={editing?.kind === 'text' ? editing : undefined}
        onCancel={close}
        onSubmit={(fields) => onDone({ kind: 'text', ...fields })}
      />
      <PollComposer
        {...propsOf('poll')}
        initial={editing?.kind === 'poll' ? editing : undefined}
        onDone={(fields) => onDone({ kind: 'poll', ...fields })}
      />
      <SliderComposer
        {...propsOf('slider')}
        initial={editing?.kind === 'slider' ? editing : undefined}
        onDone={(fields) => onDone({ kind: 'slider', ...fields })}
      />
      <HashtagComposer
        {...propsOf('hashtag')}
        initial={hashtag?.tag}
        onDone={(tag) => onDone({ kind: 'hashtag', tag, style: hashtag?.style ?? 'white' })}
      />
      <AddYoursComposer
        {...propsOf('addYours')}
        initial={editing?.kind === 'addYours' ? editing.prompt : undefined}
        onDone={(prompt) => onDone({ kind: 'addYours', prompt })}
      />
      <CheckedLinkComposer
        {...propsOf('link')}
        kind="link"
        initial={editing?.kind === 'link' ? editing : undefined}
        onDone={onDone}
      />
      <CheckedLinkComposer
        {...propsOf('donation')}
        kind="donation"
        initial={editing?.kind === 'donation' ? editing : undefined}
        onDone={onDone}
      />
    </>
  );
}
