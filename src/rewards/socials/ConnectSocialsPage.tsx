/*
 * Shows a row for each social platform, with its mark, its status and one button that links or
 * unlinks the account. `useSocials` holds the list, tells which platform is being worked on and
 * carries out both actions. The rows keep no state of their own, so they change only when the
 * hook's values do.
 */
import { useEffect } from 'react';

import { track } from '@/config/analytics/track';
import { sectionTag } from '@/config/buildSwitches';
import { usePack } from '@/i18n/usePack';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { type ConnectedPlatform, platformLabel, platformMark } from './connectedPlatforms';
import { socialsStrings } from './socialsStrings';
import { useSocials } from './useSocials';

/**
 * A linked account shows its handle, or a general word when that is null. This calls a hook
 * through `usePack`, so a row must call it on every render.
 */
function useStatusText({ connected, handle, configured, canPostProgrammatically }: ConnectedPlatform) {
  const strings = usePack(socialsStrings);
  if (connected) return handle ?? strings.connected;
  if (configured) return strings.tapConnect;
  // `configured` is undefined when the list did not tell, and only then does posting count: an
  // unlinked X row from the empty list gets `autoShare`, Instagram `deepLink`. With `configured`
  // false it is `deepLink` for both.
  return configured === undefined && canPostProgrammatically ? strings.autoShare : strings.deepLink;
}

/**
 * The handlers already know their platform, so the row calls them without arguments.
 */
interface RowProps {
  row: ConnectedPlatform;
  isBusy: boolean;
  onConnect: () => void;
  onDisconnect: () => void;
}

function PlatformRow({ row, isBusy, onConnect, onDisconnect }: RowProps) {
  const strings = usePack(socialsStrings);
  const status = useStatusText(row);
  const label = platformLabel(row.platform);
  // While busy the button shows "…", but its accessibility label keeps the action and the
  // platform, as in "CONNECT Telegram".
  const action = row.connected ? strings.unbind : strings.connect;
  return (
    <Card style={styles.row}>
      <View aria-hidden style={styles.mark}>
        <AntonText size={16} style={styles.markText}>
          {platformMark(row.platform)}
        </AntonText>
      </View>
      <View style={styles.texts}>
        <Typography variant="strong">{label.toUpperCase()}</Typography>
        <Typography variant="caption">{status}</Typography>
      </View>
      <BrandButton
        small
        title={isBusy ? '…' : action}
        accessibilityLabel={`${action} ${label}`}
        variant={row.connected ? 'ghost' : 'primary'}
        disabled={isBusy}
        onPress={row.connected ? onDisconnect : onConnect}
      />
    </Card>
  );
}

/**
 * Only the row at work is disabled; the others can still be pressed. The platform is also the key
 * of its row, so a list must not name one twice. Nothing here waits for `connect` or `disconnect`,
 * so their failures have to be handled inside the hook.
 */
export function ConnectSocialsPage() {
  const strings = usePack(socialsStrings);
  const { platforms, busyPlatform, connect, disconnect } = useSocials();
  useEffect(() => track('CONNECT_SOCIALS_PAGE_INIT'), []);

  return (
    <BrandScreen eyebrow={sectionTag(strings.tag)} title={strings.title} contentStyle={styles.page}>
      <Typography color="mute">{strings.subhead}</Typography>
      {platforms.map((row) => (
        <PlatformRow
          key={row.platform}
          row={row}
          isBusy={row.platform === busyPlatform}
          onConnect={() => void connect(row.platform)}
          onDisconnect={() => void disconnect(row.platform)}
        />
      ))}
      <Typography variant="caption">{strings.foot}</Typography>
    </BrandScreen>
  );
}

/**
 * The mark is a circle, since its radius of 22 is half its side of 44.
 */
const styles = StyleSheet.create({
  page: { gap: 10 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  mark: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: P.yellow,
  },
  markText: { color: P.onYellow },
  // Where large letters leave less, the button goes below.
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 100 },
});
