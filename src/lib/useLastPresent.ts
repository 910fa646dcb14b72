import { useState } from 'react';

/** `value`, or the one before once it is gone: what a sheet goes on showing while it slides away. */
export function useLastPresent<Value>(value: Value | null | undefined): Value | undefined {
  const [last, setLast] = useState(value ?? undefined);
  if (value != null && value !== last) setLast(value);
  return value ?? last;
}
