import { useEffect, useState } from 'react';

/**
 * `value`, once it has stood still for `delayMs`. Put it in a load's key to search as the member types.
 * The first value counts at once unless `initial` stands in for it.
 */
export function useDebouncedValue<Value>(value: Value, delayMs: number, initial = value): Value {
  const [settled, setSettled] = useState(initial);

  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), delayMs);
    return () => clearTimeout(timer);
  }, [value, delayMs]);

  return settled;
}
