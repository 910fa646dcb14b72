/*
 * Lists a driver's documents twice over: by how their review went and by how long they hold. Both
 * lists come from the same application, take their names from `useDocLabel` and draw with the same
 * `Row`, which turns red for what needs action. An optional document is left out when there is
 * nothing to tell about it, while a required one keeps its row to show the gap.
 */
import { writeDate } from '@/core/format/intl';
import { useLanguage } from '@/i18n/appLanguage';
import { DATE_LOCALES } from '@/i18n/DATE_LOCALES';
import { fill } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { applicationExpiries } from './applicationExpiries';
import type { CorvXApplication } from './CorvXApplication';
import { daysToExpiry, type ExpiryState, expiryStatus } from './days';
import { defaultTypeInfo, docsToShow } from './DriverTypeInfo';
import { rideApplicationStrings } from './rideApplicationStrings';

/** Names a document. A market may have its own word for the local permit. */
export function useDocLabel({ rules }: Pick<CorvXApplication, 'rules'>) {
  const strings = usePack(rideApplicationStrings);
  // Tries the market's own label, then the translated `doc_` string, then the bare kind, so an
  // unknown kind shows its code instead of nothing. An empty market label also falls through,
  // because of `||`.
  return (kind: string) =>
    (kind === 'LOCAL_PERMIT' && rules?.localPermit?.label) || (lookUp(strings, `doc_${kind}`) ?? kind);
}

interface RowProps {
  icon: IconName;
  label: string;
  value: string;
  isAlarming: boolean;
}

const Row = ({ icon, label, value, isAlarming }: RowProps) => (
  <View style={styles.row}>
    <Icon name={icon} size={16} color={isAlarming ? P.redText : P.mute} />
    <Typography style={styles.label}>{label}</Typography>
    <Typography variant="caption" color={isAlarming ? 'redText' : 'mute'}>
      {value}
    </Typography>
  </View>
);

/**
 * Partial on purpose: PENDING and any status not listed get the clock at the place of use. MISSING
 * isn't a status of the application but is made up below for a document that wasn't sent.
 */
const DOC_ICONS: Partial<Record<string, IconName>> = {
  APPROVED: 'check',
  REJECTED: 'alert-circle',
  MISSING: 'alert-circle',
};

/** Each document and how its review went. */
export function DocumentRows({ application }: { application: CorvXApplication }) {
  const strings = usePack(rideApplicationStrings);
  const labelOf = useDocLabel(application);
  const { type, documents, requiredDocs, optionalDocs } = application;
  // The lists sent with the application replace those of the type's defaults, but just when there
  // is a required one; two empty lists would otherwise wipe out the defaults. `rules` on the
  // application goes before this.
  const own = requiredDocs.length > 0 ? { ...defaultTypeInfo(type), requiredDocs, optionalDocs } : undefined;

  return docsToShow(application.rules ?? own, type).map(({ kind, optional }) => {
    const document = documents.find((each) => each.kind === kind);
    // An optional document that wasn't sent is no gap. A required one goes on as MISSING and shows
    // in red.
    if (optional && !document) return null;
    const status = document?.status ?? 'MISSING';
    return (
      <Row
        key={kind}
        icon={DOC_ICONS[status] ?? 'clock'}
        label={optional ? `${labelOf(kind)} (${strings.dxOptional})` : labelOf(kind)}
        value={lookUp(strings, `dxDoc_${status}`) ?? strings.dxDoc_PENDING}
        isAlarming={status === 'REJECTED' || status === 'MISSING'}
      />
    );
  });
}

/**
 * Keyed by every `ExpiryState`, so a new state needs an icon before it compiles.
 */
const EXPIRY_ICONS: Record<ExpiryState, IconName> = {
  expired: 'alert-circle',
  soon7: 'alert-circle',
  soon30: 'clock',
  ok: 'check',
};

/** "14 Mar 2025". A bare day is the same day in every time zone. */
function useDayText() {
  const language = useLanguage();
  return (date: string) => {
    // JavaScript reads a bare "2025-03-14" as midnight UTC, which is still 13 March in New York.
    // Ten characters mark such a bare day; adding noon without a zone makes it local time, so the
    // 14th stays the 14th. Longer texts carry their own time and are parsed as they are.
    const day = new Date(date.length === 10 ? `${date}T12:00:00` : date);
    // A text that is no date is shown as it came, since formatting an invalid date would throw.
    if (Number.isNaN(day.getTime())) return date;
    return writeDate(day, DATE_LOCALES[language], {
      day: 'numeric',
      month: 'short',
      year: 'numeric',
    });
  };
}

/** Until when each document holds. */
export function ExpiryRows({ application }: { application: CorvXApplication }) {
  const strings = usePack(rideApplicationStrings);
  const labelOf = useDocLabel(application);
  const dayText = useDayText();
  const lines = {
    expired: strings.dxExpired,
    soon7: strings.dxExp7,
    soon30: strings.dxExp30,
    ok: strings.dxExpOk,
  };

  return applicationExpiries(application).map(({ kind, date, optional }) => {
    // A required document without a date keeps its row, with the `dxNoExpiry` text and a check.
    if (optional && !date) return null;
    // `expired` and `soon7` are drawn in red; `soon30` differs from `ok` by its clock and its
    // text.
    const state = expiryStatus(date);
    return (
      <Row
        key={kind}
        icon={state ? EXPIRY_ICONS[state] : 'check'}
        label={labelOf(kind)}
        value={
          state && date
            ? fill(lines[state], { date: dayText(date), n: daysToExpiry(date) ?? 0 })
            : strings.dxNoExpiry
        }
        isAlarming={state === 'expired' || state === 'soon7'}
      />
    );
  });
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 3 },
  label: { flex: 1 },
});
