/*
 * Shows the sheet of actions for one campaign and carries out the chosen one. Reactivating only
 * opens another screen, deleting asks and checks first, and the other three share one path driven
 * by the ROWS table. Deletions and status changes go through one queue, so they reach the server
 * in the order chosen. Each ends with a toast and a reload through onChange, and so does a
 * failure.
 */
import { campaignError } from '@/ads/campaigns/campaignError';
import type { CampaignAction } from '@/ads/campaigns/campaignStatus';
import { campaignStrings } from '@/ads/campaigns/campaignStrings';
import { fetchStoreCampaigns, isStandingAsSeen } from '@/ads/campaigns/create/storeCampaigns';
import type { StoreCampaign } from '@/ads/campaigns/StoreCampaign';
import { Advertise } from '@/core/api/Advertise';
import { untilGone } from '@/core/http/isGone';
import { answerOr } from '@/core/sending/answerOr';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { createAccountStore } from '@/lib/createAccountStore';
import { createQueue } from '@/lib/createQueue';
import { useSubmit } from '@/lib/useSubmit';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { confirmAlert } from '@/platform/confirmAlert';
import type { IconName } from '@/ui/icons/Icon';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import type { MountedSheet } from '@/ui/overlays/SheetHost';
import { toast } from '@/ui/toast';

/**
 * Only the first three carry send, status and done, because delete and reactivate have branches of
 * their own in the submit handler. Keeping the literal types lets ROWS[action] have those fields
 * once the two are ruled out. The status is what the server's list should show after the action,
 * and the check after a lost answer compares against it.
 */
const ROWS = {
  activate: {
    icon: 'play',
    label: 'activecamp',
    done: 'activeDone',
    status: 'Active',
    send: Advertise.activeCamapign,
  },
  cancel: {
    icon: 'x-circle',
    label: 'cancelcamp',
    done: 'cancelDone',
    status: 'Cancel',
    send: Advertise.cancelCamapign,
  },
  stop: {
    icon: 'pause',
    label: 'stopcamp',
    done: 'stopDone',
    status: 'Stop',
    send: Advertise.stopCamapign,
  },
  delete: { icon: 'trash-2', label: 'deletecamp' },
  reactivate: { icon: 'refresh-cw', label: 'reactivatedcamp' },
} as const satisfies Record<
  CampaignAction,
  { icon: IconName; label: string; done?: string; status?: string; send?: unknown }
>;

/** A second choice may come while the first is still on its way. The last one must hold. */
const inTurn = createAccountStore(createQueue);

interface Props {
  campaign: StoreCampaign;
  actions: readonly CampaignAction[];
  sheet: MountedSheet;
  onChange: () => Promise<void>;
}

export function CampaignActions({ campaign, actions, sheet, onChange }: Props) {
  const common = useStrings();
  const strings = usePack(campaignStrings);

  const { submit } = useSubmit(
    async (action: CampaignAction) => {
      // Nothing is sent here, so there is no toast and no reload. The campaign goes along as the
      // next screen's starting terms.
      if (action === 'reactivate') return navigate(screens.Reactivatedata, { productData: campaign });
      if (action === 'delete') {
        const isAgreed = await confirmAlert({
          title: strings.deletecamp,
          message: common.cantBeUndone,
          confirmText: common.delete,
          cancelText: common.cancel,
          destructive: true,
        });
        if (!isAgreed) return;
        // Comes after the question, since the status may change while the alert is open. A false
        // result ends the deletion before anything is sent.
        if (!(await isStandingAsSeen(campaign, onChange))) return;
        // A function and not a started request, so that it can be called later and more than once.
        const send = () => Advertise.deleteCampaign({ campaignIds: [campaign.id] });
        const remove = () => untilGone(answerOrRepeat(['store campaign', campaign.id], send));
        // The queue gets the function itself, so the deletion starts only at its turn. If it
        // resolves to a text, that is shown, and null or undefined gives the usual message.
        toast.show((await inTurn.get()(remove)) ?? strings.deleteDone);
      } else {
        const { send, status, done } = ROWS[action];
        // The request is made inside the queued function. Calling send outside it would let a
        // second choice overtake the first.
        await inTurn.get()(() =>
          answerOr(send(campaign.id), async () => {
            // Looks in a fresh list for whether the change took hold. After "stop", a campaign now
            // at "Stop" gives true. Another status, or a campaign not in the list, compares as
            // false and is turned into undefined, which stands for no answer.
            const now = (await fetchStoreCampaigns()).find(({ id }) => id === campaign.id);
            return now?.status === status || undefined;
          }),
        );
        // Reached only when the queued work resolves. A rejection goes to the error handler below
        // instead.
        toast.show(strings[done]);
      }
      return onChange();
    },
    (error) => {
      toast.show(campaignError(error));
      // It may have been done without an answer.
      void onChange();
    },
  );

  // Each row closes the sheet before it submits, since deleting opens an alert and reactivating
  // opens a screen.
  return (
    <BrandActionSheet {...sheet.props} eyebrow={strings.campaignActions} cancelLabel={common.cancel}>
      {actions.map((action) => (
        <BrandSheetRow
          key={action}
          danger={action === 'delete'}
          last={action === actions.at(-1)}
          icon={ROWS[action].icon}
          label={strings[ROWS[action].label]}
          onPress={() => sheet.closeThen(() => submit(action))}
        />
      ))}
    </BrandActionSheet>
  );
}
