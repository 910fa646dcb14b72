/*
 * Thanks the member for a report and offers one button, which goes back. It takes no params and
 * loads nothing, so it looks the same whatever was reported.
 */
import { usePack } from '@/i18n/usePack';
import { goBack } from '@/navigation/navigate';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';

import { reportStrings } from './reportStrings';

export function ReportSuccessPage() {
  const strings = usePack(reportStrings);
  return (
    <BrandScreen
      title={strings.reportContent}
      eyebrow={strings.reportEyebrow}
      contentStyle={styles.page}
      footer={<BrandButton title={strings.backToFennik} onPress={goBack} />}
    >
      <Card>
        <EmptyState icon="check" title={strings.thankYouReport} subtitle={strings.willTakeCareOf} />
      </Card>
    </BrandScreen>
  );
}

/**
 * Growing to the free height gives the centring its room; without it the card would stay at the
 * top.
 */
const styles = StyleSheet.create({ page: { flexGrow: 1, justifyContent: 'center' } });
