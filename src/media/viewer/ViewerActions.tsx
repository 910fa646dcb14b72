/*
 * Draws the row of buttons under a photo or video and the sheet that opens from Share. The bar and
 * the sheet run on one set of media actions, so a save begun in the sheet also shows as busy on
 * the bar. Each row of the sheet hands its action to `closeThen` instead of running it directly.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import { useSheet } from '@/ui/overlays/useSheet';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { useMediaActions } from './useMediaActions';

interface Props {
  address: string;
  isVideo: boolean;
  /**
   * Offered for photos only; a video shows no Draw button even when this is given.
   */
  onDraw?: (address: string) => void;
  /**
   * Without it the sheet has no row for forwarding.
   */
  onForward?: () => void;
}

/** The viewer's bottom bar, and the sheet behind its "Share". */
export function ViewerActions({ address, isVideo, onDraw, onForward }: Props) {
  const sheet = useSheet();
  // Called once for both places. The bar's Save is disabled while either a save or a share runs,
  // but it spins only for a save.
  const { save, share, copyLink } = useMediaActions(address, isVideo);

  return (
    <View style={styles.bar}>
      {onDraw && !isVideo && <BarButton icon="edit-3" label="Draw" onPress={() => onDraw(address)} />}
      <BarButton
        icon="download"
        label="Save"
        loading={save.busy}
        disabled={save.busy || share.busy}
        onPress={save.submit}
      />
      <BarButton icon="share-2" label="Share" onPress={sheet.open} />

      <BrandActionSheet {...sheet.props} eyebrow="Share">
        {onForward && (
          <BrandSheetRow
            icon="corner-up-right"
            label="Forward in chat"
            onPress={() => sheet.closeThen(onForward)}
          />
        )}
        <BrandSheetRow icon="share-2" label="Share…" onPress={() => sheet.closeThen(share.submit)} />
        <BrandSheetRow
          icon="download"
          label={isVideo ? 'Save video' : 'Save photo'}
          onPress={() => sheet.closeThen(save.submit)}
        />
        <BrandSheetRow icon="link" label="Copy link" onPress={() => sheet.closeThen(copyLink.submit)} last />
      </BrandActionSheet>
    </View>
  );
}

interface BarButtonProps {
  icon: IconName;
  label: string;
  /**
   * Swaps the icon for a spinner and marks the button as busy, but does not block presses; pass
   * `disabled` as well, as Save does.
   */
  loading?: boolean;
  disabled?: boolean;
  /**
   * Called without the press event, so a handler with optional parameters does not receive it by
   * accident.
   */
  onPress: () => void;
}

function BarButton({ icon, label, loading, disabled, onPress }: BarButtonProps) {
  return (
    <Touchable
      accessibilityLabel={label}
      disabled={disabled}
      aria-busy={loading}
      onPress={() => onPress()}
      style={styles.button}
    >
      {loading ? (
        <ActivityIndicator aria-hidden color={P.white} size={22} />
      ) : (
        <Icon name={icon} color={P.white} />
      )}
      <Text style={styles.label}>{label}</Text>
    </Touchable>
  );
}

/**
 * The fixed height and least width keep the bar steady when a spinner takes the icon's place.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'space-evenly' },
  button: { minWidth: 72, height: 64, alignItems: 'center', justifyContent: 'center', gap: 4 },
  label: { fontSize: 12, color: P.white },
});
