/*
 * Shows a shield and a line of text with the time at which the footer appeared. TrustFooter hands
 * the current day to Footer as its key, so a new day mounts a fresh Footer, which takes the time
 * again.
 */
import { useState } from 'react';

import { phoneTime } from '@/core/format/phoneDates';
import { useToday } from '@/lib/useToday';
import { B } from '@/money/bank/kit/B';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';

/** On a page left open overnight, yesterday's time would pass for today's. */
export const TrustFooter = () => <Footer key={useToday()} />;

function Footer() {
  const t = useT();
  // The initializer runs once per mount, so later renders keep the same time.
  const [time] = useState(() => phoneTime(new Date().toISOString()));
  return (
    <View style={styles.footer}>
      <Icon name="shield" size={14} color={B.mute} />
      <Text style={[s.small, styles.text]}>{t('bqTrust', { time })}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { flexDirection: 'row', justifyContent: 'center', gap: 8, marginTop: 24 },
  text: { flexShrink: 1, textAlign: 'center' },
});
