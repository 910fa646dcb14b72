/*
 * Takes a feed in two steps, a preview and then an import. The preview sends the address or file
 * from `useFeedSource` to the service and keeps the answer in `read`, which opens the second card
 * with sample rows, column matches and, where no column gives it, the currency. The import sends
 * the source again with the mapping as the seller has left it, and `finishSetup` moves on to the
 * new connection. Any change of the source drops `read`, so an import has to follow a preview of
 * the same source.
 */
import { union } from 'es-toolkit';
import { useState } from 'react';

import { openWebUrl } from '@/core/openWebUrl';
import { useMake } from '@/core/sending/useMake';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { newFeeds } from '@/seller/connectors/newFeeds';
import type { FeedPreview } from '@/seller/connectors/ShopConnection';
import { feedTemplateUrl, type Mapping, ShopConnectors } from '@/seller/connectors/ShopConnectors';
import { useShopConnectorsStrings } from '@/seller/connectors/shopConnectorsText';
import { useConnectorSteps } from '@/seller/connectors/useConnectorSteps';
import { sb } from '@/seller/kit/sb';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';

import { ColumnMatches, fieldLabel } from './ColumnMatches';
import { finishSetup } from './finishSetup';
import { SampleRows } from './SampleRows';
import { Warnings } from './TestResult';
import { useFeedSource } from './useFeedSource';

/**
 * The currency already known is added behind these when it is another one: a known CHF gives EUR,
 * USD, GBP, CHF, while a known USD leaves the three as they are.
 */
const CURRENCIES = ['EUR', 'USD', 'GBP'];

/** Imports a feed or a file, once the seller has matched its columns. */
export function FeedSetup() {
  const { t } = useShopConnectorsStrings();
  const {
    storeId,
    maxFeedMb,
    currency: known = 'EUR',
    isFile = false,
  } = useRouteParams(screens.shopConnectorSetup);
  // One name for this form in all three hooks below. The store is part of it, so an address typed
  // for one store does not turn up in the form of another.
  const what = ['outside feed', storeId];
  const { run, step, busy: isRunning, error, setError } = useConnectorSteps<'preview' | 'import'>(what);
  // The mapping starts as the one that came with the preview and then takes the seller's changes,
  // while `preview` stays as it was answered.
  const [read, setRead] = useState<{ preview: FeedPreview; mapping: Mapping }>();
  // Whoever brings a file up to date means its prices as before.
  const [currency, setCurrency] = useState(known);
  const make = useMake(newFeeds, what, ({ source }) => ['url' in source ? source.url : source.file.name]);
  // Runs on a new address, a new file or a switch between the two. Without it the columns of the
  // old source could be imported with the new one.
  const source = useFeedSource(what, maxFeedMb, isFile, () => {
    setRead(undefined);
    setError(undefined);
  });
  // While a file is being chosen, the one before it is still held, so neither step may start.
  const busy = isRunning || source.isChoosing;
  // A failed step shows in the first card only while there is no preview. Once there is one, its
  // error stands above the import button, and is not shown twice.
  const problem = source.error ?? (read ? undefined : error);

  function runPreview() {
    const feed = source.read();
    if (!feed) return setError(t('fillAll'));
    run('preview', async () => {
      // Dropped before the request, so that a failed preview leaves no old columns behind and its
      // error shows in the first card.
      setRead(undefined);
      const preview = await ShopConnectors.previewFeed(storeId, feed);
      setRead({ preview, mapping: preview.mapping });
    });
  }

  function runImport() {
    // Read anew, yet it is the source that was previewed, because each change of it clears `read`.
    const feed = source.read();
    if (!feed || !read) return;
    const { preview, mapping } = read;
    // With title and price required and only title matched, price is missing: its label goes into
    // the error and nothing is sent.
    const missing = preview.fields.filter(({ key, isRequired }) => isRequired && !mapping[key]);
    if (missing.length > 0) {
      const fields = missing.map(({ key }) => fieldLabel(t, key)).join(', ');
      return setError(t('missingRequired', { fields }));
    }
    // A failure of `make` passes through `finishSetup` to the step, so there is neither an alert
    // nor a change of screen, and the form stays as it was.
    run('import', () =>
      finishSetup(t('feedTitle'), async () => {
        // The chosen currency goes along only if no column is matched to it, the same condition
        // under which the choice is shown.
        const { id, stats } = await make({
          storeId,
          source: feed,
          mapping,
          currency: mapping.currency ? undefined : currency,
        });
        return { id, message: stats ? t('importDone', stats) : t('connectedStarted') };
      }),
    );
  }

  return (
    <>
      <View style={[sb.card, styles.card]}>
        <Text role="heading" style={sb.title}>
          {t('feedHowTitle')}
        </Text>
        <BrandSegmented
          options={[
            { value: false, label: t('feedFromUrl') },
            { value: true, label: t('feedFromFile') },
          ]}
          value={source.isFile}
          onChange={(isFile) => !busy && source.setIsFile(isFile)}
        />
        {source.isFile ? (
          <>
            {source.fileName && <Text style={sb.title}>{source.fileName}</Text>}
            <BrandButton
              small
              icon="upload"
              variant="ghost"
              title={t(source.fileName ? 'changeFile' : 'chooseFile')}
              disabled={busy}
              onPress={source.chooseFile}
            />
            <Text style={sb.meta}>{t('feedFileHint', { mb: maxFeedMb })}</Text>
          </>
        ) : (
          <BrandField
            label={t('feedFromUrl')}
            placeholder={t('feedUrlPh')}
            hint={t('feedUrlHint')}
            keyboardType="url"
            autoCapitalize="none"
            autoCorrect={false}
            readOnly={busy}
            value={source.url}
            onChangeText={source.setUrl}
          />
        )}
        <TextButton title={t('downloadTemplate')} onPress={() => void openWebUrl(feedTemplateUrl)} />
        {problem && <Notice tone="danger" message={problem} />}
        <BrandButton
          variant={read ? 'ghost' : 'primary'}
          title={t(step === 'preview' ? 'previewing' : 'preview')}
          disabled={busy}
          onPress={runPreview}
        />
      </View>
      {read && (
        <View style={[sb.card, styles.card]}>
          <Text style={sb.title}>
            {t('previewInfo', { format: read.preview.format, n: read.preview.total })}
          </Text>
          <Warnings warnings={read.preview.warnings} />
          <SampleRows preview={read.preview} />
          <ColumnMatches
            preview={read.preview}
            mapping={read.mapping}
            disabled={busy}
            onChange={(changes) =>
              setRead((now) => now && { ...now, mapping: { ...now.mapping, ...changes } })
            }
          />
          {!read.mapping.currency && (
            <FieldFrame label={t('currency')}>
              <BrandSegmented
                options={union(CURRENCIES, [known]).map((code) => ({ value: code, label: code }))}
                value={currency}
                onChange={setCurrency}
              />
            </FieldFrame>
          )}
          {error && <Notice tone="danger" message={error} />}
          <BrandButton
            title={step === 'import' ? t('importing') : t('importN', { n: read.preview.total })}
            disabled={busy}
            onPress={runImport}
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
