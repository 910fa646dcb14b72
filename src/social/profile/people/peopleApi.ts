import { Fennik } from '@/core/api/Fennik';
import { type Member, readMember } from '@/core/user/Member';
import type { Page } from '@/lib/createPager';
import { readList, readRecord, unwrapData } from '@/lib/read';

/** A list that the server sends whole. */
const wholeList = (items: Member[]): Page<Member> => ({ items, hasMore: false });

export async function getListOfBlcokedUser() {
  return wholeList(readList(readRecord(unwrapData(await Fennik.getBlockUser())).users, readMember));
}

/** A first name of null marks an account that was never set up. */
export async function fetchSuggestedUsers() {
  const { list } = readRecord(unwrapData(await Fennik.getSuggestedUser()));
  return wholeList(
    readList(list, (entry) => (readRecord(entry).firstName === null ? undefined : readMember(entry))),
  );
}
