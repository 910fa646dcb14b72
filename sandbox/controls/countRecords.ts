const isTold = (value: unknown, text: string): boolean =>
  typeof value === 'string'
    ? value.includes(text)
    : Array.isArray(value) && value.some((item) => isTold(item, text));

/** How many records below `roots`, but for `leftOut`, have a text of their own, or a list of texts, that contains `text`. */
export function countRecords(roots: object[], text: string, leftOut: object[]): number {
  const visited = new Set(leftOut);

  function count(value: unknown): number {
    if (typeof value !== 'object' || value === null || visited.has(value)) return 0;
    visited.add(value);
    const members: unknown[] =
      value instanceof Map || value instanceof Set ? [...value.values()] : Object.values(value);
    const isOne = !Array.isArray(value) && members.some((member) => isTold(member, text));
    return members.reduce<number>((sum, member) => sum + count(member), isOne ? 1 : 0);
  }

  return roots.reduce((sum, root) => sum + count(root), 0);
}
