import { useEffect, useRef } from 'react';

/** Reads the value of the latest drawing, for work that goes on while the component is drawn anew. */
export function useNewest<Value>(value: Value): () => Value {
  const newest = useRef(value);
  useEffect(() => {
    newest.current = value;
  });
  return () => newest.current;
}
