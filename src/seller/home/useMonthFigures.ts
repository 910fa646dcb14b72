import { useState } from 'react';

import { useAppSelector } from '@/core/store/useAppSelector';

import { monthOf } from './fetchSellerInfo';
import type { SellerAnalytics } from './SellerInfo';

/** This month's figures as they were last loaded. The phone may still keep those of an earlier one. */
export function useMonthFigures(): Partial<SellerAnalytics> {
  const kept = useAppSelector((state) => state.appReducer.analytics);
  const [month] = useState(() => monthOf(new Date()));
  return kept.month === month ? kept : {};
}
