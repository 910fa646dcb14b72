import type { Page } from '@playwright/test';

type Item = Record<string, unknown>;

const FIRST_INVENTED_ID = 1_000_000;
const MINUTE_MS = 60_000;

function listsIn(value: unknown): Item[][] {
  if (Array.isArray(value)) return [value];
  return typeof value === 'object' && value !== null ? Object.values(value).flatMap(listsIn) : [];
}

const timeOf = (item: Item | undefined) => Date.parse(String(item?.createdAt));

/**
 * Each lap of copies is older than the one before. With equal dates, a screen that sorts would put all
 * copies of one item together, and a long list would begin with other rows than a short one.
 */
function copyAt(originals: Item[], index: number): Item {
  const original = originals[index % originals.length];
  const times = originals.map(timeOf);
  const lapMs = Math.max(...times) - Math.min(...times) + MINUTE_MS;
  const time = timeOf(original) - Math.floor(index / originals.length) * lapMs;
  return {
    ...original,
    ...(Number.isFinite(time) && { createdAt: new Date(time).toISOString() }),
    id: FIRST_INVENTED_ID - index,
    clientId: undefined,
  };
}

/** Makes the answers of a path hold `count` items, by repeating their own under new ids. The query may be narrowed too. */
export async function inflate(page: Page, path: RegExp, count: number, query = '') {
  await page.route(
    ({ pathname, search }) => path.test(pathname) && search.includes(query),
    async (route) => {
      const response = await route.fetch();
      const json: unknown = await response.json();
      const [list = []] = listsIn(json).toSorted((a, b) => b.length - a.length);
      const originals = [...list];
      while (originals.length > 0 && list.length < count) list.push(copyAt(originals, list.length));
      await route.fulfill({ response, json });
    },
  );
}
