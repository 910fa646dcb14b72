/*
 * Lays out a page that invites a member to apply: a yellow hero, a card for each perk, a framed
 * checklist of needs and a button to the application form. It loads nothing and keeps no state;
 * all its texts come from one string pack. `DriverHomeScreen` shows it once the courier's load is
 * ready and has brought no profile.
 */
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BigButton } from '@/ui/buttons/BigButton';
import { Card } from '@/ui/Card';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { driverHomeStrings } from './driverHomeStrings';

/** What couriers get and need, for a member who is none yet. */
export function CourierPitch() {
  const strings = usePack(driverHomeStrings);
  // `as const` keeps each icon name as a literal type instead of a plain `string`. The icon is
  // also the React key of its card, so two perks must not share one: a second `clock` would clash
  // with the last entry.
  const perks = [
    { icon: 'percent', title: strings.feeTitle, text: strings.feeText },
    { icon: 'gift', title: strings.tipsTitle, text: strings.tipsText },
    { icon: 'zap', title: strings.paidTitle, text: strings.paidText },
    { icon: 'clock', title: strings.freeTitle, text: strings.freeText },
  ] as const;
  // Each text serves as the key of its own row, so the four have to differ in every language.
  const needs = [strings.needAge, strings.needId, strings.needVehicle, strings.needPhone];

  // The button at the end passes no `driver`, as there is no profile yet to hand to the form.
  return (
    <View style={styles.pitch}>
      <FramedCard style={styles.hero}>
        <Icon name="navigation" size={28} color={P.onYellow} />
        <Typography role="heading" variant="title" color="onYellow">
          {strings.heroTitle}
        </Typography>
        <Typography color="onYellow">{strings.heroText}</Typography>
      </FramedCard>
      {perks.map(({ icon, title, text }) => (
        <Card key={icon} style={styles.row}>
          <Icon name={icon} color={P.redText} />
          <View style={styles.texts}>
            <Typography variant="strong">{title}</Typography>
            <Typography variant="caption">{text}</Typography>
          </View>
        </Card>
      ))}
      <SectionTitle eyebrow={strings.fiveMinutes} title={strings.needsTitle} />
      <FramedCard style={styles.needs}>
        {needs.map((need) => (
          <View key={need} style={styles.row}>
            <Icon name="check" size={18} color={P.redText} />
            <Typography style={styles.texts}>{need}</Typography>
          </View>
        ))}
      </FramedCard>
      <BigButton icon="arrow-right" title={strings.applyNow} onPress={() => navigate(screens.driverApply)} />
    </View>
  );
}

/**
 * `row` and `texts` serve the perk cards and the checklist alike. `flex: 1` gives the text the
 * width the icon leaves, so that long translations wrap inside the row.
 */
const styles = StyleSheet.create({
  pitch: { gap: 12 },
  hero: { gap: 6, backgroundColor: P.yellow },
  needs: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
});
