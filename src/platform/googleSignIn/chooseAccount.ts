import { showAlert } from '@/platform/alert';

export interface OfferedAccount {
  fullName: string;
  email: string;
  avatarUrl: string;
}

/** Answers the chosen e-mail address. An alert has room for the first three accounts. */
export function chooseAccount(accounts: readonly OfferedAccount[]): Promise<string | null> {
  return new Promise((resolve) => {
    const [first, second, third] = accounts.map(({ fullName, email }) => ({
      text: fullName,
      onPress: () => resolve(email),
    }));
    showAlert({
      title: 'Choose an account',
      buttons: first && [first, second, third],
      onDismiss: () => resolve(null),
    });
  });
}
