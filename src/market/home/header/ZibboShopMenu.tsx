/*
 * Lists the member's shop pages in a sheet, with the buyer home first and selling last. Each row
 * hands its action to closeThen, which is tied to onClose, and the sheet's onHidden tells the same
 * helper when the sheet has gone. Both ends of that link are needed, or a chosen action would have
 * no signal to run on.
 */
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { homeStrings } from '@/market/home/homeStrings';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Avatar } from '@/ui/images/Avatar';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import { Sheet } from '@/ui/overlays/Sheet';
import { useAfterHidden } from '@/ui/overlays/useAfterHidden';
import { ListRow } from '@/ui/rows/ListRow';

/**
 * The labels are keys of homeStrings, not texts, and they serve as React keys too, so each must be
 * unique. The const assertion keeps them as literal types, which lets the lookup strings[label] be
 * type-checked.
 */
const ITEMS = [
  { icon: 'file-text', label: 'orders', route: screens.myOrder },
  { icon: 'bell', label: 'messages', route: screens.notificationScreens },
  { icon: 'bookmark', label: 'favourites', route: screens.whishlist },
  { icon: 'tag', label: 'offers', route: screens.giftCards },
  { icon: 'clock', label: 'history', route: screens.History },
  { icon: 'map-pin', label: 'address', route: screens.address },
  { icon: 'credit-card', label: 'payment', route: screens.myWallet },
  { icon: 'help-circle', label: 'help', route: screens.Helpcenter },
] as const;

interface Props {
  visible: boolean;
  onClose: () => void;
  onSell: () => void;
}

/** A choice takes effect once the sheet has gone. */
export function ZibboShopMenu({ visible, onClose, onSell }: Props) {
  const strings = usePack(homeStrings);
  // May be absent, hence the optional avatar.
  const user = useCurrentUser();
  const { closeThen, onHidden } = useAfterHidden(onClose);

  return (
    <Sheet visible={visible} onClose={onClose} onHidden={onHidden} label={strings.shopMenu}>
      <ListRow
        chevron
        leading={<Avatar uri={user?.avatarUrl} />}
        title={strings.buyerHome}
        subtitle={strings.buyerHomeHint}
        onPress={() => closeThen(() => navigate(extraScreens.buyerHomePage))}
      />
      {ITEMS.map(({ icon, label, route }) => (
        <BrandSheetRow
          key={label}
          icon={icon}
          label={strings[label]}
          onPress={() => closeThen(() => navigate(route))}
        />
      ))}
      <BrandSheetRow last icon="shopping-bag" label={strings.sell} onPress={() => closeThen(onSell)} />
    </Sheet>
  );
}
