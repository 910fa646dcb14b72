type QueryValue = string | number | boolean | null | undefined;

export type Query = Record<string, QueryValue | readonly QueryValue[]>;

/** "?a=1&b=2" in the record's order. A list repeats its name, and a member without a value is left out. */
export function queryText(query: Query): string {
  const parts = Object.entries(query).flatMap(([name, values]) =>
    [values]
      .flat()
      .flatMap((value) => (value == null || value === '' ? [] : `${name}=${encodeURIComponent(value)}`)),
  );
  return parts.length > 0 ? `?${parts.join('&')}` : '';
}
