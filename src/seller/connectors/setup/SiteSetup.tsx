/*
 * Shows how to get the keys of a site, takes its address and keys, and tests or connects it. Both
 * actions go through `withSite`, which tidies the input and starts a step only when it is
 * complete, and `isWoo` decides which call is made. A test fills `result` and may switch the
 * orders off; connecting does not require one. Editing a field clears the result, and a successful
 * connection leaves the form by `finishSetup`.
 */
import { useState } from 'react';

import { useTyped } from '@/lib/useTyped';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import type { ConnectorTestResult } from '@/seller/connectors/ShopConnection';
import { normalizeSiteUrl, ShopConnectors } from '@/seller/connectors/ShopConnectors';
import { useShopConnectorsStrings } from '@/seller/connectors/shopConnectorsText';
import { Steps } from '@/seller/connectors/Steps';
import { useConnectorSteps } from '@/seller/connectors/useConnectorSteps';
import { sb } from '@/seller/kit/sb';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { Notice } from '@/ui/states/Notice';

import { finishSetup } from './finishSetup';
import { TestResult } from './TestResult';

/**
 * `as const` keeps the literal names, which `t` needs: it takes known keys, not just any string.
 */
const WOO_STEPS = ['wooStep1', 'wooStep2', 'wooStep3', 'wooStep4'] as const;
const PRESTA_STEPS = ['prestaStep1', 'prestaStep2', 'prestaStep3', 'prestaStep4', 'prestaStep5'] as const;

/** The site's own names for what a key may read and add. */
const PRESTA_RIGHTS = {
  list: 'products, combinations, product_options, product_option_values, stock_availables, categories, manufacturers, images, currencies, tax_rules, taxes',
  post: 'customers, addresses, carts, orders',
  get: 'customers, addresses, carts, orders, order_states, order_carriers, carriers, countries',
};

/** A key opens the whole shop: nothing may show it, keep it or learn it. */
const SECRET = {
  secureTextEntry: true,
  autoCapitalize: 'none',
  autoCorrect: false,
  autoComplete: 'off',
  importantForAutofill: 'no',
  textContentType: 'none',
} as const;

/**
 * Holds the values after trimming. For PrestaShop `secret` is empty and is not passed on.
 */
interface Site {
  url: string;
  key: string;
  secret: string;
}

/** Connects a WooCommerce or PrestaShop site by its address and its keys. */
export function SiteSetup({ isWoo }: { isWoo: boolean }) {
  const { t } = useShopConnectorsStrings();
  const { storeId } = useRouteParams(screens.shopConnectorSetup);
  // The platform is part of the name, so an address typed for a WooCommerce site is not kept for
  // the PrestaShop form.
  const what = ['outside shop', storeId, isWoo];
  const { run, step, busy, error, setError } = useConnectorSteps<'test' | 'connect'>(what);
  // Only the address goes through `useTyped`, which keeps what was typed. The key and the secret
  // stay in plain state and are gone with the screen.
  const [url, setUrl] = useTyped(what, '');
  const [key, setKey] = useState('');
  const [secret, setSecret] = useState('');
  const [ordersEnabled, setOrdersEnabled] = useState(true);
  const [result, setResult] = useState<ConnectorTestResult>();

  // Builds the props that the three text fields share. They are locked during a step, so what is
  // on the screen stays what was sent.
  const field = (value: string, type: (text: string) => void) => ({
    value,
    readOnly: busy,
    // What a test has told holds for what was tested.
    onChangeText(text: string) {
      type(text);
      setResult(undefined);
    },
  });

  /** Runs a step with what was typed, once all of it is there. */
  function withSite(name: 'test' | 'connect', work: (site: Site) => Promise<unknown>) {
    const site = { url: normalizeSiteUrl(url), key: key.trim(), secret: secret.trim() };
    if (site.url && site.key && (site.secret || !isWoo)) run(name, () => work(site));
    else setError(t('fillAll'));
  }

  const runTest = () =>
    withSite('test', async ({ url, key, secret }) => {
      // An earlier success must not stand beside the error of a test that fails now.
      setResult(undefined);
      const answer = await (isWoo
        ? ShopConnectors.testWoo(storeId, { url, consumerKey: key, consumerSecret: secret })
        : ShopConnectors.testPresta(storeId, { url, apiKey: key }));
      // Such an answer is no thrown failure, so `useConnectorSteps` sets no error for it and it
      // has to be set here. The result stays empty.
      if (!answer.ok) return setError(t('errGeneric'));
      setResult(answer);
      // A test only ever switches the orders off. A key that may write them leaves the seller's
      // choice alone, and after a refusal the seller can still switch them on again by hand.
      if (!answer.canWriteOrders) setOrdersEnabled(false);
    });

  // Sends the switch as it stands at the press. If the call fails, the error shows in this form
  // and what was typed is still there.
  const connect = () =>
    withSite('connect', ({ url, key, secret }) =>
      finishSetup(t('title'), async () => {
        const { id } = await (isWoo
          ? ShopConnectors.connectWoo(storeId, {
              url,
              consumerKey: key,
              consumerSecret: secret,
              ordersEnabled,
            })
          : ShopConnectors.connectPresta(storeId, { url, apiKey: key, ordersEnabled }));
        return { id, message: t('connectedStarted') };
      }),
    );

  return (
    <>
      <View style={[sb.card, styles.card]}>
        <Text role="heading" style={sb.title}>
          {t(isWoo ? 'wooHowTitle' : 'prestaHowTitle')}
        </Text>
        <Steps steps={(isWoo ? WOO_STEPS : PRESTA_STEPS).map((key) => t(key, PRESTA_RIGHTS))} />
        {isWoo && <Text style={sb.meta}>{t('wooReq')}</Text>}
      </View>
      <View style={[sb.fieldCard, styles.card]}>
        <BrandField
          label={t('siteUrl')}
          placeholder={t('siteUrlPh')}
          keyboardType="url"
          autoCapitalize="none"
          autoCorrect={false}
          {...field(url, setUrl)}
        />
        <BrandField label={t(isWoo ? 'consumerKey' : 'apiKey')} {...SECRET} {...field(key, setKey)} />
        {isWoo && <BrandField label={t('consumerSecret')} {...SECRET} {...field(secret, setSecret)} />}
        <BrandRow
          label={t('ordersToggle')}
          sub={t('ordersToggleHint')}
          toggle={{ value: ordersEnabled, onValueChange: setOrdersEnabled, disabled: busy }}
        />
        {result && <TestResult result={result} />}
        {error && <Notice tone="danger" message={error} />}
        <BrandButton
          variant="ghost"
          title={t(step === 'test' ? 'testing' : 'test')}
          disabled={busy}
          onPress={runTest}
        />
        <BrandButton
          title={t(step === 'connect' ? 'connecting' : 'connect')}
          disabled={busy}
          onPress={connect}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
