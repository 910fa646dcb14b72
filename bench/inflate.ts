import type { Page } from '@playwright/test';

type Item = Record<string, unknown>;

const FIRST_INVENTED_ID = 1_000_000;

function listsIn(value: unknown): Item[][] {
  if (Array.isArray(value)) return [value];
  return typeof value === 'object' && value !== null ? Object.values(value).flatMap(listsIn) : [];
}

/** Makes the answers of a path hold `count` items, by repeating their own under new ids. */
export async function inflate(page: Page, path: RegExp, count: number) {
  await page.route(
    (url) => path.test(url.pathname),
    async (route) => {
      const response = await route.fetch();
      const json: unknown = await response.json();
      const [list = []] = listsIn(json).toSorted((a, b) => b.length - a.length);
      const originals = [...list];
      for (let index = list.length; originals.length > 0 && index < count; index += 1) {
        list.push({
          ...originals[index % originals.length],
          id: FIRST_INVENTED_ID - index,
          clientId: undefined,
        });
      }
      await route.fulfill({ response, json });
    },
  );
}
