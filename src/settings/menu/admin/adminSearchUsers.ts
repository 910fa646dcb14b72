/*
 * Asks the server for one page of members matching a search and turns the loosely shaped answer
 * into typed rows and a total. Each entry is read by `readRow`, which accepts either spelling of
 * the id and of the username.
 */
import { mainApi } from '@/core/http/apiClient';
import { readId, readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';

export interface AdminUserRow {
  id: string;
  username: string;
  email?: string;
  role?: number;
  status?: string;
  numberOfFollower?: number;
  createdAt?: string;
}

const PAGE_SIZE = 20;

function readRow(value: unknown): AdminUserRow | undefined {
  const row = readRecord(value);
  const id = readId(row.id ?? row._id);
  // A row is useless without its id, so an entry with neither `id` nor `_id` gives undefined.
  if (!id) return undefined;
  return {
    id,
    username: readText(row.username) ?? readText(row.userName) ?? '',
    email: readText(row.email),
    role: readNumber(row.role),
    status: readText(row.status),
    numberOfFollower: readNumber(row.numberOfFollower),
    createdAt: readText(row.createdAt),
  };
}

/** The server refuses everybody but administrators with a 403. */
export async function adminSearchUsers(search: string, page = 1) {
  const params = { page, limit: PAGE_SIZE, search: search.trim() || undefined };
  const body = readRecord(unwrapData(await mainApi.get('admin/user', { params })));
  const users = readList(body.users ?? body.list, readRow);
  // Without a total in the answer, the rows of this page are counted instead.
  return { users, total: readNumber(readRecord(body.pagination).total ?? body.total) ?? users.length };
}
