/** The address to ship to: one added since `knownIds` were read, else the current one while it is there, else the first. */
export function pickAddressId(
  addresses: readonly { id: string }[],
  knownIds: readonly number[] = [],
  current?: number,
): number | null {
  const ids = addresses.map(({ id }) => Number(id)).filter((id) => Number.isFinite(id) && id > 0);
  const added = knownIds.length > 0 ? ids.find((id) => !knownIds.includes(id)) : undefined;
  if (added !== undefined) return added;
  return current !== undefined && ids.includes(current) ? current : (ids[0] ?? null);
}
