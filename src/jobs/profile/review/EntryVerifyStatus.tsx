/*
 * Turns the verification state of one profile entry into a tag, a coloured box or nothing.
 * `EntryVerifyStatus` settles the cases without a box first, and `boxOf` then picks tone, icon and
 * texts for what remains. The upload chip needs both a box that takes proof and an `onUpload` from
 * the caller. Nothing is stored here, so a new status shows as soon as the caller passes a changed
 * entry.
 */
import { useLocale } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import type { EntryVerification } from '@/jobs/client/CorvInProfile';
import { Chip } from '@/ui/buttons/Chip';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { TONES, type Tone } from '@/ui/theme/tones';

import { verifyStatusOf, type VerifyStrings } from './verifyRules';
import { verifyStrings } from './verifyStrings';

interface Props {
  /**
   * The status comes from `verifyStatus` if that is set, otherwise from `verified`. With no
   * `verifyStatus` and `verified` false it counts as "declared".
   */
  entry: EntryVerification;
  /** The profile is the signed-in member's own. */
  owner?: boolean;
  /** Opens the proof sheet. */
  onUpload?: () => void;
}

interface Box {
  tone: Tone;
  icon: IconName;
  title: string;
  /**
   * Each line serves as its own React key, so the texts within one box must differ.
   */
  lines: string[];
  /** A box that waits for the reviewers takes no further proof. */
  takesProof: boolean;
}

/**
 * Expects an entry that is neither verified nor declared, since the caller has returned for those.
 * Any status besides "under_review" and "banned" ends in the last box, the request for proof, and
 * that includes values this code doesn't know.
 */
function boxOf(entry: EntryVerification, strings: VerifyStrings, locale: string): Box {
  const { verifyNote, proofReason, proofDeadline } = entry;
  const status = verifyStatusOf(entry);
  if (status === 'under_review') {
    return {
      tone: 'info',
      icon: 'clock',
      title: strings.underReview,
      lines: [strings.underReviewSub],
      takesProof: false,
    };
  }
  // A ban still takes proof, so the owner gets the upload chip here as well. The note goes into
  // the title if there is one.
  if (status === 'banned') {
    return {
      tone: 'danger',
      icon: 'slash',
      title: verifyNote ? fill(strings.bannedReason, { reason: verifyNote }) : strings.banned,
      lines: [strings.bannedSub],
      takesProof: true,
    };
  }
  // Parsed before it is known whether there is a deadline, so the title tests both the raw value
  // and `isValid()`. If either fails, the title is the plain request without a date.
  const deadline = localDate(proofDeadline, locale);
  return {
    tone: 'warning',
    icon: 'alert-triangle',
    title:
      proofDeadline && deadline.isValid()
        ? `${strings.proofRequested} · ${fill(strings.proofDeadline, { date: deadline.format('ll') })}`
        : strings.proofRequested,
    lines: [
      ...(proofReason ? [fill(strings.proofReason, { reason: proofReason })] : []),
      strings.proofRequestedSub,
    ],
    takesProof: true,
  };
}

/** What the review says of an entry. Others than its owner only learn that it is verified. */
export function EntryVerifyStatus({ entry, owner, onUpload }: Props) {
  const strings = usePack(verifyStrings);
  const locale = useLocale();
  const status = verifyStatusOf(entry);
  if (status === 'verified') return <Tag tone="success" icon="check-circle" label={strings.verified} />;
  // The owner's own "declared" entry shows nothing either. A visitor gets null for "under_review"
  // or "banned", so neither the status nor its reason reaches them.
  if (!owner || status === 'declared') return null;

  const { tone, icon, title, lines, takesProof } = boxOf(entry, strings, locale);
  // `fill` is renamed because the imported text function has the same name.
  const { fill: backgroundColor, ink } = TONES[tone];
  return (
    <View style={[styles.box, { backgroundColor, borderColor: ink }]}>
      <View style={styles.title}>
        <Icon name={icon} size={16} color={ink} />
        <Typography variant="strong" style={[styles.titleText, { color: ink }]}>
          {title}
        </Typography>
      </View>
      {lines.map((line) => (
        <Typography key={line} variant="caption" color="ink">
          {line}
        </Typography>
      ))}
      {takesProof && onUpload && (
        <Chip
          icon="upload"
          label={entry.proofUploaded ? strings.uploadAnother : strings.uploadProof}
          onPress={onUpload}
          style={[styles.upload, { borderColor: ink }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 6, padding: 12, borderWidth: 1, borderRadius: 12 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  titleText: { flex: 1 },
  upload: { alignSelf: 'flex-start', marginTop: 2 },
});
