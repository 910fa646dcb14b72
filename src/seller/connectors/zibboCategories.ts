import { readId, readList, readRecord, readText, unwrapData, type UnknownRecord } from '@/lib/read';

/** Lists' own names for "any category". What lies under them is left out too. */
const NO_CATEGORY = new Set(['All', 'Auto']);

export interface ZibboCategoryOption {
  id: string;
  /** With the name of the category that it lies in: "Home › Lamps". */
  name: string;
}

const childrenOf = ({ subCategories, children }: UnknownRecord) =>
  Array.isArray(subCategories) ? subCategories : children;

/** The tree of the marketplace's categories as one list, each below the one that it lies in. */
export function readZibboCategories(value: unknown): ZibboCategoryOption[] {
  const taken = new Set<string>();

  const listUnder = (nodes: unknown, parent?: string): ZibboCategoryOption[] =>
    readList(nodes, (node) => {
      const raw = readRecord(node);
      const id = readId(raw.id);
      const name = readText(raw.name)?.trim();
      if (!id || !name || NO_CATEGORY.has(name) || taken.has(id)) return undefined;
      taken.add(id);
      return [{ id, name: parent ? `${parent} › ${name}` : name }, ...listUnder(childrenOf(raw), name)];
    }).flat();

  return listUnder(unwrapData(value));
}
