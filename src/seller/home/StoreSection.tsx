/*
 * Shows the seller's stores as a shelf, or an invitation to create the first one. Cards and add
 * buttons go through `openEditor` to the same screen, with a record to edit a store and without
 * one to create it. The `ZibboAiEntry` stands above in both cases, as a card when there is no
 * store.
 */
import { compact } from 'es-toolkit';

import { ZibboAiEntry } from '@/ai/shop/ZibboAiEntry';
import { dotted } from '@/core/format/dotted';
import type { StringsOf } from '@/i18n/definePack';
import type { StoreRecord } from '@/market/store/StoreRecord';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandEmptyCard } from '@/seller/kit/BrandEmptyCard';
import { StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { StorefrontIcon } from './homeIcons';
import type { sellerHomeStrings } from './sellerHomeStrings';
import { Shelf, ShelfCard } from './Shelf';

/**
 * Further stores are cut from the shelf; the "view all" link of the page leads to the stores
 * screen.
 */
const MAX_SHOWN = 5;

/**
 * Without a record the screen gets no params at all, rather than an object with an empty `data`.
 * Callers wrap it in an arrow function so that the press event is not taken for a record.
 */
const openEditor = (data?: StoreRecord) => navigate(screens.addstore, data && { data });

// The unit is English in every language.
function metaOf({ ProductLength, StoreAddress }: StoreRecord): string {
  // A missing part takes its comma with it: a city without a country gives just the city.
  const place = compact([StoreAddress?.city, StoreAddress?.country]).join(', ');
  // Just 1 takes the singular, so an empty store reads "0 products".
  return dotted(`${ProductLength} ${ProductLength === 1 ? 'product' : 'products'}`, place);
}

interface Props {
  strings: StringsOf<typeof sellerHomeStrings>;
  data?: StoreRecord[];
}

/**
 * A missing list counts as empty and leads to the invitation.
 */
export function StoreSection({ strings, data = [] }: Props) {
  const icon = <StorefrontIcon size={30} color={P.onYellow} accent={P.onYellow} />;
  if (data.length === 0)
    return (
      <>
        <ZibboAiEntry variant="card" style={styles.invitation} />
        <BrandEmptyCard
          icon={icon}
          headline={strings.createStore}
          lede={strings.sellerStoreLede}
          ctaLabel={strings.addStore}
          onPress={() => openEditor()}
        />
      </>
    );

  return (
    <>
      <ZibboAiEntry style={styles.invitation} />
      <Shelf addIcon={icon} addLabel={strings.addStore} onAdd={() => openEditor()}>
        {data.slice(0, MAX_SHOWN).map((store) => (
          <ShelfCard
            key={store.id}
            picture={store.avatar}
            title={store.name}
            meta={metaOf(store)}
            onPress={() => openEditor(store)}
          />
        ))}
      </Shelf>
    </>
  );
}

const styles = StyleSheet.create({ invitation: { marginHorizontal: 20, marginBottom: 12 } });
