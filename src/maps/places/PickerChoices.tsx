/*
 * Offers the actions of the place picker that need no search result, as rows that depend on the
 * mode, on whether a search is typed and on whether a position is known. The chat mode can send
 * the current position or share a live one, and the post mode can use the current position.
 * Sending and locating belong to the caller, so the rows just start them and mirror their busy
 * state. During a search the send row is the one that remains.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import type { Submit } from '@/lib/useSubmit';
import { ShareLiveRow } from '@/maps/liveLocation/ShareLiveRow';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { ActivityIndicator } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { GeoPosition } from './devicePosition';
import { placeStrings } from './placeStrings';

/**
 * The mode may be left out here, so chat has to be tested as "not post". A test for 'chat' would
 * miss callers that pass no mode.
 */
interface ChatMode {
  mode?: 'chat';
  onSendCurrent: (position: GeoPosition) => void;
  onShareLive?: () => void;
  /** Whether the member already shares a live location in this chat. */
  liveSharing?: boolean;
}

interface PostMode {
  mode: 'post';
  onUseCurrent?: () => void;
}

/**
 * The mode tells the two apart. The props are kept together as "choices" below so that testing
 * choices.mode also narrows the type of the callbacks.
 */
export type PickerMode = ChatMode | PostMode;

type Props = PickerMode & {
  isSearch: boolean;
  position: GeoPosition | null;
  sending: Submit<[]>;
  locating: Submit<[]>;
};

function Choice({
  icon,
  busy = false,
  ...row
}: {
  icon: IconName;
  busy?: boolean;
  title: string;
  subtitle: string;
  onPress: () => void;
}) {
  // A busy row swaps its icon for a spinner and is disabled as well, so a second tap can't start
  // the same action while the first one runs.
  const leading = busy ? (
    <ActivityIndicator aria-hidden color={P.red} />
  ) : (
    <Icon name={icon} color={P.success} />
  );
  return <ListRow {...row} leading={leading} disabled={busy} />;
}

/** What can be done without a search. */
export function PickerChoices({ isSearch, position, sending, locating, ...choices }: Props) {
  const strings = usePack(placeStrings);
  return (
    <>
      {choices.mode !== 'post' && (
        <Choice
          icon="navigation"
          title={strings.plcSendCurrent}
          subtitle={
            position?.accuracyM
              ? fill(strings.plcAccuracy, { n: position.accuracyM })
              : strings.plcSendCurrentHint
          }
          busy={sending.busy}
          onPress={sending.submit}
        />
      )}
      {choices.mode !== 'post' && choices.onShareLive && !isSearch && (
        <ShareLiveRow sharing={choices.liveSharing ?? false} onPress={choices.onShareLive} />
      )}
      {choices.mode === 'post' && choices.onUseCurrent && !isSearch && (
        <Choice
          icon="navigation"
          title={strings.plcUseCurrent}
          subtitle={strings.plcUseCurrentHint}
          onPress={choices.onUseCurrent}
        />
      )}
      {choices.mode === 'post' && !isSearch && (
        <Typography variant="caption" color="mute">
          {strings.plcAnyPlaceHint}
        </Typography>
      )}
      {!position && !isSearch && (
        <Choice
          icon="crosshair"
          title={strings.plcShowNearby}
          subtitle={strings.plcNearbyHint}
          busy={locating.busy}
          onPress={locating.submit}
        />
      )}
    </>
  );
}
