import { Fennik } from '@/core/api/Fennik';
import { readMember } from '@/core/user/Member';
import { memberChanges } from '@/core/user/memberChanges';
import { searchCompanies } from '@/jobs/embed/searchCompanies';
import { findInEach } from '@/lib/findInEach';
import { readList, readRecord, unwrapData } from '@/lib/read';
import { fetchHashtags, fetchTrendingHashtags } from '@/social/discover/hashtag/hashtagApi';
import { readSuggestedPerson } from '@/social/feed/suggestions/SuggestedPerson';
import { changeFollow } from '@/social/post/actions/followUser';

const SUGGESTION_LIMIT = 10;
const COMPANY_LIMIT = 12;

async function fetchMembers(request: () => Promise<unknown>) {
  const hear = memberChanges.ask();
  const data = unwrapData(await request());
  const members = readList(readRecord(data).list ?? data, readMember);
  hear(members);
  return members;
}

/** The people to follow. `page` limits the suggestions to the first few. */
export async function fetchPeople(page?: { page: number; limit: number }) {
  const [suggested, creators] = await Promise.all([
    Fennik.getSuggestedUser({ isDashboard: true, ...page }),
    fetchMembers(Fennik.getTopCreator),
  ]);
  return { suggestions: readList(readRecord(unwrapData(suggested)).users, readSuggestedPerson), creators };
}

export async function getInitPage() {
  const [people, trending] = await Promise.all([
    fetchPeople({ page: 1, limit: SUGGESTION_LIMIT }),
    fetchTrendingHashtags(),
  ]);
  return { ...people, trending };
}

export async function searchEverything(text: string) {
  const users = fetchMembers(() => Fennik.searchUser(text.replace(/^@/, '')));
  const hashtags = fetchHashtags(text);
  // Companies are an extra: without them the search still has its answer.
  const [companies] = await findInEach(searchCompanies(text, COMPANY_LIMIT), users, hashtags);
  return { users: await users, hashtags: await hashtags, companies };
}

/** Whether the member is followed afterwards. A request to a private account, or a failure, leaves them not. */
export const tryToFollow = (userId: string): Promise<boolean> =>
  changeFollow(userId, 'POST').then(
    ({ followed }) => followed,
    () => false,
  );
