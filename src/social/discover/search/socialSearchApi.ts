import { Fennik } from '@/core/api/Fennik';
import { readFailure } from '@/core/http/readFailure';
import { readMember } from '@/core/user/Member';
import { searchCompanies } from '@/jobs/embed/searchCompanies';
import { readList, readRecord, unwrapData } from '@/lib/read';
import { fetchHashtags, fetchTrendingHashtags } from '@/social/discover/hashtag/hashtagApi';
import { readSuggestedPerson } from '@/social/feed/suggestions/SuggestedPerson';
import { changeFollow } from '@/social/post/actions/followUser';

const SUGGESTION_LIMIT = 10;
const COMPANY_LIMIT = 12;

function readMembers(answer: unknown) {
  const data = unwrapData(answer);
  return readList(readRecord(data).list ?? data, readMember);
}

export async function getInitPage() {
  const [suggested, trending, creators] = await Promise.all([
    Fennik.getSuggestedUser({ isDashboard: true, page: 1, limit: SUGGESTION_LIMIT }),
    fetchTrendingHashtags(),
    Fennik.getTopCreator(),
  ]);
  return {
    suggestions: readList(readRecord(unwrapData(suggested)).users, readSuggestedPerson),
    trending,
    creators: readMembers(creators),
  };
}

export async function searchEverything(text: string) {
  const [users, hashtags, companies] = await Promise.all([
    Fennik.searchUser(text),
    fetchHashtags(text),
    // Companies are an extra: without them the search still has its answer.
    searchCompanies(text, COMPANY_LIMIT).catch(() => []),
  ]);
  return { users: readMembers(users), hashtags, companies };
}

/** Whether the member is followed afterwards. A request to a private account, or a failure, leaves them not. */
export const tryToFollow = (userId: string): Promise<boolean> =>
  changeFollow(userId, 'POST').then(
    ({ followed }) => followed,
    (error: unknown) => readFailure(error).code === 'FOLLOWED',
  );
