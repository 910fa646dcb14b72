/*
 * Sums up a successful test in up to three parts: what was found, a notice if the keys cannot
 * write orders, and the other warnings. The code 'NO_WRITE_PERMISSION' is left out of the list
 * just when that notice is shown. `Warnings` stands by itself because the preview of a feed uses
 * it too.
 */
import { compact } from 'es-toolkit';

import { warningText } from '@/seller/connectors/connectorStatus';
import type { ConnectorTestResult } from '@/seller/connectors/ShopConnection';
import { useShopConnectorsStrings } from '@/seller/connectors/shopConnectorsText';
import { StyleSheet, Text } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';

/** What the keys of a site open, and what is wrong with them. */
export function TestResult({ result }: { result: ConnectorTestResult }) {
  const { t } = useShopConnectorsStrings();
  const { shopName, platformVersion, currency, productCount, canWriteOrders } = result;
  // Each detail that is missing loses its line. The count is compared with `undefined` because 0
  // is an answer: a shop with a currency and no products still gives two lines.
  const found = compact([
    shopName && t('testShop', { name: shopName }),
    platformVersion && t('testVersion', { v: platformVersion }),
    currency && t('testCurrency', { c: currency }),
    productCount !== undefined && t('testProducts', { n: productCount }),
  ]);
  // The notice says this one at more length.
  const warnings = result.warnings.filter((warning) => canWriteOrders || warning !== 'NO_WRITE_PERMISSION');

  return (
    <>
      <Notice tone="success" title={t('testOk')} message={found.join('\n')} />
      {!canWriteOrders && <Notice tone="warning" message={t('testNoWrite')} />}
      <Warnings warnings={warnings} />
    </>
  );
}

/**
 * Draws nothing for an empty list, so callers need not check. The code is also the key of its
 * line, so a list should name each code once.
 */
export function Warnings({ warnings }: { warnings: readonly string[] }) {
  const { t } = useShopConnectorsStrings();
  if (warnings.length === 0) return null;
  return (
    <Notice tone="warning" title={t('warnings')}>
      {warnings.map((warning) => (
        <Text key={warning} style={styles.warning}>
          {warningText(t, warning)}
        </Text>
      ))}
    </Notice>
  );
}

const styles = StyleSheet.create({ warning: { fontSize: 13, lineHeight: 19 } });
