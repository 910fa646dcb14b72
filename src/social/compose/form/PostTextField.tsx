/*
 * Takes the post's text and offers matching mentions or hashtags while one is being typed.
 * `useMentionField` joins the stored markup to the input and yields the keyword under way. A
 * suggestion that is tapped goes back through `field.pick`, so typing and picking share one field.
 */
import { useState } from 'react';

import { MentionInput } from '@/components/mentions/MentionInput';
import { MentionSuggestions } from '@/components/mentions/MentionSuggestions';
import { useMentionField } from '@/components/mentions/useMentionField';
import { usePack } from '@/i18n/usePack';
import { growsWithText } from '@/platform/inputContent';
import { composeStrings } from '@/social/compose/composeStrings';
import { StyleSheet } from '@/ui/primitives';
import { useRoomBelow } from '@/ui/screen/useRoomBelow';
import { P } from '@/ui/theme/P';

import { HashtagSuggestions } from './HashtagSuggestions';

interface Props {
  value: string;
  onChange: (markup: string) => void;
  /** Leaves room for the media under it. */
  compact: boolean;
}

export function PostTextField({ value, onChange, compact }: Props) {
  const strings = usePack(composeStrings);
  const field = useMentionField(value, onChange);
  // A reopened text may end in a hashtag that nobody is typing.
  const [isTouched, setTouched] = useState(false);
  // Before the first focus both keywords come out undefined, whatever the text ends in, so neither
  // list has a keyword to work with.
  const { mentionKeyword, hashtagKeyword } = isTouched ? field : {};
  // Tested against undefined rather than for truth, so an empty keyword also counts. While
  // suggesting, the input gives up its roomy minimum height of 175 for 76, which leaves space for
  // the list.
  const isSuggesting = (mentionKeyword ?? hashtagKeyword) !== undefined;
  useRoomBelow(isSuggesting);

  return (
    <>
      <MentionInput
        isKept
        field={field}
        onFocus={() => setTouched(true)}
        aria-label={strings.postText}
        placeholder={strings.placeholder}
        placeholderTextColor={P.placeholder}
        style={[styles.input, growsWithText, !compact && !isSuggesting && styles.roomy]}
      />
      <MentionSuggestions keyword={mentionKeyword} onSelect={field.pick} />
      {hashtagKeyword !== undefined && <HashtagSuggestions keyword={hashtagKeyword} onSelect={field.pick} />}
    </>
  );
}

const styles = StyleSheet.create({
  input: {
    minHeight: 76,
    padding: 0,
    fontSize: 17,
    lineHeight: 25,
    textAlignVertical: 'top',
    color: P.ink,
    outlineWidth: 0,
  },
  roomy: { minHeight: 175 },
});
