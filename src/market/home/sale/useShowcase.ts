import { useState } from 'react';

import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';

import { BlackFridayApi, type Showcase } from './BlackFridayApi';

/** The offers of the chosen day and category. The last answer stands while the next loads, and if that one fails. */
export function useShowcase(initialDay: string | undefined) {
  const [day, setDay] = useState(initialDay);
  const [categoryId, setCategoryId] = useState<string>();
  useOnChange(initialDay ?? '', () => initialDay && setDay(initialDay));

  const { data, status } = useLoad([day, categoryId], () => BlackFridayApi.showcase({ categoryId, day }));
  const [showcase, setShowcase] = useState<Showcase>();
  if (data && data !== showcase) setShowcase(data);

  return { showcase, isLoading: status === 'loading', day, setDay, categoryId, setCategoryId };
}
