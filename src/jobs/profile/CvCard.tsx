/*
 * Shows the member's own CV file with buttons to upload or replace it, to remove it, and to export
 * a generated one. The card keeps no copy of the file: it draws the file prop and reports changes
 * through onChanged, so the parent has to feed the new value back. Upload and remove share one
 * submit, while the export has a busy state of its own.
 */
import { isAsSeen } from '@/core/sending/isAsSeen';
import { useStrings } from '@/i18n/useStrings';
import { CorvIn } from '@/jobs/client/CorvIn';
import { type CorvInCvFile, isSameCv } from '@/jobs/client/CorvInProfile';
import { ActionButton } from '@/jobs/kit/ActionButton';
import { SectionCard } from '@/jobs/kit/SectionCard';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useSubmit } from '@/lib/useSubmit';
import { confirmAlert } from '@/platform/confirmAlert';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { cvSizeLabel, pickAndUploadCv } from './cvFile';
import { useCvExport } from './useCvExport';

interface Props {
  file: CorvInCvFile | null;
  /**
   * Gets the uploaded file, or null once the file was deleted.
   */
  onChanged: (file: CorvInCvFile | null) => void;
}

/** The member's own CV: the uploaded file, and the one that the server makes of the profile. */
export function CvCard({ file, onChanged }: Props) {
  const strings = useCorvInStrings();
  const { cancel } = useStrings();
  const generated = useCvExport();
  // One lock for both, so that a file is not removed while its successor is on its way.
  const change = useSubmit((work: () => Promise<void>) => work());

  async function upload() {
    try {
      const uploaded = await pickAndUploadCv(strings);
      // No file came back, so nothing is reported and no toast appears.
      if (!uploaded) return;
      onChanged(uploaded);
      toast.show(strings.cvUploadedOk);
    } catch (error) {
      toast.show(error, toast.LONG);
    }
  }

  // The question is asked inside change.submit, so the lock is already held while the dialog is
  // open.
  async function remove() {
    const isSure = await confirmAlert({
      title: strings.cvRemoveAsk,
      confirmText: strings.cvRemove,
      cancelText: cancel,
      destructive: true,
    });
    if (!isSure) return;
    try {
      // deleteCvFile names no file, so the server's current one is looked up first. With a.pdf
      // shown and b.pdf stored, read gives b.pdf; if both are the same, or the server has none, it
      // gives the shown file itself.
      const { cvFile } = await CorvIn.requireMe();
      // Another phone may have uploaded one since.
      const read = async () => (cvFile && !isSameCv(cvFile, file) ? cvFile : file);
      // A false answer ends the removal before anything is deleted.
      if (!(await isAsSeen({ seen: file, read, show: onChanged }))) return;
      await CorvIn.deleteCvFile();
      onChanged(null);
      toast.show(strings.cvRemovedOk);
    } catch {
      toast.show(strings.cvRemoveFailed, toast.LONG);
    }
  }

  return (
    <SectionCard title={strings.cvTitle}>
      <Typography color="mute">{strings.cvHint}</Typography>
      {file && (
        <ListRow
          title={file.name}
          subtitle={cvSizeLabel(file.size)}
          leading={<Icon name="file-text" size={22} color={P.info} />}
        />
      )}
      <View style={styles.buttons}>
        <ActionButton
          icon="upload"
          label={file ? strings.cvReplace : strings.cvUploadMine}
          loading={change.busy}
          onPress={() => change.submit(upload)}
        />
        {file && (
          <ActionButton
            icon="trash-2"
            label={strings.cvRemove}
            variant="neutral"
            disabled={change.busy}
            onPress={() => change.submit(remove)}
          />
        )}
        <ActionButton
          icon="download"
          label={strings.cvExport}
          variant="secondary"
          loading={generated.busy}
          onPress={generated.submit}
        />
      </View>
    </SectionCard>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
