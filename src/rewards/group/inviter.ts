import { mainApi } from '@/core/http/apiClient';
import { readRecord, readText, unwrapData } from '@/lib/read';

const PATH = 'user/me/inviter';

export interface InviterStatus {
  /** The member may still name who invited them. */
  canSet: boolean;
  setUntil?: string;
  inviterName?: string;
}

function readStatus(answer: unknown): InviterStatus {
  const { canSet, setUntil, inviter } = readRecord(unwrapData(answer));
  return {
    canSet: canSet === true,
    setUntil: readText(setUntil),
    inviterName: readText(readRecord(inviter).displayName),
  };
}

export const fetchInviter = async () => readStatus(await mainApi.get(PATH, { timeoutMs: 8000 }));

export const saveInviter = async (code: string) =>
  readStatus(await mainApi.post(PATH, { code }, { timeoutMs: 10_000 }));
