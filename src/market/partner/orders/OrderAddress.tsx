/*
 * Prints the delivery address of an order in a framed card, one line for each part that is filled
 * in.
 */
import { compact } from 'es-toolkit';

import { usePack } from '@/i18n/usePack';
import type { PartnerOrder } from '@/market/partner/client/PartnerOrder';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Text } from '@/ui/primitives';

import { partnerOrderStrings } from './partnerOrderStrings';

export function OrderAddress({ address }: { address: NonNullable<PartnerOrder['address']> }) {
  const { soShipTo } = usePack(partnerOrderStrings);
  const { firstName, lastName, postalCode, city, province, country } = address;
  // Empty parts leave no gaps: with no province, '20121' and 'Milano' give '20121 Milano'. A line
  // that ends up empty, such as a name with neither part, is dropped by the second compact below.
  const lines = [
    `${firstName} ${lastName}`.trim(),
    address.address,
    compact([postalCode, city, province]).join(' '),
    country,
  ];
  return (
    <FramedCard>
      <Text style={cs.mono}>{soShipTo}</Text>
      {compact(lines).map((line) => (
        <Text key={line} style={cs.body}>
          {line}
        </Text>
      ))}
    </FramedCard>
  );
}
