/*
 * Draws the bar below the post form: a row with the chosen time when there is one, a row of icon
 * tiles with a length counter, and the main button. The draft stays with the caller, so values
 * come in as props and presses go out as callbacks. Picking media is the exception: `useAddMedia`
 * runs it and is handed `onSelectMedia` for the result. While media is being picked or a location
 * is being found, both preview and the main button are blocked.
 */
import type { PickedMedia } from '@/core/media/PickedMedia';
import { useLocale } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { composeStrings } from '@/social/compose/composeStrings';
import { useAddMedia } from '@/social/compose/media/useAddMedia';
import { fmtWhen } from '@/social/compose/schedule/scheduleTime';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Chip } from '@/ui/buttons/Chip';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/** Advice only: a longer text is still taken. */
const SUGGESTED_LENGTH = 400;
const MAIN_BUTTON_BLUE = '#1A73E8';

interface Props {
  /**
   * Compared with the suggested length for the counter's colour alone: 400 is still muted, 401
   * turns red, and the button stays as it was.
   */
  textLength: number;
  /** The main button's text while no time is chosen. */
  postTitle: string;
  /**
   * Reaches the main button alone; the preview tile is held back by a running pick or location
   * search, not by this.
   */
  disabled: boolean;
  /**
   * Called for posting now and for scheduling alike. The button changes its title and icon when
   * `scheduledAt` is set, but the caller has to tell the two cases apart.
   */
  onPressPost: () => void;
  onSelectMedia: (items: PickedMedia[]) => void;
  locationActive: boolean;
  locating: boolean;
  onPressLocation: () => void;
  scheduledAt?: string;
  /**
   * Shared by the calendar tile and the time chip, so it must serve a first choice as well as a
   * change of the chosen time.
   */
  onSchedulePress: () => void;
  onClearSchedule: () => void;
  onPreview: () => void;
}

export function PostFooter({ textLength, scheduledAt, ...props }: Props) {
  const strings = usePack(composeStrings);
  // Worked out even when no time is chosen, because `useLocale` is a hook and may not sit behind a
  // condition. The text is drawn only when `scheduledAt` is set.
  const when = fmtWhen(scheduledAt, useLocale(), { withWeekday: false });
  const media = useAddMedia(props.onSelectMedia);
  // A post must not go out without what its author is adding.
  const isAdding = media.isPicking || props.locating;

  return (
    <>
      {scheduledAt ? (
        <View style={styles.row}>
          <Chip
            selected
            icon="clock"
            label={`${strings.scheduledFor} ${when}`}
            onPress={props.onSchedulePress}
            style={styles.when}
          />
          <IconButton icon="x" size={18} label={strings.removeSchedule} onPress={props.onClearSchedule} />
        </View>
      ) : null}
      <View style={styles.row}>
        <Tile icon="camera" label={strings.camera} onPress={media.onOpenCamera} />
        <Tile icon="image" label={strings.gallery} busy={media.isPicking} onPress={media.onPressGallery} />
        <Tile
          icon="map-pin"
          label={strings.location}
          active={props.locationActive}
          busy={props.locating}
          onPress={props.onPressLocation}
        />
        <Tile icon="calendar" label={strings.scheduleTile} onPress={props.onSchedulePress} />
        <Tile icon="eye" label={strings.ppTitle} disabled={isAdding} onPress={props.onPreview} />
        <Typography
          variant="mono"
          color={textLength > SUGGESTED_LENGTH ? 'redText' : 'mute'}
          adjustsFontSizeToFit
          numberOfLines={1}
          style={styles.counter}
        >
          {`${textLength}/${SUGGESTED_LENGTH}`}
        </Typography>
      </View>
      <BrandButton
        title={scheduledAt ? strings.schedule : props.postTitle}
        icon={scheduledAt ? 'clock' : 'send'}
        disabled={props.disabled || isAdding}
        onPress={props.onPressPost}
        style={styles.main}
      />
    </>
  );
}

interface TileProps {
  icon: 'camera' | 'image' | 'map-pin' | 'calendar' | 'eye';
  label: string;
  active?: boolean;
  busy?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * `disabled` falls back to `busy`, so a tile that shows its spinner also ignores presses unless
 * the caller passes `disabled` itself. The label is not drawn; it is there for screen readers, and
 * the icon alone must tell the rest.
 */
function Tile({ icon, label, active, busy, disabled = busy, onPress }: TileProps) {
  // An active tile swaps its colours: yellow icon and border on a dark ground instead of a dark
  // border on yellow. The icon or spinner colour must change together with `styles.active`, or it
  // would vanish into the fill.
  const color = active ? P.yellow : P.onYellow;
  return (
    <Touchable
      aria-label={label}
      disabled={disabled}
      hitSlop={4}
      onPress={onPress}
      style={[styles.tile, active && styles.active]}
    >
      {busy ? <ActivityIndicator aria-hidden color={color} /> : <Icon name={icon} size={18} color={color} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  when: { flexShrink: 1 },
  tile: {
    width: 37,
    height: 37,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    borderWidth: 1,
    borderColor: P.black,
    backgroundColor: P.yellow,
  },
  active: { borderColor: P.yellow, backgroundColor: P.inkBg },
  counter: { marginStart: 'auto', fontSize: 12 },
  main: { backgroundColor: MAIN_BUTTON_BLUE },
});
