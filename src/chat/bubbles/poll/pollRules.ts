import { sum } from 'es-toolkit';

import type { ChatPoll, PollResults } from '@/chat/core/ChatPoll';

export function tallyOf(poll: ChatPoll, results: PollResults | undefined) {
  const { counts = [], myVotes = [], closed = false } = results ?? {};
  const total = sum(counts);
  const isClosed = closed || poll.closed === true;
  return {
    total,
    myVotes,
    isClosed,
    showsResults: isClosed || myVotes.length > 0,
    percentages: poll.options.map((_, index) =>
      total ? Math.round(((counts[index] ?? 0) / total) * 100) : 0,
    ),
  };
}

/** The member's whole choice after a tap on an option. A second tap withdraws the vote. */
export function choiceAfterTap(myVotes: readonly number[], option: number, multi = false): number[] {
  if (myVotes.includes(option)) return myVotes.filter((vote) => vote !== option);
  return multi ? [...myVotes, option] : [option];
}
