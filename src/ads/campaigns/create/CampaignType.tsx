/*
 * Offers the two kinds of campaign as cards and opens the picker for the one pressed. What it
 * hands on is the index in `KINDS`: 0 for products and 1 for stores. `SelectProduct` only asks
 * whether that number is zero, so swapping the two entries would open the wrong picker.
 */
import { campaignStrings } from '@/ads/campaigns/campaignStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/** The place in the list is the type that the picker takes. */
const KINDS = [
  { icon: 'package', title: 'Sponsoredproducts', use: 'Productdec' },
  { icon: 'shopping-bag', title: 'Storespotlight', use: 'Storedec' },
] as const;

/**
 * `title` and `use` are keys into the strings, not texts to show. Both buttons read the same, so
 * the accessibility label adds the title of the kind to tell them apart.
 */
export function CampaignType() {
  const { continue: goOn } = useStrings();
  const strings = usePack(campaignStrings);
  return (
    <BrandScreen eyebrow={strings.sellerMode} title={strings.Choosecampaigntype} contentStyle={{ gap: 20 }}>
      {KINDS.map(({ icon, title, use }, type) => (
        <Card bold key={title} style={{ gap: 10 }}>
          <Icon name={icon} size={44} color={P.redText} />
          <Typography role="heading" variant="title">
            {strings[title]}
          </Typography>
          <Typography>{strings[use]}</Typography>
          <BrandButton
            title={goOn}
            accessibilityLabel={`${goOn}: ${strings[title]}`}
            onPress={() => navigate(screens.selectProduct, { type })}
          />
        </Card>
      ))}
    </BrandScreen>
  );
}
