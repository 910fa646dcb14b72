/*
 * Offers the two ways on after an order: to the list of orders, or back to shopping.
 */
import { getFeature } from '@/config/appConfigStore';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BigButton } from '@/ui/buttons/BigButton';
import { P } from '@/ui/theme/P';

import { orderTexts } from './orderTexts';

/**
 * The feature is read at each press, and without it the button leads to screens.app.
 */
const keepShopping = () => (getFeature('zibboTab') ? navigate(screens.zibbo) : navigate(screens.app));

export function AfterOrderButtons() {
  return (
    <>
      <BigButton
        title={orderTexts.seeOrders}
        icon="list"
        onPress={() => navigate(screens.myOrder, { isBackHome: true })}
      />
      <BigButton title={orderTexts.keepShopping} color={P.surface} textColor={P.ink} onPress={keepShopping} />
    </>
  );
}
