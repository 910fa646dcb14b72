import { mainApi } from '@/core/http/apiClient';
import { isRefusal } from '@/core/http/readFailure';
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

/** The name may have been saved although the answer was lost, so the server is asked before it counts as failed. */
export async function saveInviter(code: string): Promise<InviterStatus> {
  try {
    return readStatus(await mainApi.post(PATH, { code }, { timeoutMs: 10_000 }));
  } catch (error) {
    const status = isRefusal(error) ? null : await fetchInviter().catch(() => null);
    if (!status?.inviterName) throw error;
    return status;
  }
}
