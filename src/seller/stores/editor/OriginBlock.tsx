/*
 * Shows the address that a store's parcels leave from and opens a sheet to set or change it. The
 * sheet hands back what it has saved, and the block shows that from then on in place of the
 * address in the store's record.
 */
import { compact } from 'es-toolkit';
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import type { StoreAddress, StoreRecord } from '@/market/store/StoreRecord';
import { sb } from '@/seller/kit/sb';
import { OriginAddressSheet } from '@/seller/stores/origin/OriginAddressSheet';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { useSheet } from '@/ui/overlays/useSheet';
import { Text } from '@/ui/primitives';

import { storeEditorStrings } from './storeEditorStrings';

/** Where the store's parcels leave from, which is saved apart from the store. */
export function OriginBlock({ store }: { store: StoreRecord }) {
  const strings = usePack(storeEditorStrings);
  const sheet = useSheet();
  // Undefined until the sheet has saved an address.
  const [saved, setSaved] = useState<StoreAddress>();
  // The saved one goes first, since the record passed in may still have the former address.
  const origin = saved ?? store.StoreAddress;
  // Missing parts leave no stray commas: without a postal code, the street is followed directly by
  // the city. An origin with no parts at all gives an empty text, which counts below as no
  // address.
  const address =
    origin && compact([origin.address, origin.PostalCode, origin.city, origin.country]).join(', ');

  return (
    <>
      <Text style={sb.meta}>{strings.originHint}</Text>
      <Text style={sb.body}>{address || strings.originNone}</Text>
      <BrandButton
        small
        variant="secondary"
        icon="map-pin"
        title={address ? strings.originChange : strings.originSet}
        onPress={sheet.open}
      />
      <OriginAddressSheet {...sheet.props} storeId={store.id} storeName={store.name} onSaved={setSaved} />
    </>
  );
}
