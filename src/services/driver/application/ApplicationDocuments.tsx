/*
 * Lays out the document step of the driver's form as a grid of tiles. The form's type and the
 * market's rules go through `docsToShow`, which decides the tiles; photos and picks go through
 * `applying`, the state the whole form shares, so nothing is stored here. The earlier application
 * is read just for the reasons its documents were refused.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { DocumentTile } from '@/services/driver/documents/DocumentTile';
import type { IconName } from '@/ui/icons/Icon';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import type { CorvXApplication } from './CorvXApplication';
import { useDocLabel } from './DocumentRows';
import type { DocKind } from './documents';
import { docsToShow } from './DriverTypeInfo';
import { rideApplicationStrings } from './rideApplicationStrings';
import { rideFormStrings } from './rideFormStrings';
import type { useRideApplication } from './useRideApplication';

/**
 * Typed by `DocKind` in full, so a new kind doesn't compile until it has an icon here.
 */
const ICONS: Record<DocKind, IconName> = {
  LICENSE_AUTH: 'award',
  CAP_KB: 'briefcase',
  DRIVING_LICENSE: 'credit-card',
  VEHICLE_REG: 'file-text',
  INSURANCE: 'shield',
  VEHICLE_PHOTO: 'truck',
  CRIMINAL_RECORD: 'file',
  LOCAL_PERMIT: 'map',
  SELFIE: 'user',
};

interface Props {
  /**
   * Undefined on a first application; then no tile shows a refusal.
   */
  application: CorvXApplication | undefined;
  applying: ReturnType<typeof useRideApplication>;
}

/** A tile for each document that the type of driver needs or may add. */
export function ApplicationDocuments({ application, applying }: Props) {
  const strings = usePack(rideApplicationStrings);
  const { documentsText } = usePack(rideFormStrings);
  const { form, rules, documents, onFile } = applying;
  const labelOf = useDocLabel({ rules });

  // Gives the refusal text for one kind, or undefined when that kind wasn't sent or wasn't
  // rejected. A rejection without a reason still gets its line, with "—" in place of the reason.
  function refusalOf(wanted: DocKind) {
    const refused = application?.documents.find(
      ({ kind, status }) => kind === wanted && status === 'REJECTED',
    );
    return refused && fill(strings.dxDocRejected, { reason: refused.rejectReason ?? '—' });
  }

  return (
    <FieldFrame field="documents" style={styles.frame}>
      <Typography color="mute" style={styles.about}>
        {documentsText}
      </Typography>
      <View style={styles.grid}>
        {docsToShow(rules, form.type).map(({ kind, optional }) => {
          // The selfie alone gets its own hint and the `cameraOnly` text. Removal is offered just
          // for optional documents: a required one has no `onRemove` and can merely be picked
          // again.
          const isSelfie = kind === 'SELFIE';
          return (
            <DocumentTile
              key={kind}
              icon={ICONS[kind]}
              label={optional ? `${labelOf(kind)} (${strings.dxOptional})` : labelOf(kind)}
              hint={isSelfie ? strings.dxSelfieHint : undefined}
              photo={documents.photos[kind]}
              isOnFile={onFile.includes(kind)}
              refusal={refusalOf(kind)}
              cameraOnly={isSelfie ? strings.dxSelfieTake : undefined}
              onPick={(source) => void documents.pick(kind, source)}
              onRemove={optional ? () => documents.remove(kind) : undefined}
            />
          );
        })}
      </View>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  frame: { marginTop: 0 },
  about: { marginBottom: 8 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
});
