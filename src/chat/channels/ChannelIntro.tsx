/*
 * Shows a welcome page with a large sign, a two-line title and a list of points, above a button
 * that leads on to the channel. The page loads nothing and keeps no state. The route parameters it
 * was opened with pass straight through to the channel screen, which does the finding and the
 * joining.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { Icon } from '@/ui/icons/Icon';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { ChannelButton } from './ChannelButton';
import { ChannelFrame } from './ChannelFrame';
import { channelStrings } from './channelStrings';
import { LOOK, look } from './look';

/**
 * The title and text are keys of channelStrings, and as const keeps them literal so that
 * strings[title] can be checked by type. The icon also serves as the React key, so two points must
 * not share one.
 */
const POINTS = [
  { icon: 'person-add-outline', title: 'introKeepUp', text: 'introKeepUpSub' },
  { icon: 'chatbubble-ellipses-outline', title: 'introContribute', text: 'introContributeSub' },
  { icon: 'heart-outline', title: 'introKind', text: 'introKindSub' },
] as const;

/** Greets whoever is not in the channel yet. */
export function ChannelIntro() {
  const strings = usePack(channelStrings);
  const { ok } = useStrings();
  // Handed on unchanged, so this route has to be given whatever the channel screen needs to find
  // its channel.
  const params = useRouteParams(screens.channelIntro);
  return (
    <ChannelFrame closes>
      <ScrollView contentContainerStyle={styles.content}>
        <Icon type="Ionicons" name="chatbubbles" size={84} color={LOOK.accent} style={styles.sign} />
        <Typography role="heading" variant="title" center style={look.text}>
          {`${strings.introTitle}\n${strings.introTitleEnd}`}
        </Typography>
        {POINTS.map(({ icon, title, text }) => (
          <View key={icon} style={styles.point}>
            <Icon type="Ionicons" name={icon} size={26} color={LOOK.text} />
            <View style={styles.texts}>
              <Typography variant="strong" style={look.text}>
                {strings[title]}
              </Typography>
              <Typography style={look.mute}>{strings[text]}</Typography>
            </View>
          </View>
        ))}
      </ScrollView>
      <ChannelButton title={ok} onPress={() => navigate(screens.channel, params)} style={styles.button} />
    </ChannelFrame>
  );
}

const styles = StyleSheet.create({
  content: { gap: 24, padding: 24 },
  sign: { alignSelf: 'center' },
  point: { flexDirection: 'row', gap: 16 },
  texts: { flex: 1, gap: 2 },
  button: { margin: 16 },
});
