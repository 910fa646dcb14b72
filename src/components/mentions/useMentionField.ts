import { type RefObject, useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';

import { writeTag } from '@/ui/text/splitMarkup';

import { applyEdit, queryAt, type Range, replaceRange, shownText } from './editMarkup';

export interface MentionField {
  input: RefObject<TextInputInstance | null>;
  value: string;
  /** The word at the caret after "@": empty right after the sign, `undefined` outside a mention. */
  mentionKeyword: string | undefined;
  hashtagKeyword: string | undefined;
  /** Replaces the word being typed with the chosen member or hashtag, and a space. The member writes on. */
  pick: (choice: { id: string | number; name: string }) => void;
  /** Puts text at the caret, such as an emoji. */
  insert: (text: string) => void;
  /** For `MentionInput`: where the caret must go after a pick or an insert. */
  movedSelection: Range | undefined;
  onChangeText: (shown: string) => void;
  onSelect: (selection: Range) => void;
}

interface Caret extends Range {
  /** The value that the position belongs to. Once the owner sets another, the caret is at its end. */
  value: string;
  moved?: boolean;
}

const collapsed = (position: number): Range => ({ start: position, end: position });

/** The state behind a `MentionInput`. The owner keeps `value`, in markup, and draws the suggestions. */
export function useMentionField(value: string, onChange: (markup: string) => void): MentionField {
  const input = useRef<TextInputInstance>(null);
  const [held, setHeld] = useState<Caret>();
  const caret: Caret = held?.value === value ? held : { ...collapsed(shownText(value).length), value };
  const query = caret.start === caret.end ? queryAt(value, caret.end) : undefined;

  function replace(range: Range, inserted: string) {
    const next = replaceRange(value, range, inserted);
    setHeld({ ...collapsed(range.start + shownText(inserted).length), value: next, moved: true });
    onChange(next);
  }

  return {
    input,
    value,
    mentionKeyword: query?.trigger === '@' ? query.keyword : undefined,
    hashtagKeyword: query?.trigger === '#' ? query.keyword : undefined,
    pick({ id, name }) {
      if (query) replace(query, `${writeTag({ trigger: query.trigger, name, id: String(id) })} `);
      // In a browser the tap on a suggestion takes the focus away.
      input.current?.focus();
    },
    insert: (text) => replace(caret, text),
    movedSelection: caret.moved ? collapsed(caret.end) : undefined,
    onChangeText(shown) {
      const edit = applyEdit(value, shown, caret);
      setHeld({ ...collapsed(edit.caret), value: edit.markup });
      onChange(edit.markup);
    },
    onSelect: (selection) => setHeld({ ...selection, value }),
  };
}
