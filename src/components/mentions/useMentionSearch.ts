import { useEffect, useState } from 'react';

import { Fennik } from '@/core/api/Fennik';
import { joinNames } from '@/core/format/names';
import { readId, readList, readRecord, readText, readTexts, unwrapData } from '@/lib/read';

export interface MentionSuggestion {
  id: string;
  /** The username. */
  name: string;
  /** The picture. */
  url?: string;
  full: string;
}

function readSuggestion(value: unknown): MentionSuggestion | undefined {
  const user = readRecord(value);
  const id = readId(user.id);
  const name = readText(user.username);
  if (!id || !name) return undefined;
  const full = joinNames(readTexts(user, ['firstName', 'lastName']));
  return { id, name, full, url: readText(user.avatarThumbnailUrl) ?? readText(user.avatarUrl) };
}

/** A failed search suggests nobody. */
const search = (word: string) =>
  Fennik.getMentionedUser(word).then(
    (answer) => readList(readRecord(unwrapData(answer)).list, readSuggestion),
    () => [],
  );

/** The people who match a word, looked up after a pause in typing. The last list stays until the next arrives. */
export function useMentionSearch(word: string, delayMs: number) {
  const [people, setPeople] = useState<MentionSuggestion[]>([]);
  const [isLoading, setLoading] = useState(false);

  useEffect(() => {
    let isLatest = true;
    const timer = setTimeout(async () => {
      setLoading(true);
      const found = await search(word);
      if (!isLatest) return;
      setPeople(found);
      setLoading(false);
    }, delayMs);

    return () => {
      isLatest = false;
      clearTimeout(timer);
    };
  }, [word, delayMs]);

  return { people, isLoading };
}
