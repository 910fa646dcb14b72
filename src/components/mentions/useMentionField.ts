import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';

import { moveCaret } from '@/platform/inputContent';
import { focusField } from '@/platform/keyboard';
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

  /** Android tells the new text and then the new selection before React has drawn either. */
  const newest = useRef(caret);
  useLayoutEffect(() => {
    newest.current = caret;
  });
  const movedTo = caret.moved ? caret.end : undefined;
  useLayoutEffect(() => (movedTo === undefined ? undefined : moveCaret(input, movedTo)), [movedTo, value]);

  function hold(next: Caret) {
    newest.current = next;
    setHeld(next);
  }

  function change(next: Caret) {
    hold(next);
    onChange(next.value);
  }

  function replace(range: Range, inserted: string) {
    const next = replaceRange(newest.current.value, range, inserted);
    change({ ...collapsed(range.start + shownText(inserted).length), value: next, moved: true });
  }

  return {
    input,
    value,
    mentionKeyword: query?.trigger === '@' ? query.keyword : undefined,
    hashtagKeyword: query?.trigger === '#' ? query.keyword : undefined,
    pick({ id, name }) {
      if (query) replace(query, `${writeTag({ trigger: query.trigger, name, id: String(id) })} `);
      // In a browser the tap on a suggestion takes the focus away.
      focusField(input);
    },
    insert: (text) => replace(newest.current, text),
    onChangeText(shown) {
      const edit = applyEdit(newest.current.value, shown, newest.current);
      change({ ...collapsed(edit.caret), value: edit.markup });
    },
    onSelect: (selection) => hold({ ...selection, value: newest.current.value }),
  };
}
