/*
 * Shows a parcel's number with a way to copy it and, where there is a link, a button that leads to
 * the carrier. All wording comes from the caller, so the component itself reads no language pack.
 */
import { openTypedUrl } from '@/core/openTypedUrl';
import { BigButton } from '@/ui/buttons/BigButton';
import { Chip } from '@/ui/buttons/Chip';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { copyWithToast } from '@/ui/copyWithToast';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  caption: string;
  number: string;
  /** The carrier's page, which the seller or the carrier gave. */
  url: string;
  /**
   * The word copied is what the toast says after a copy; the other two label the controls.
   */
  texts: { copy: string; copied: string; follow: string };
}

/**
 * An empty url leaves out the follow button, and the ternary yields null so that the empty string
 * itself is not rendered. The link goes through openTypedUrl because it may lack its scheme.
 */
export function TrackingNumber({ caption, number, url, texts }: Props) {
  return (
    <>
      <FramedCard style={styles.card}>
        <View style={styles.texts}>
          <Text style={[cs.mono, styles.caption]}>{caption}</Text>
          <Text selectable style={styles.number}>
            {number}
          </Text>
        </View>
        <Chip icon="copy" label={texts.copy} onPress={() => copyWithToast(number, texts.copied)} />
      </FramedCard>
      {url ? (
        <BigButton
          title={texts.follow}
          icon="external-link"
          color={P.inkBg}
          textColor={P.yellow}
          onPress={() => void openTypedUrl(url)}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
  caption: { textTransform: 'uppercase' },
  number: { fontFamily: fonts.Mono, fontSize: 15, color: P.ink },
});
