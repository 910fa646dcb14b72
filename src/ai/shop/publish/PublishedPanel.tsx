/*
 * Shows a store that was made from a draft: its standing, how many products are on sale, how many
 * still wait, and a button that sends the waiting ones. The counts come from the `result` prop,
 * while publishing runs through the editor, whose state also tells of a run under way and of
 * products without a file. A refusal of the run becomes a message in the card, with a button for
 * the address when that is what was refused. `onChange` follows a run that had an outcome, whether
 * it succeeded or not.
 */
import { useState } from 'react';

import { accountRefusal } from '@/ai/kit/accountRefusal';
import { ui } from '@/ai/kit/ui';
import type { AiStoreDraft, AiStoreResult } from '@/ai/shop/client/AiStoreDraft';
import type { DraftEditor } from '@/ai/shop/editor/createDraftEditor';
import type { StoreStanding } from '@/ai/shop/store/myStores';
import { countIncomplete, isPublished, liveProducts } from '@/ai/shop/store/storeRules';
import { zibboAiEditorStrings } from '@/ai/shop/zibboAiEditorStrings';
import { zibboAiEntryStrings } from '@/ai/shop/zibboAiEntryStrings';
import { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useIsMounted } from '@/lib/useIsMounted';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { digitalStrings } from '@/market/product/digital/digitalStrings';
import { openStore } from '@/navigation/openStore';
import { watchScreen } from '@/navigation/watchScreen';
import { RefusalDialogs } from '@/seller/embed/RefusalDialogs';
import type { Refusal } from '@/seller/embed/refusalOf';
import { refusalWords } from '@/seller/embed/refusalWords';
import { useRefusals } from '@/seller/embed/useRefusals';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { LaunchKit } from './LaunchKit';
import { noFileText } from './noFileText';
import { shareStore } from './shareStore';

/**
 * Maps a standing to the key of its text, so `hidden` shows `strings.pubHidden`. `as const` keeps
 * the values literal, without which they could not index the strings.
 */
const STANDINGS = { approved: 'pubVerified', hidden: 'pubHidden', inReview: 'pubPending' } as const;

/**
 * `gone` has no text in the table above, so whoever renders the panel has to deal with it first.
 */
type Standing = Exclude<StoreStanding, 'gone'>;

interface Props {
  draft: AiStoreDraft;
  storeId: string;
  result: AiStoreResult;
  /** Undefined while nobody could tell. */
  standing: Standing | undefined;
  editor: DraftEditor;
  onChange: () => unknown;
}

/**
 * `ok` decides the role and the style of the text, and `needsAddress` adds the button that opens
 * the address dialog.
 */
interface Message {
  ok: boolean;
  text: string;
  needsAddress?: boolean;
}

/** How the store of a draft is doing, and what helps to make it known. */
export function PublishedPanel({ storeId, result, standing, editor, onChange }: Props) {
  const strings = usePack(zibboAiEditorStrings);
  const common = usePack(zibboAiStrings);
  const { eyebrow } = usePack(zibboAiEntryStrings);
  // Both belong to the editor and not to this panel, so they also change when something else uses
  // the same editor.
  const { isPublishing, withoutFile } = useStore(editor.state);
  const digital = usePack(digitalStrings);
  const [message, setMessage] = useState<Message>();
  const isMounted = useIsMounted();
  const refusals = useRefusals();
  // Takes the products as an argument because it counts two lists: those of the prop in the
  // render, and those of the editor right after a run, when this closure still holds the older
  // prop.
  const doneText = (products: AiStoreResult['products']) =>
    fill(common.productsDone, { n: products.filter(isPublished).length });
  // With four live products of which three are published, this is 1, and both the pending text and
  // the publish button appear; at 0 both are gone.
  const waiting = liveProducts(result).filter((product) => !isPublished(product)).length;
  const incomplete = countIncomplete(result);

  // Turns a refusal into words. A gate is answered through `refusals`, which is why this is
  // awaited; the other kinds have fixed texts or fall through to the account's words, then to the
  // general ones. `account` is false for a kind other than `other`, hence `||`.
  async function reasonOf(refusal: Refusal, isStillHere: () => boolean): Promise<string> {
    if (refusal.kind === 'gate') return refusals.answerGate(refusal.code, isStillHere);
    if (refusal.kind === 'address') return strings.errAddress;
    if (refusal.kind === 'storePending') return strings.pubPending;
    const account = refusal.kind === 'other' && accountRefusal(refusal.message);
    return account || refusalWords(refusal, common.errGeneric);
  }

  function tell(outcome: Message) {
    setMessage(outcome);
    // Whoever has left would take the products for published.
    if (!outcome.ok && !isMounted()) toast.show(`${strings.publishProducts}: ${outcome.text}`, toast.LONG);
  }

  const publishing = useSubmit(
    async () => {
      // Taken before the first await, so that it covers the whole wait and not just the time after
      // the answer.
      const isStillHere = watchScreen();
      setMessage(undefined);
      // The id is a string in the props, but the editor takes a number.
      const outcome = await editor.publish(Number(storeId));
      // The editor gives no outcome when another run for the draft is under way. There is nothing
      // to tell then, and `onChange` is left out.
      if (!outcome) return;
      // Read afresh from the state, as `withoutFile` of the render is a value from before the run.
      const fileless = editor.state.get().withoutFile;
      if (fileless.length > 0 && !isMounted()) toast.show(noFileText(fileless), toast.LONG);
      const { failure } = outcome;
      // A failure can come after some products went on sale. The message then gives the reason,
      // while the count above it follows the `result` prop.
      if (failure)
        tell({
          ok: false,
          text: await reasonOf(failure, isStillHere),
          needsAddress: failure.kind === 'address',
        });
      else tell({ ok: true, text: doneText(editor.work.get().products) });
      await onChange();
    },
    () => tell({ ok: false, text: common.errGeneric }),
  );
  // The first half covers a press on this panel, the second a run that the editor reports, whoever
  // began it.
  const isBusy = publishing.busy || isPublishing;

  return (
    <>
      <View style={ui.card}>
        <View style={styles.top}>
          {result.logo ? (
            <UIImage standIn="picture" source={{ uri: result.logo.url }} style={styles.logo} />
          ) : (
            <View style={styles.logo} />
          )}
          <View style={styles.texts}>
            <Text style={ui.eyebrow}>{eyebrow}</Text>
            <Text role="heading" style={ui.h2}>{`🎉 ${strings.pubTitle}`}</Text>
          </View>
        </View>
        {standing && <Text style={ui.intro}>{strings[STANDINGS[standing]]}</Text>}
        <Text style={ui.small}>
          {doneText(result.products)}
          {waiting > 0 && ` · ${fill(strings.productsPending, { n: waiting })}`}
        </Text>
        {incomplete > 0 && <Text style={ui.small}>{fill(strings.incomplete, { n: incomplete })}</Text>}
        {message && (
          <Text role={message.ok ? 'status' : 'alert'} style={message.ok ? ui.intro : ui.err}>
            {message.text}
          </Text>
        )}
        {message?.needsAddress && (
          <BrandButton
            variant="secondary"
            icon="map-pin"
            title={strings.addAddress}
            onPress={() => refusals.openOrigin({ id: storeId, name: result.name })}
          />
        )}
        {withoutFile.length > 0 && (
          <Text role="alert" style={ui.err}>
            {noFileText(withoutFile, digital)}
          </Text>
        )}
        {waiting > 0 && (
          <BrandButton
            title={isBusy ? strings.publishing : strings.publishProducts}
            loading={isBusy}
            disabled={standing === 'inReview'}
            onPress={publishing.submit}
          />
        )}
        <View style={ui.row}>
          <BrandButton small title={strings.viewStore} onPress={() => openStore(storeId)} />
          <BrandButton
            small
            variant="secondary"
            title={strings.copyLink}
            onPress={() => void shareStore(storeId, result)}
          />
        </View>
      </View>
      <LaunchKit storeId={storeId} result={result} standing={standing} />
      <RefusalDialogs refusals={refusals} onAddress={() => setMessage(undefined)} />
    </>
  );
}

/**
 * The empty box uses the `logo` style too, so a store without a logo keeps the 64 by 64 square and
 * its title stays in place.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  logo: { width: 64, height: 64, borderRadius: 14, borderWidth: 2, borderColor: P.edge },
  texts: { flex: 1 },
});
