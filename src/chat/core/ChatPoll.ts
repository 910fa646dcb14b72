import { isEqual } from 'es-toolkit';

import { isRecord, readBoolean, readId, readList, readNumber, readRecord, readText } from '@/lib/read';

export interface ChatPoll {
  question: string;
  options: string[];
  multi?: boolean;
  anonymous?: boolean;
  closed?: boolean;
}

export interface PollResults {
  /** The votes of each option, in the options' order. */
  counts: number[];
  /** How many members voted. */
  voters: number;
  /** The indexes of the options that the member chose. */
  myVotes: number[];
  closed: boolean;
  /** Who chose each option. An anonymous poll has none. */
  votersByOption?: string[][];
}

export function readChatPoll(value: unknown): ChatPoll | undefined {
  if (!isRecord(value)) return undefined;
  return {
    question: readText(value.question) ?? '',
    // Votes name an option by its index, so none may be dropped.
    options: readList(value.options, (option) => readText(option) ?? ''),
    multi: readBoolean(value.multi),
    anonymous: readBoolean(value.anonymous),
    closed: readBoolean(value.closed),
  };
}

export function readPollResults(value: unknown): PollResults {
  const { counts, voters, myVotes, closed, votersByOption } = readRecord(value);
  return {
    counts: readList(counts, (count) => readNumber(count) ?? 0),
    voters: readNumber(voters) ?? 0,
    myVotes: readList(myVotes, readNumber),
    closed: closed === true,
    votersByOption: Array.isArray(votersByOption)
      ? readList(votersByOption, (ids) => readList(ids, readId))
      : undefined,
  };
}

/** What a member has chosen, on whichever phone. Unknown unless all who voted are named. */
export function votesOf(userId: string, { counts, votersByOption }: PollResults): number[] | undefined {
  if (
    !votersByOption ||
    !isEqual(
      votersByOption.map(({ length }) => length),
      counts,
    )
  )
    return undefined;
  return votersByOption.flatMap((ids, index) => (ids.includes(userId) ? [index] : []));
}
