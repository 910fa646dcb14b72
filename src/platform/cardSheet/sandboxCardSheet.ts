import type { CardSheet } from '@/platform/cardSheet';
import { confirmAlert } from '@/platform/confirmAlert';
import { recordSandboxCall, sandboxControls } from '@/platform/sandbox/recordSandboxCall';

let clientSecret: string | undefined;

/** An alert in place of the provider's sheet. Paying tells the sandbox, as the provider would tell the back end. */
export const sandboxCardSheet: CardSheet = {
  async initialise() {},
  async prepare(settings) {
    clientSecret = settings.paymentIntentClientSecret;
    recordSandboxCall('cardSheet', 'prepare', settings);
    return undefined;
  },
  async present() {
    const isPaid = await confirmAlert({
      title: 'Test card',
      message: '•••• 4242. No real money moves.',
      confirmText: 'Pay',
      cancelText: 'Cancel',
    });
    if (!isPaid) return { code: 'Canceled' };
    await sandboxControls.post('card/pay', { clientSecret });
    return undefined;
  },
};
