/*
 * Turns a list of options into sheet rows, with the dangerous ones in a group of their own; a
 * press hands the row's action to sheet.closeThen.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { videoStrings } from '@/media/video/videoStrings';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import type { useSheet } from '@/ui/overlays/useSheet';

import type { VideoOption } from './videoOptionsFor';

export function VideoOptionsSheet({
  sheet,
  options,
}: {
  sheet: ReturnType<typeof useSheet>;
  options: VideoOption[];
}) {
  const common = useStrings();
  const strings = usePack(videoStrings);
  // Here last counts within one group: of save, copy and report, with only report marked danger,
  // both copy and report are last. The key is taken out because React wants it apart from a
  // spread.
  const rowsOf = (group: VideoOption[]) =>
    group.map(({ key, onPress, ...row }, index) => (
      <BrandSheetRow
        key={key}
        {...row}
        last={index === group.length - 1}
        onPress={() => sheet.closeThen(onPress)}
      />
    ));

  return (
    <BrandActionSheet
      {...sheet.props}
      eyebrow={common.more}
      danger={rowsOf(options.filter(({ danger }) => danger))}
      cancelLabel={strings.Cancel}
    >
      {rowsOf(options.filter(({ danger }) => !danger))}
    </BrandActionSheet>
  );
}
