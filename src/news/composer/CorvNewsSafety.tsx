/*
 * Shows the safety guide as a list of cards and, once the member accepts it, stores that and moves
 * on. The route's `next` parameter decides both the button's label and the way out: with
 * 'composer' the composer takes the guide's place, otherwise the screen goes back. The cards are
 * drawn from one constant table whose entries name their texts by key, so the words themselves
 * come from the strings pack.
 */
import { useNavigation } from '@react-navigation/native';

import { usePack } from '@/i18n/usePack';
import { goBack, replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { corvNewsStrings } from '@/news/corvNewsStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { markCorvNewsSafetySeen } from './safetySeen';

/**
 * Titles and lines are keys of the strings pack, not texts. `as const` keeps them literal, so the
 * compiler can check `strings[title]`. A title is also its card's React key and must stay unique.
 */
const SECTIONS = [
  { icon: 'user', title: 'secSignTitle', lines: ['secSign1', 'secSign2', 'secSign3'] },
  { icon: 'shield', title: 'secProtectTitle', lines: ['secProtect1', 'secProtect2', 'secProtect3'] },
  { icon: 'eye', title: 'secYouTitle', lines: ['secYou1', 'secYou2', 'secYou3'] },
  { icon: 'alert-triangle', title: 'secLifeTitle', lines: ['secLife1'], isUrgent: true },
  { icon: 'users', title: 'secRespectTitle', lines: ['secRespect1', 'secRespect2'] },
] as const;

export function CorvNewsSafety() {
  const strings = usePack(corvNewsStrings);
  const isFirstTime = useRouteParams(screens.corvNewsSafety).next === 'composer';
  const navigation = useNavigation();

  async function accept() {
    // Awaited before leaving, which leaves a moment in which the button can be tapped again.
    await markCorvNewsSafetySeen();
    // A second tap would close the composer beneath, with all that was typed.
    if (!navigation.isFocused()) return;
    // Replacing, not pushing, keeps the guide from lying beneath the composer on the way back.
    if (isFirstTime) replace(screens.corvNewsComposer);
    else goBack();
  }

  return (
    <BrandScreen
      title={strings.safetyTitle}
      contentStyle={styles.page}
      footer={
        <BrandButton
          title={isFirstTime ? strings.ctaUnderstoodStart : strings.ctaUnderstood}
          onPress={() => void accept()}
        />
      }
    >
      <Typography>{strings.safetyIntro}</Typography>
      {SECTIONS.map(({ icon, title, lines, ...look }) => {
        // Tests that the field is present, not its value: an entry with `isUrgent: false` would
        // look urgent too.
        const isUrgent = 'isUrgent' in look;
        return (
          <Card key={title} style={[styles.section, isUrgent && styles.urgent]}>
            <View style={styles.head}>
              <View style={[styles.icon, isUrgent && styles.urgentIcon]}>
                <Icon name={icon} size={18} color={isUrgent ? P.white : P.ink} />
              </View>
              <Typography role="heading" variant="heading" style={styles.title}>
                {strings[title]}
              </Typography>
            </View>
            {lines.map((line) => (
              <Typography key={line}>{strings[line]}</Typography>
            ))}
          </Card>
        );
      })}
    </BrandScreen>
  );
}

const URGENT = '#DC001E';

const styles = StyleSheet.create({
  page: { gap: 14 },
  section: { gap: 8 },
  urgent: { borderWidth: 2, borderColor: URGENT },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  icon: {
    width: 34,
    height: 34,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.surfaceAlt,
  },
  urgentIcon: { backgroundColor: URGENT },
  title: { flex: 1 },
});
