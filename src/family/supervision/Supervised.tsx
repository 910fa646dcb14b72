/*
 * Draws the banner a supervised child sees: a line for each parent, with a way to report one who
 * is not theirs, and below them the log of looks. The parents come in as a prop while the log is
 * loaded here, so the two are refreshed apart. Each `Parent` has its own submit, so reporting one
 * does not hold up the button of another.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useSubmit } from '@/lib/useSubmit';
import { useIsWatched } from '@/navigation/useIsWatched';
import { confirmAlert } from '@/platform/confirmAlert';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet, View } from '@/ui/primitives';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { Family } from './Family';
import { showFamilyError } from './familyError';
import { familyStrings } from './familyStrings';
import { LogList } from './LogList';
import type { ParentLink } from './supervisionRecords';

// The server keeps this reason as it stands, whatever the app's language.
const REPORT_REASON = "segnalato dall'app";

interface Props {
  parents: ParentLink[];
  /**
   * May return a promise, which the report then waits for.
   */
  onReported: () => unknown;
}

/** Tells a child who supervises them, and when their parents looked. */
export function Supervised({ parents, onReported }: Props) {
  const strings = usePack(familyStrings);
  const log = useLoad(['mine'], Family.myAccessLog);
  // Parents may have looked while the screen was out of sight. Nothing else in this component
  // reloads the log.
  useOnReturn(useIsWatched(), log.reload);

  return (
    <View style={styles.banner}>
      {parents.map((link) => (
        <Parent key={link.linkId} link={link} onReported={onReported} />
      ))}
      <Typography style={styles.ink}>{strings.supervisedHint}</Typography>
      <View style={styles.log}>
        <Loaded source={log}>{(entries) => <LogList entries={entries} />}</Loaded>
      </View>
    </View>
  );
}

/**
 * The button goes once the link is disputed, so one already reported is not offered for it again.
 */
function Parent({ link, onReported }: { link: ParentLink; onReported: () => unknown }) {
  const strings = usePack(familyStrings);
  const { linkId, parent, status } = link;

  // The question is part of the submit, so the button stays disabled from the tap until everything
  // below is done.
  const { submit: report, busy } = useSubmit(async () => {
    const isSure = await confirmAlert({
      title: strings.notMyParent,
      message: strings.disputeConfirm,
      confirmText: strings.confirm,
      cancelText: strings.cancel,
      destructive: true,
    });
    // Backing out ends the submit without an error and without a request.
    if (!isSure) return;
    await Family.dispute(linkId, REPORT_REASON);
    toast.show(strings.reported);
    // Comes after the toast, since the report has gone through even if the reload fails. Waiting
    // for it keeps the button disabled until the new status can take it away.
    await onReported();
  }, showFamilyError);

  return (
    <View>
      <Typography variant="strong" style={styles.ink}>
        {fill(strings.supervisedBy, { user: parent.username ?? parent.id })}
      </Typography>
      {status !== 'disputed' && (
        <TextButton
          underlined
          title={strings.notMyParent}
          color={P.onYellow}
          disabled={busy}
          onPress={report}
          style={styles.report}
        />
      )}
    </View>
  );
}

/**
 * There are two grounds here: text on the yellow needs `onYellow`, while the log lies on a surface
 * of its own, so `LogList` can keep its usual colours.
 */
const styles = StyleSheet.create({
  banner: {
    gap: 8,
    marginBottom: 16,
    padding: 16,
    borderWidth: 2,
    borderColor: P.edge,
    borderRadius: 16,
    backgroundColor: P.yellow,
  },
  ink: { color: P.onYellow },
  report: { alignSelf: 'flex-start' },
  log: { padding: 12, borderRadius: 12, backgroundColor: P.surface },
});
