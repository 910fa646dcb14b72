import { getPack } from '@/i18n/usePack';
import type { UnseenFailure } from '@/lib/createFormLink';
import { toast } from '@/ui/toast';

import { formStrings } from './formStrings';
import { isNotSent } from './isNotSent';

const tell = (title: string | undefined, text: string) =>
  toast.show(title ? `${title}: ${text}` : text, toast.LONG);

/** For a member who has left the form called `title`, or looks at something else. */
export function tellUnseenFailure({ error, isKept }: UnseenFailure, title?: string) {
  const { notSent, maybeSent, stillThere } = getPack(formStrings);
  const ending = isNotSent(error) ? notSent : maybeSent;
  tell(title, isKept ? `${ending} ${stillThere}` : ending);
}

export const tellUnseenSuccess = (title?: string) => tell(title, getPack(formStrings).sent);
