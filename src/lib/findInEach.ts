/** What one of several searches has found is worth showing when another fails; nothing is not. */
export async function findInEach<Lists extends readonly unknown[][]>(
  ...searches: { [Each in keyof Lists]: Promise<Lists[Each]> }
): Promise<Lists> {
  const lists = await Promise.all(searches.map((search) => search.catch(() => [])));
  if (lists.every(({ length }) => length === 0)) await Promise.all(searches);
  return lists as unknown as Lists;
}
