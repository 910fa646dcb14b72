/*
 * Shows the account part of the menu: switching accounts, logging out of one or all, and deleting
 * the account. The work behind logging out and deleting sits in useAccountActions, and the rows
 * here just call it. Deletion takes two steps: the link opens a ConfirmModal through a ref, and
 * its yes button calls handleDeleteAccount.
 */
import { useRef } from 'react';

import { openAccountSwitcher } from '@/accounts/saved/accountUi';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/overlays/ConfirmModal';
import { ActivityIndicator, StyleSheet, Text } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { menuStrings } from './menuStrings';
import { useAccountActions } from './useAccountActions';

export function AccountSection() {
  const common = useStrings();
  const strings = usePack(menuStrings);
  // The modal is opened by calling show() on this ref, so no visibility state is kept here. The
  // ref is null until the modal has mounted, hence the `?.` at the call.
  const confirmation = useRef<ConfirmModalHandle>(null);
  // While isLeaving is true the delete link is disabled and shows a spinner, so the question can't
  // be opened again from it.
  const { onPressLogout, onPressLogoutAll, handleDeleteAccount, isLeaving } = useAccountActions();

  // The delete link carries its accessibility label on the Touchable, because its text is gone
  // while the spinner shows. The spinner itself is hidden from screen readers, which leaves that
  // one label to be read.
  return (
    <BrandSection title={strings.account}>
      <BrandRow icon="repeat" label={common.acctSwitch} onPress={openAccountSwitcher} />
      <BrandRow danger icon="log-out" label={strings.logout} onPress={onPressLogout} />
      <BrandRow danger icon="users" label={strings.acctLogoutAll} onPress={onPressLogoutAll} />
      <Touchable
        accessibilityLabel={strings.deleteAccount}
        disabled={isLeaving}
        onPress={() => confirmation.current?.show()}
        style={styles.link}
      >
        {isLeaving ? (
          <ActivityIndicator aria-hidden color={P.mute} />
        ) : (
          <Text style={styles.linkText}>{strings.deleteAccount}</Text>
        )}
      </Touchable>
      <ConfirmModal
        ref={confirmation}
        hideHeader
        message={strings.deleteQuestion}
        submessage={strings.deleteWarning}
        noTitle={common.cancel}
        yesTitle={common.delete}
        onPressYes={handleDeleteAccount}
      />
    </BrandSection>
  );
}

/**
 * minHeight keeps the link at least 44 high, well above its single line of 13-point text, so the
 * area to press is larger than the words.
 */
const styles = StyleSheet.create({
  link: {
    alignSelf: 'center',
    justifyContent: 'center',
    minHeight: 44,
    marginTop: 12,
    paddingHorizontal: 16,
  },
  linkText: { fontFamily: fonts.PoppinsMedium, fontSize: 13, color: P.mute, textDecorationLine: 'underline' },
});
