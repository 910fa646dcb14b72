import { MentionInput } from '@/components/mentions/MentionInput';
import { MentionSuggestions } from '@/components/mentions/MentionSuggestions';
import { useMentionField } from '@/components/mentions/useMentionField';
import { usePack } from '@/i18n/usePack';
import { composeStrings } from '@/social/compose/composeStrings';
import { StyleSheet } from '@/ui/primitives';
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
  const isSuggesting = (field.mentionKeyword ?? field.hashtagKeyword) !== undefined;

  return (
    <>
      <MentionInput
        field={field}
        aria-label={strings.postText}
        placeholder={strings.placeholder}
        placeholderTextColor={P.placeholder}
        style={[styles.input, !compact && !isSuggesting && styles.roomy]}
      />
      <MentionSuggestions keyword={field.mentionKeyword} onSelect={field.pick} />
      {field.hashtagKeyword !== undefined && (
        <HashtagSuggestions keyword={field.hashtagKeyword} onSelect={field.pick} />
      )}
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
