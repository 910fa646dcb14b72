import type { ReactNode } from 'react';

import { dotted } from '@/core/format/dotted';
import type { EntryKind, EntryVerification } from '@/jobs/client/CorvInProfile';
import { CompanyLogo } from '@/jobs/kit/CompanyLogo';
import { EntryVerifyStatus } from '@/jobs/profile/review/EntryVerifyStatus';
import { ReportEntryLink } from '@/jobs/profile/review/ReportEntryLink';
import type { EntryTarget } from '@/jobs/profile/review/verifyRules';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/** What the viewer may do with the entries of a profile: its owner edits and proves them, the others report them. */
export interface EntryActions {
  owner: boolean;
  askForProof: (target: EntryTarget) => void;
  report: (target: EntryTarget) => void;
}

interface Props extends EntryActions {
  kind: EntryKind;
  entry: EntryVerification & { id: string };
  /** Names the entry, for its report. */
  label: string;
  first: boolean;
  organisation: { name: string; logo?: string; standIn?: ReactNode; open?: () => void };
  edit: { label: string; open: () => void };
  children: ReactNode;
}

/** The frame of an experience or an education. Its owner opens the editor from anywhere on it. */
export function EntryRow({
  kind,
  entry,
  label,
  first,
  organisation: { name, logo, standIn, open },
  edit,
  children,
  owner,
  askForProof,
  report,
}: Props) {
  const target = { kind, id: entry.id, label };
  const picture = standIn ?? <CompanyLogo uri={logo} name={name} />;
  const content = (
    <>
      {open ? (
        <Touchable accessibilityLabel={name} hitSlop={6} onPress={open} style={styles.logo}>
          {picture}
        </Touchable>
      ) : (
        picture
      )}
      <View style={styles.texts}>
        {children}
        <EntryVerifyStatus
          entry={entry}
          owner={owner}
          onUpload={owner ? () => askForProof(target) : undefined}
        />
        {!owner && <ReportEntryLink label={label} onPress={() => report(target)} />}
      </View>
    </>
  );
  const look = [styles.row, !first && styles.ruled];

  // A tap anywhere on the row edits it, but only the pencil is a button: those on the row must not nest.
  return owner ? (
    <Touchable role="none" accessible={false} tabIndex={-1} onPress={edit.open} style={look}>
      {content}
      <IconButton
        icon="edit-2"
        size={16}
        label={dotted(edit.label, label)}
        onPress={edit.open}
        style={styles.edit}
      />
    </Touchable>
  ) : (
    <View style={look}>{content}</View>
  );
}

/** The name of an organisation, which leads to its page when it has one. */
export const OrganisationLink = ({ name, onPress }: { name: string; onPress?: () => void }) => (
  <Typography role={onPress && 'link'} color={onPress ? 'info' : 'ink'} onPress={onPress}>
    {name}
  </Typography>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  ruled: { paddingTop: 12, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: P.line },
  logo: { alignSelf: 'flex-start' },
  texts: { flex: 1, gap: 4 },
  // In line with the head of the card, whatever the size of its target.
  edit: { alignSelf: 'flex-start', marginTop: -10, marginEnd: -12 },
});
