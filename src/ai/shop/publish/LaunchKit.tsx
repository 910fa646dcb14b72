/*
 * Shows the launch texts of a generated store as a list of ideas, each with buttons to act on it.
 * `LaunchKit` works out what the seller may do from two feature switches, the standing of the
 * store and its published products, then hands texts and buttons to `Idea`, which only lays them
 * out. The post goes to `shareStore`, the push texts prefill a sheet, and the video idea opens the
 * video studio. Nothing is written back to the result.
 */
import type { ReactNode } from 'react';

import { SellerPushSheet } from '@/ads/embed/SellerPushSheet';
import { ui } from '@/ai/kit/ui';
import type { AiStoreResult } from '@/ai/shop/client/AiStoreDraft';
import { Section } from '@/ai/shop/editor/Section';
import type { StoreStanding } from '@/ai/shop/store/myStores';
import { zibboAiEditorStrings } from '@/ai/shop/zibboAiEditorStrings';
import { openAiVideoStudio } from '@/ai/video/openAiVideo';
import { useFeature } from '@/config/appConfigStore';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { copyWithToast } from '@/ui/copyWithToast';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { shareStore } from './shareStore';

interface Props {
  storeId: string;
  result: AiStoreResult;
  /**
   * While this is undefined, neither the push button nor the note about verification appears.
   */
  standing: StoreStanding | undefined;
}

/** The texts that the AI wrote for the opening: a post, a push message and a video. */
export function LaunchKit({ storeId, result, standing }: Props) {
  const common = useStrings();
  const strings = usePack(zibboAiEditorStrings);
  const hasPush = useFeature('zibboPush');
  // Guards both the button and the sheet, so a store that stops being approved while the sheet is
  // open loses the sheet too.
  const canPush = hasPush && standing === 'approved';
  const hasVideo = useFeature('aiVideo');
  const pushSheet = useSheet();
  // Empty texts are allowed for: an empty post is shared as undefined, and an empty post or video
  // prompt gets no copy button.
  const { fennikPost, pushTitle, pushBody, videoPrompt } = result.launch;
  // The first product with a published id above 0; null counts as 0. With ids null, 0 and 57 this
  // gives 57, and the studio opens in product mode. With none it stays undefined, and the studio
  // opens in text mode.
  const productId = result.products.find(
    ({ publishedProductId }) => (publishedProductId ?? 0) > 0,
  )?.publishedProductId;

  // The visible title is the same on each copy button, so the accessibility label puts the name of
  // the idea in front to tell them apart.
  const copy = (text: string, name: string) => (
    <BrandButton
      small
      variant="ghost"
      title={common.copy}
      accessibilityLabel={`${name}: ${common.copy}`}
      onPress={() => copyWithToast(text, strings.copied)}
    />
  );

  // The push texts can be copied even when the store may not send a push, whereas the whole video
  // idea goes away without its feature.
  return (
    <Section title={strings.launchTitle}>
      <Idea title={`📣 ${strings.launchFennik}`} sub={strings.launchFennikSub} quote={fennikPost}>
        <BrandButton
          small
          title={common.share}
          onPress={() => void shareStore(storeId, result, fennikPost || undefined)}
        />
        {fennikPost !== '' && copy(fennikPost, strings.launchFennik)}
      </Idea>
      <Idea
        title={`🔔 ${strings.launchPush}`}
        sub={strings.launchPushSub}
        quoteTitle={pushTitle}
        quote={pushBody}
        note={hasPush && standing === 'inReview' ? strings.pushAfterVerify : undefined}
      >
        {canPush && <BrandButton small title={strings.openPush} onPress={pushSheet.open} />}
        {copy(`${pushTitle}\n${pushBody}`, strings.launchPush)}
      </Idea>
      {hasVideo && (
        <Idea title={`🎬 ${strings.launchVideo}`} sub={strings.launchVideoApp} quote={videoPrompt}>
          <BrandButton
            small
            title={strings.openVideoAi}
            onPress={() => openAiVideoStudio(productId ? { mode: 'product', productId } : { mode: 'text' })}
          />
          {videoPrompt !== '' && copy(videoPrompt, strings.launchVideo)}
        </Idea>
      )}
      {canPush && (
        <SellerPushSheet
          visible={pushSheet.visible}
          storeId={storeId}
          initialTitle={pushTitle}
          initialBody={pushBody}
          onClose={pushSheet.close}
        />
      )}
    </Section>
  );
}

interface IdeaProps {
  title: string;
  sub: string;
  quoteTitle?: string;
  quote: string;
  note?: string;
  /** What can be done with it. */
  children: ReactNode;
}

/**
 * Callers pass conditional buttons as children; one that is false draws nothing, and the others
 * close up in the row.
 */
function Idea({ title, sub, quoteTitle, quote, note, children }: IdeaProps) {
  return (
    <View style={ui.section}>
      <View>
        <Text style={styles.title}>{title}</Text>
        <Text style={ui.small}>{sub}</Text>
      </View>
      {(quoteTitle || quote) && (
        <View style={styles.quote}>
          {quoteTitle ? <Text style={styles.quoteTitle}>{quoteTitle}</Text> : null}
          {quote ? <Text style={styles.text}>{quote}</Text> : null}
        </View>
      )}
      <View style={ui.row}>{children}</View>
      {note && <Text style={ui.small}>{note}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { fontFamily: fonts.PoppinsSemiBold, fontSize: 15, lineHeight: 21, color: P.ink },
  quote: {
    padding: 12,
    borderRadius: 12,
    borderStartWidth: 3,
    borderColor: P.yellow,
    backgroundColor: P.surfaceAlt,
  },
  quoteTitle: { fontFamily: fonts.PoppinsSemiBold, fontSize: 14, lineHeight: 20, color: P.ink },
  text: { fontSize: 14, lineHeight: 20, color: P.ink },
});
