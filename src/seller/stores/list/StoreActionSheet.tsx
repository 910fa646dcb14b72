/*
 * Lists what a seller can do with one store, as rows of an action sheet. A row leads to another
 * screen, hands the store on for sponsoring, or reports a StatusAction to the owner, which does
 * the work. Each of them goes through `closeThen`, so the next step is tied to the closing of this
 * sheet. The store's present status decides which status rows appear.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { StoreRecord } from '@/market/store/StoreRecord';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import type { useSheet } from '@/ui/overlays/useSheet';

import { storesStrings } from './storesStrings';

/** What can be done to a store's status, by the names that the list's dispatcher knows. */
export type StatusAction = 'Active' | 'Invisible' | 'Draft' | 'Close store' | 'Close' | 'Delete Store';

interface Props {
  /**
   * The whole handle is passed, since the rows need `closeThen` besides the props that go to the
   * sheet itself.
   */
  sheet: ReturnType<typeof useSheet>;
  store: StoreRecord | undefined;
  /**
   * The names are easy to mix up: 'Close store' asks to close, whereas 'Close' is sent by the
   * reopen row, after the status that the store has at that time.
   */
  onStatusAction: (action: StatusAction) => void;
  onSponsor: (store: StoreRecord) => void;
}

export function StoreActionSheet({ sheet, store, onStatusAction, onSponsor }: Props) {
  const { cancel } = useStrings();
  const strings = usePack(storesStrings);
  // Stays below the hooks, because React needs the same hooks in the same order whether or not
  // there is a store.
  if (!store) return null;
  // 'Active' offers hide, draft and close; 'Invisible' adds activate to these; 'Draft' offers
  // activate and close; 'Close' offers draft and reopen.
  const { id: storeId, status } = store;
  // Returns a handler and does nothing yet. Some actions open a further sheet, which is why they
  // are given to `closeThen` and not run beside it.
  const act = (action: StatusAction) => () => sheet.closeThen(() => onStatusAction(action));
  const open = (go: () => void) => () => sheet.closeThen(go);

  return (
    <BrandActionSheet
      {...sheet.props}
      eyebrow={store.name}
      cancelLabel={cancel}
      danger={
        <BrandSheetRow danger last icon="trash-2" label={strings.deleteStore} onPress={act('Delete Store')} />
      }
    >
      <BrandSheetRow
        icon="edit-2"
        label={strings.editStore}
        onPress={open(() => navigate(screens.addstore, { data: store }))}
      />
      <BrandSheetRow
        icon="users"
        label={strings.team}
        onPress={open(() => navigate(screens.storeTeam, { storeId }))}
      />
      <BrandSheetRow
        icon="bar-chart-2"
        label={strings.teamSales}
        onPress={open(() => navigate(screens.storeSales, { storeId }))}
      />
      <BrandSheetRow
        icon="link"
        label={strings.connectors}
        onPress={open(() => navigate(screens.shopConnectors, { storeId }))}
      />
      <BrandSheetRow icon="star" label={strings.sponsorStore} onPress={open(() => onSponsor(store))} />
      <BrandSheetRow
        icon="volume-2"
        label={strings.storeCampaigns}
        onPress={open(() => navigate(screens.advertisStore))}
      />
      {status !== 'Active' && status !== 'Close' && (
        <BrandSheetRow icon="check-circle" label={strings.activate} onPress={act('Active')} />
      )}
      {(status === 'Active' || status === 'Invisible') && (
        <BrandSheetRow icon="eye-off" label={strings.hide} onPress={act('Invisible')} />
      )}
      {status !== 'Draft' && <BrandSheetRow icon="file-text" label={strings.draft} onPress={act('Draft')} />}
      {status === 'Close' ? (
        <BrandSheetRow last icon="unlock" label={strings.reopen} onPress={act('Close')} />
      ) : (
        <BrandSheetRow last icon="lock" label={strings.close} onPress={act('Close store')} />
      )}
    </BrandActionSheet>
  );
}
