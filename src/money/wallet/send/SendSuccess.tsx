/*
 * Confirms a finished transfer, with its amount, token and recipient, and the remaining allowance
 * where a meter is known. It offers three ways on: Done goes back, the activity link replaces this
 * screen with the history, and the last link calls `onSendAnother`.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { WalletPage } from '@/money/keys/views/WalletPage';
import { goBack, replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BackChevron } from '@/ui/buttons/BackChevron';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { describeMeter } from './describeMeter';
import { sendStrings } from './sendStrings';
import type { SendForm } from './useSendForm';

interface Props {
  /**
   * The form's `success` can be empty, and `WalletSendInternal` renders this page only when it is
   * set, hence the `NonNullable`.
   */
  sent: NonNullable<SendForm['success']>;
  onSendAnother: () => void;
}

/**
 * Opening the activity uses `replace`, so Back from there does not lead to this confirmation
 * again. `onSendAnother` does not navigate: the parent resets its form and swaps this page for the
 * empty one.
 */
export function SendSuccess({ sent: { amount, token, username, meter }, onSendAnother }: Props) {
  const common = useStrings();
  const strings = usePack(sendStrings);
  return (
    <WalletPage
      back={<BackChevron />}
      hero={
        <Text aria-hidden style={styles.emoji}>
          🎉
        </Text>
      }
      title={strings.sentTitle}
      titleSize={36}
      lead={fill(strings.sentTo, { amount, token, username })}
      footer={<BrandButton title={common.Done} onPress={goBack} />}
    >
      {meter && (
        <Typography variant="caption" center>
          {describeMeter(strings.meter, meter)}
        </Typography>
      )}
      <View style={styles.links}>
        <TextButton title={strings.viewActivity} onPress={() => replace(screens.walletTxHistory)} />
        <TextButton title={strings.sendAnother} onPress={onSendAnother} />
      </View>
    </WalletPage>
  );
}

const styles = StyleSheet.create({
  emoji: { fontSize: 64, lineHeight: 80 },
  links: { flexDirection: 'row', justifyContent: 'center', gap: 24 },
});
