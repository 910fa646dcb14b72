import { useAppSelector } from '@/core/store/useAppSelector';
import { useToday } from '@/lib/useToday';

import { monthOf } from './fetchSellerInfo';
import type { SellerAnalytics } from './SellerInfo';

/** This month's figures as they were last loaded. The phone may still keep those of an earlier one. */
export function useMonthFigures(): Partial<SellerAnalytics> {
  const kept = useAppSelector((state) => state.appReducer.analytics);
  const month = monthOf(new Date(useToday()));
  return kept.month === month ? kept : {};
}
