import type { WaitingThing } from '../controls/records.ts';
import type { Member } from '../world/members.ts';
import { signedInMembers } from '../world/sessions.ts';
import { createState } from './state.ts';

interface Waiting {
  /** With whatever tells it from the member's others: "Bank transfer BT4201 · €46.30". */
  title: string;
  /** What the outside world may do about it, by the text of its button. The likeliest comes first. */
  answers: Record<string, () => unknown>;
}

const lists: ((member: Member) => Waiting[])[] = [];

/**
 * Puts what a member waits for on the sandbox's page: a payment on its way, an approval, a review. `list` is
 * read anew each time, so give what is waiting now; what has been settled then leaves the page by itself.
 */
export function showWaiting(list: (member: Member) => Waiting[]): void {
  lists.push(list);
}

const waitingOf = (member: Member) => lists.flatMap((list) => list(member));

/** How many things had been listed before each one, by member and title. */
const firstListed = createState(() => new Map<string, number>());

/** What has come up last is first: the member has just asked for it. */
export function waitingThings(): WaitingThing[] {
  const before = firstListed().size;
  const things = signedInMembers().flatMap((member) =>
    waitingOf(member).map(({ title, answers }) => {
      const key = `${member.id} ${title}`;
      const since = firstListed().get(key) ?? before;
      firstListed().set(key, since);
      const { username, fullName } = member;
      return { since, thing: { username, fullName, title, answers: Object.keys(answers) } };
    }),
  );
  return things.toSorted((one, other) => other.since - one.since).map(({ thing }) => thing);
}

/** The way to give an answer to the first thing of the member that offers it. */
export const findAnswer = (member: Member, answer: string, title?: string) =>
  waitingOf(member).find((thing) => thing.title === (title ?? thing.title) && thing.answers[answer])?.answers[
    answer
  ];
