import { useState } from 'react';

import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';

interface Source {
  name: string;
  active: (signal: AbortSignal) => Promise<{ status: string } | null>;
  isActive: (status: string) => boolean;
}

interface Standing {
  isApproved: boolean;
  hasApplied: boolean;
}

/**
 * Whoever has a job in hand can end it, also when a paper has run out or is under review by then, and the screen was
 * closed meanwhile.
 */
export function useHasWork({ name, active, isActive }: Source, { isApproved, hasApplied }: Standing) {
  const [isAtWork, setAtWork] = useState(false);
  const left = useLoad(hasApplied && !isApproved ? [name, 'left'] : null, active);
  useOnChange(isAtWork, left.reload);
  const hasLeft = left.data ? isActive(left.data.status) : false;
  return { isAtWork, setAtWork, hasWork: isApproved || isAtWork || hasLeft };
}
