/*
 * Offers copying, the QR code and the outside apps in one strip that scrolls sideways. What leaves
 * the sheet goes through closeThen, so that the sheet is hidden before it runs. The QR code is the
 * exception: it is shown inside the open sheet, so its handler is called directly.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { copyWithToast } from '@/ui/copyWithToast';
import { Icon } from '@/ui/icons/Icon';
import { ScrollView, StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { OUTSIDE_APPS, shareToApp } from './outsideApps';
import { RoundChoice } from './RoundChoice';
import { shareStrings } from './shareStrings';

interface Props {
  link: string;
  /**
   * The result type is unknown, so an action that returns a promise has to deal with its own
   * failure, as the catch on shareToApp does.
   */
  closeThen: (action: () => unknown) => void;
  onShowQr: () => void;
  onShareExternal: () => void;
}

/** The ways out of the app. */
export function ShareActions({ link, closeThen, onShowQr, onShareExternal }: Props) {
  const common = useStrings();
  const strings = usePack(shareStrings);
  // Comes into play only when the last way in shareToApp fails as well, since the failures before
  // that are caught there.
  const sayFailed = () => toast.show(strings.shareFailed);
  const copy = () => copyWithToast(link, common.linkCopied, strings.shareFailed);

  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.row}
    >
      <RoundChoice label={strings.copyLink} onPress={() => closeThen(copy)}>
        <Icon name="link" size={22} />
      </RoundChoice>
      <RoundChoice label={strings.qrCode} onPress={onShowQr}>
        <Icon type="Ionicons" name="qr-code-outline" size={22} />
      </RoundChoice>
      <RoundChoice label={strings.otherApps} color={P.red} onPress={() => closeThen(onShareExternal)}>
        <Icon name="share-2" size={22} color={P.onRed} />
      </RoundChoice>
      {OUTSIDE_APPS.map((app) => (
        <RoundChoice
          key={app.target}
          label={app.label}
          color={app.color}
          onPress={() => closeThen(() => shareToApp(app, link).catch(sayFailed))}
        >
          <Icon {...app.icon} size={26} color={P.white} />
        </RoundChoice>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { borderTopWidth: 1, borderTopColor: P.line },
  row: { paddingHorizontal: 6, paddingVertical: 14 },
});
