import { replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { watchScreen } from '@/navigation/watchScreen';
import { showAlert } from '@/platform/alert';
import { toast } from '@/ui/toast';

/** Goes on to the new connection, and says what came of it. That is all for a seller who has left meanwhile. */
export async function finishSetup(title: string, connect: () => Promise<{ id: string; message: string }>) {
  const isStillHere = watchScreen();
  const { id, message } = await connect();
  if (!isStillHere()) return toast.show(message, toast.LONG);
  showAlert({ title, message });
  replace(screens.shopConnectorDetail, { connectionId: id });
}
