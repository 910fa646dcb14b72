/*
 * Keeps the seller's unsaved category choices apart from the matches already stored, and lays them
 * over those whenever a match is read or the map is built. Saving therefore takes `mapOf` first
 * and `forget` only once the server has accepted it.
 */
import { useState } from 'react';

import { lookUp } from '@/i18n/lookUp';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { type ConnectionDetail, storedMatch } from '@/seller/connectors/ShopConnection';
import { type Mapping, ShopConnectors } from '@/seller/connectors/ShopConnectors';
import { useShopConnectorsStrings } from '@/seller/connectors/shopConnectorsText';

type SiteCategory = ConnectionDetail['categories'][number];

/** Which of our categories the products of each of the site's categories go to. */
export function useCategoryMatches(isShown: boolean) {
  const { t } = useShopConnectorsStrings();
  const strings = useStrings();
  // Without a key there is nothing to load, so the request waits until the tab is shown.
  const ours = useLoad(isShown ? ['zibbo-categories'] : null, ShopConnectors.zibboCategories);
  const [chosen, setChosen] = useState<Mapping>({});

  // Each level is looked up alone, and one without a translation keeps its name while the others
  // change.
  const translated = (path: string) =>
    path
      .split(' › ')
      .map((name) => lookUp(strings, name) ?? name)
      .join(' › ');
  function matchOf(category: SiteCategory): string | null {
    // Undefined means untouched, so the stored match counts; null is a choice of its own,
    // "automatic", and must not fall back to it.
    const id = chosen[category.name];
    return id === undefined ? storedMatch(category) : id;
  }

  return {
    ours,
    choices: [
      { id: null, name: t('auto') },
      ...(ours.data ?? []).map(({ id, name }) => ({ id, name: translated(name) })),
    ],
    matchOf,
    // Builds on the latest state, so two quick choices don't overwrite each other.
    choose: (name: string, id: string | null) => setChosen((now) => ({ ...now, [name]: id })),
    isChanged: Object.keys(chosen).length > 0,
    /** The whole map, as it goes out. */
    mapOf: (newest: readonly SiteCategory[]) =>
      Object.fromEntries(newest.map((category) => [category.name, matchOf(category)])),
    forget: () => setChosen({}),
  };
}
