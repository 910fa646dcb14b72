import { useState } from 'react';

import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

import { BlackFridayApi, type Showcase } from './BlackFridayApi';

/**
 * The offers of the chosen day and category. The last answer stands while the next loads, and if that one
 * fails. It asks again when the member comes back, and along with a pull on the page around it, but not by itself: a
 * sale that came then would push away what stands below.
 */
export function useShowcase(initialDay: string | undefined, isPulled: boolean) {
  const [day, setDay] = useState(initialDay);
  const [categoryId, setCategoryId] = useState<string>();
  useOnChange(initialDay ?? '', () => initialDay && setDay(initialDay));

  const { data, status, error, reload } = useLoad([day, categoryId], () =>
    BlackFridayApi.showcase({ categoryId, day }),
  );
  const [showcase, setShowcase] = useState<Showcase>();
  if (data && data !== showcase) setShowcase(data);
  useOnReturn(useIsWatched(), reload);
  useOnChange(isPulled, () => isPulled && reload());

  return {
    showcase,
    status,
    hasFailed: status === 'failed' && error !== undefined,
    reload,
    day,
    setDay,
    categoryId,
    setCategoryId,
  };
}
