/*
 * Shows whether a member is verified, and until when if the tick was bought. It works from the
 * loaded status alone and asks the server for nothing.
 */
import { phoneDate } from '@/core/format/phoneDates';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { VerifiedTick } from '@/ui/marks/VerifiedTick';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { daysLeft } from './tickRules';
import type { VerificationStatus } from './verificationApi';
import { verificationStrings } from './verificationStrings';

export function TickStatus({ status }: { status: VerificationStatus | undefined }) {
  const strings = usePack(verificationStrings);
  // A status that is undefined reads the same as one that is not verified.
  if (!status?.verified) return <Typography variant="heading">{strings.verifyNone}</Typography>;

  // The empty default parses to NaN, so a missing end date takes the same path as an unreadable
  // one: the line with the date and days left is dropped, while the heading stays.
  const { source, paidUntil = '' } = status;
  return (
    <>
      <View style={styles.row}>
        <VerifiedTick size={22} />
        <Typography variant="heading">
          {source === 'admin' ? strings.verifyTeam : strings.verifyActive}
        </Typography>
      </View>
      {source === 'subscription' && !Number.isNaN(Date.parse(paidUntil)) && (
        <Typography color="mute">
          {fill(strings.verifyUntil, { date: phoneDate(paidUntil) })} ·{' '}
          {fill(strings.verifyDaysLeft, { n: daysLeft(paidUntil) })}
        </Typography>
      )}
    </>
  );
}

const styles = StyleSheet.create({ row: { gap: 8, flexDirection: 'row', alignItems: 'center' } });
