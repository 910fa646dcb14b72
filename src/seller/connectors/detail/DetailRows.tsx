/*
 * Draws the rows listed under the tabs of a connection: syncs, orders, products with errors and
 * category matches. The rows hold no state; each gets one entry of the connection's detail and
 * looks up its texts. Logs and orders share a head with a status pill, and a status or kind
 * unknown to the text pack is shown as the server wrote it. Only the category row reports back,
 * through `onChoose`.
 */
import type { ReactNode } from 'react';

import { dotted } from '@/core/format/dotted';
import { isWebUrl, openWebUrl } from '@/core/openWebUrl';
import { codeText, fmtDate } from '@/seller/connectors/connectorStatus';
import type { ConnectionDetail } from '@/seller/connectors/ShopConnection';
import { hasShopConnectorsKey, useShopConnectorsStrings } from '@/seller/connectors/shopConnectorsText';
import { sb } from '@/seller/kit/sb';
import { SellerPill, type SellerPillTone } from '@/seller/kit/SellerPill';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/**
 * One table serves both logs and orders, so a status that occurs in both has the same tone in
 * both. A status not listed here gets the soft tone in `Head`.
 */
const TONES: Record<string, SellerPillTone> = {
  OK: 'green',
  PARTIAL: 'yellow',
  RUNNING: 'yellow',
  ERROR: 'red',
  PENDING: 'yellow',
  PLACED: 'green',
  SHIPPED: 'green',
  DELIVERED: 'done',
  FAILED: 'red',
};

/**
 * Input for the line that heads a log or an order.
 */
interface HeadProps {
  title: string;
  /** The text of a status is the pack's for this and the status. */
  prefix: 'ord' | 'log';
  /**
   * A plain string, as the server may send a status that the text pack doesn't know.
   */
  status: string;
}

/**
 * With prefix "log" and status "ERROR" the key is "log_ERROR". The prefix lets the same status
 * read differently for a log and an order.
 */
function Head({ title, prefix, status }: HeadProps) {
  const { t } = useShopConnectorsStrings();
  const key = `${prefix}_${status}`;
  return (
    <View style={sb.between}>
      <Text style={sb.title}>{title}</Text>
      <SellerPill label={hasShopConnectorsKey(key) ? t(key) : status} tone={TONES[status] ?? 'soft'} />
    </View>
  );
}

const Row = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

/**
 * Shows the outcome of one run. The error text appears for ERROR and PARTIAL alone, because
 * `codeText` gives a generic failure even without a code or message, which would be wrong under a
 * run that went well.
 */
export function LogRow({ log }: { log: ConnectionDetail['logs'][number] }) {
  const { t, lang } = useShopConnectorsStrings();
  const { kind, status, startedAt, stats, code, message } = log;
  // Looked up before use, so that a new kind from the server still gets a title: its raw name.
  const key = `kind_${kind}`;
  return (
    <Row>
      <Head title={hasShopConnectorsKey(key) ? t(key) : kind} prefix="log" status={status} />
      <Text style={sb.meta}>{fmtDate(startedAt, lang)}</Text>
      {stats && (
        <Text style={sb.meta}>
          {`${t('statCreated')} ${stats.created} · ${t('statUpdated')} ${stats.updated} · ${t('statErrors')} ${stats.errors}`}
        </Text>
      )}
      {['ERROR', 'PARTIAL'].includes(status) && (
        <Text style={styles.error}>{codeText(t, code, message)}</Text>
      )}
    </Row>
  );
}

/**
 * Shows an order and how far it got on the seller's own site. Its error is a plain text and is
 * shown unchanged, unlike those of logs and products, which go through `codeText`.
 */
export function SiteOrderRow({ order }: { order: ConnectionDetail['orders'][number] }) {
  const { t, lang } = useShopConnectorsStrings();
  const { orderId, status, placedAt, externalOrder, carrier, trackingNumber, trackingUrl, error } = order;
  // The number is shown even without a usable web address; the row then has no link role, can't be
  // pressed and lacks the text that invites to open it.
  const canTrack = isWebUrl(trackingUrl);
  return (
    <Row>
      <Head title={`#${orderId}`} prefix="ord" status={status} />
      <Text style={sb.meta}>{fmtDate(placedAt, lang)}</Text>
      {externalOrder && <Text style={sb.meta}>{t('siteOrder', { n: externalOrder })}</Text>}
      {trackingNumber && (
        <Touchable
          role={canTrack ? 'link' : 'none'}
          disabled={!canTrack}
          onPress={() => void openWebUrl(trackingUrl)}
          style={styles.tracking}
        >
          <Icon name="truck" size={16} color={P.mute} />
          <Text style={[sb.meta, styles.text]}>{dotted(carrier, trackingNumber)}</Text>
          {canTrack && <Text style={styles.error}>{t('openTracking')}</Text>}
        </Touchable>
      )}
      {error && <Text style={styles.error}>{error}</Text>}
    </Row>
  );
}

/**
 * Names the product and says what was wrong with it, in the pack's words if its code is known
 * there.
 */
export function ProductErrorRow({ error }: { error: ConnectionDetail['productErrors'][number] }) {
  const { t } = useShopConnectorsStrings();
  return (
    <Row>
      <Text style={sb.title}>{error.name}</Text>
      <Text style={styles.error}>{codeText(t, error.code, error.message)}</Text>
    </Row>
  );
}

export interface CategoryChoice {
  /** Null leaves it to the server. */
  id: string | null;
  /**
   * Shown in the dropdown and, as `labelField`, the text that stands for the choice.
   */
  name: string;
}

interface CategoryRowProps {
  category: ConnectionDetail['categories'][number];
  /**
   * Null is a real value here: it selects the choice whose id is null.
   */
  chosenId: string | null;
  choices: readonly CategoryChoice[];
  disabled: boolean;
  /**
   * Gets the id alone; the caller knows which category the row is for.
   */
  onChoose: (id: string | null) => void;
}

/**
 * The number in brackets is the category's count, so "Cups" with a count of 12 reads "Cups (12)".
 * The row is controlled: a new choice shows once the caller passes it back as `chosenId`.
 */
export function CategoryRow({ category, chosenId, choices, disabled, onChoose }: CategoryRowProps) {
  const { t } = useShopConnectorsStrings();
  return (
    <FieldFrame label={`${category.name} (${category.count})`} style={styles.row}>
      <Dropdown
        search
        data={choices}
        labelField="name"
        valueField="id"
        label={category.name}
        placeholder={t('pickCategory')}
        value={chosenId}
        disabled={disabled}
        onChange={({ id }) => onChoose(id)}
      />
    </FieldFrame>
  );
}

/**
 * `row` also styles the frame of a category, which keeps the side margins and dividing lines alike
 * under all tabs.
 */
const styles = StyleSheet.create({
  row: {
    gap: 4,
    marginTop: 0,
    marginHorizontal: 20,
    paddingVertical: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: P.line,
  },
  tracking: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 32 },
  text: { flex: 1 },
  error: { fontSize: 13, color: P.redText },
});
