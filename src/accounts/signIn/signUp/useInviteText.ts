import { useEffect, useState } from 'react';

import { getPendingRefCode, subscribePendingRefCode } from '@/core/referral/pendingRefCode';

/** What the invite field holds: the pending code, also one that arrives while it shows, until the member types. */
export function useInviteText() {
  const [text, setText] = useState('');

  useEffect(() => {
    let filledIn = '';
    function fillIn(code: string) {
      const earlier = filledIn;
      filledIn = code;
      setText((shown) => (!shown || shown === earlier ? code : shown));
    }
    const stop = subscribePendingRefCode(fillIn);
    void getPendingRefCode().then((code) => {
      if (code && !filledIn) fillIn(code);
    });
    return stop;
  }, []);

  return [text, setText] as const;
}
