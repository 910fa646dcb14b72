/*
 * Loads one connection, follows it while it syncs and runs the seller's actions on it. Each action
 * goes through `steps.run` under its own name, which the screen reads to lock buttons and show
 * errors. Answers are merged into the loaded detail, so the card changes without a full reload.
 * Where an answer may get lost, the connection's present state is read to learn whether the action
 * took effect.
 */
import { readFailure } from '@/core/http/readFailure';
import { answerOr } from '@/core/sending/answerOr';
import { usePolling } from '@/core/usePolling';
import type { Id } from '@/lib/sameId';
import { useLoad } from '@/lib/useLoad';
import { goBack } from '@/navigation/navigate';
import { useMoveOn } from '@/navigation/useMoveOn';
import { showAlert } from '@/platform/alert';
import { confirmAlert } from '@/platform/confirmAlert';
import { connectionName } from '@/seller/connectors/connectorStatus';
import type { ConnectionDetail, ShopConnection } from '@/seller/connectors/ShopConnection';
import { type Mapping, ShopConnectors } from '@/seller/connectors/ShopConnectors';
import { useShopConnectorsStrings } from '@/seller/connectors/shopConnectorsText';
import { useConnectorSteps } from '@/seller/connectors/useConnectorSteps';
import { toast } from '@/ui/toast';

/**
 * In milliseconds: the connection is checked every 3 seconds during a sync.
 */
const SYNC_CHECK_MS = 3000;

/** The server answers no more about a shop that is disconnected. */
const isGone = (id: Id) =>
  ShopConnectors.connection(id).then(
    () => false,
    (error: unknown) => readFailure(error).code === 'CONNECTION_DISCONNECTED',
  );

/** One connection, and what its seller can do to it. */
export function useConnection(id: Id) {
  const { t } = useShopConnectorsStrings();
  const moveOn = useMoveOn();
  const detail = useLoad(['shop-connection', id], () => ShopConnectors.connection(id));
  const steps = useConnectorSteps<'sync' | 'pause' | 'save' | 'disconnect'>();
  const connection = detail.data?.connection;

  // Depends on the loaded data itself: once a check brings `syncing` as false, the interval turns
  // null.
  usePolling(detail, connection?.syncing ? SYNC_CHECK_MS : null);

  // Replaces whole top-level fields such as `connection` and leaves the others, for instance the
  // logs, as they were.
  const show = (changes: Partial<ConnectionDetail>) => detail.update((now) => ({ ...now, ...changes }));

  const sync = () =>
    steps.run('sync', async () => {
      // If the start gets no answer, a connection that is syncing now counts as started; undefined
      // says that it isn't.
      const started = await answerOr(ShopConnectors.sync(id), async () => {
        const now = (await ShopConnectors.connection(id)).connection;
        return now.syncing ? now : undefined;
      });
      show({ connection: started });
      toast.show(t('syncStarted'));
    });

  const togglePause = () =>
    steps.run('pause', async () => {
      // Any status but PAUSED leads to a pause, so a connection in ERROR can be paused too.
      const status = connection?.status === 'PAUSED' ? 'ACTIVE' : 'PAUSED';
      show({ connection: await ShopConnectors.update(id, { status }) });
      // A sync may have ended meanwhile.
      await detail.reload();
    });

  // Takes a function instead of a finished map, because the map has to be built on categories read
  // only after the button is pressed.
  const saveCategories = (
    mapOf: (categories: ConnectionDetail['categories']) => Mapping,
    onSaved: () => void,
  ) =>
    steps.run('save', async () => {
      // A colleague may have matched others meanwhile.
      const { categories } = await ShopConnectors.connection(id, detail.data);
      // The choices are forgotten after this line, once the detail holds the saved matches;
      // sooner, the rows would fall back to the old ones, and a failure would lose them.
      show(await ShopConnectors.saveCategories(id, mapOf(categories)));
      onSaved();
      toast.show(t('saved'));
    });

  // Asks first, then disconnects and leaves the page. The name is taken before the request, for
  // both the question and the closing alert.
  async function disconnect(connected: ShopConnection) {
    const name = connectionName(t, connected);
    const isSure = await confirmAlert({
      title: t('disconnect'),
      message: t('confirmDisconnect', { name }),
      confirmText: t('disconnect'),
      cancelText: t('cancel'),
      destructive: true,
    });
    if (!isSure) return;
    steps.run('disconnect', async () => {
      // A failure is passed on unless the shop turns out to be disconnected already; then `answer`
      // is undefined and counts as success.
      const answer = await ShopConnectors.disconnect(id).catch(async (error: unknown) => {
        // Its answer may have got lost.
        if (!(await isGone(id))) throw error;
      });
      if (answer && !answer.ok) return steps.setError(t('errGeneric'));
      // The number of hidden products is known only from a real answer, so a lost one gets the
      // plain text.
      const message = answer ? t('disconnectedN', { n: answer.hidden }) : t('err_CONNECTION_DISCONNECTED');
      moveOn(() => {
        goBack();
        showAlert({ title: name, message });
      });
    });
  }

  return { detail, steps, sync, togglePause, saveCategories, disconnect };
}
