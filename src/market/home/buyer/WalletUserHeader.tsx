/*
 * Puts the wallet card, an optional swap card and a row of actions at the head of the home, for
 * buyers and sellers alike. The summary hook is called here once and its result handed to the
 * card, so the toggled amounts and the address for receiving come from the same state. The actions
 * navigate, while the mode switch changes the side the member is on. Build switches decide whether
 * swapping and paying in appear.
 */
import { isPayInEnabled, isPolCvqSwapVisible } from '@/config/buildSwitches';
import { enterBuyerMode, enterSellerMode } from '@/core/store/switchSide';
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Card } from '@/ui/Card';
import { appGlyphs } from '@/ui/icons/appGlyphs';
import { type Glyph, Icon } from '@/ui/icons/Icon';
import { ButtonWrapper } from '@/ui/older/ButtonWrapper';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { buyerStrings } from './buyerStrings';
import { ModeSwitch } from './ModeSwitch';
import { useWalletSummary } from './useWalletSummary';
import { WalletSummaryCard } from './WalletSummaryCard';

/**
 * Shared by the swap card and the swap action, which appear under the same build switch.
 */
const openSwap = () => navigate(screens.walletSwapPolForCvq);

function Action({
  label,
  glyph,
  primary,
  onPress,
}: {
  label: string;
  glyph: Glyph;
  primary?: boolean;
  onPress: () => void;
}) {
  // One name serves twice: as a key of the palette for the icon and as the colour of the text, so
  // it must exist in both.
  const ink = primary ? 'onRed' : 'ink';
  return (
    <ButtonWrapper onPress={onPress} style={[styles.action, primary && styles.primary]}>
      <Icon {...glyph} size={15} color={P[ink]} />
      <Typography variant="strong" color={ink} style={styles.actionLabel}>
        {label}
      </Typography>
    </ButtonWrapper>
  );
}

export function WalletUserHeader({ isSeller = false }: { isSeller?: boolean }) {
  const strings = usePack(buyerStrings);
  const summary = useWalletSummary(isSeller);
  // May be missing before there is a wallet, in which case the receive screen is opened without
  // params rather than with an empty address.
  const { address } = summary;

  return (
    <View style={styles.header}>
      <View style={styles.cards}>
        <WalletSummaryCard summary={summary} />
        {isPolCvqSwapVisible() && (
          <Card onPress={openSwap} style={styles.swap}>
            <Icon {...appGlyphs.SwapIcon} size={24} color={P.redText} />
            <Typography variant="eyebrow" color="ink">
              {strings.swap}
            </Typography>
          </Card>
        )}
      </View>
      <View style={styles.actions}>
        <Action
          primary
          label={strings.send}
          glyph={{ name: 'send' }}
          onPress={() => navigate(screens.walletSendInternal)}
        />
        <Action
          label={strings.receive}
          glyph={{ name: 'download' }}
          onPress={() => navigate(screens.walletReceive, address ? { address } : undefined)}
        />
        {isPolCvqSwapVisible() && (
          <Action label={strings.swap} glyph={appGlyphs.SwapIcon} onPress={openSwap} />
        )}
        {isPayInEnabled() && (
          <Action label={strings.payIn} glyph={appGlyphs.PayinIcon} onPress={() => navigate(screens.payin)} />
        )}
        <ModeSwitch isSeller={isSeller} onPress={isSeller ? enterBuyerMode : enterSellerMode} />
      </View>
    </View>
  );
}

/**
 * Spare width on a line is split by flexGrow: the primary action takes four shares for each one
 * that another action takes.
 */
const styles = StyleSheet.create({
  header: { gap: 12 },
  cards: { flexDirection: 'row', gap: 8 },
  swap: { alignItems: 'center', justifyContent: 'center', gap: 8 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  // Tight, so that a narrow phone has them all on one line. Elsewhere they share what is left.
  action: {
    minHeight: 44,
    flexGrow: 1,
    gap: 6,
    paddingHorizontal: 6,
    borderRadius: 22,
    backgroundColor: P.surfaceAlt,
  },
  primary: { flexGrow: 4, backgroundColor: P.red },
  actionLabel: { fontSize: 12 },
});
