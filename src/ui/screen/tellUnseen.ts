import { isRefusal } from '@/core/http/readFailure';
import { getPack } from '@/i18n/usePack';
import type { UnseenFailure } from '@/lib/createFormLink';
import { NeverSentError } from '@/lib/usePrepared';
import { toast } from '@/ui/toast';

import { formStrings } from './formStrings';

const tell = (title: string | undefined, text: string) =>
  toast.show(title ? `${title}: ${text}` : text, toast.LONG);

/** For a member who has left the form called `title`, or looks at something else. */
export function tellUnseenFailure({ error, isKept }: UnseenFailure, title?: string) {
  const { notSent, maybeSent, stillThere } = getPack(formStrings);
  const isCertain = isRefusal(error) || error instanceof NeverSentError;
  const ending = isCertain ? notSent : maybeSent;
  tell(title, isKept ? `${ending} ${stillThere}` : ending);
}

export const tellUnseenSuccess = (title?: string) => tell(title, getPack(formStrings).sent);
