/*
 * Gives the order screen one way out, shared by its header and the back button.
 */
import { extraScreens } from '@/navigation/extraScreens';
import { goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useBackButton } from '@/navigation/useBackButton';
import { useRouteParams } from '@/navigation/useRouteParams';

/** Right after a purchase the way back skips the checkout. */
export function useLeaveOrders() {
  const { isBackHome } = useRouteParams(screens.myOrder);
  const leave = () => (isBackHome ? navigate(extraScreens.buyerHome) : goBack());
  // Registers the same function that is returned, so both lead to one place.
  useBackButton(leave);
  return leave;
}
