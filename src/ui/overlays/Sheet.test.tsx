/*
 * Drives sheets through presses and fake time to check three promises: a chosen action waits for
 * the exit, a sheet reopened as it leaves comes back, and a busy sheet cannot be closed. The small
 * components wire the sheet hooks to real sheets, as a screen would.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { BrandButton } from '@/ui/buttons/BrandButton';

import { BrandActionSheet } from './BrandActionSheet';
import { BrandSheetRow } from './BrandSheetRow';
import { Sheet } from './Sheet';
import { useMountedSheet } from './useMountedSheet';
import { useSheet } from './useSheet';

/**
 * SheetPanel reads the safe area insets, and that hook throws when no provider stands above it.
 */
const NO_INSETS = { top: 0, bottom: 0, left: 0, right: 0 };

function PostMenu({ onShare }: { onShare: () => void }) {
  const sheet = useSheet();
  return (
    <SafeAreaInsetsContext value={NO_INSETS}>
      <BrandButton title="Options" onPress={sheet.open} />
      <BrandActionSheet {...sheet.props}>
        <BrandSheetRow icon="share-2" label="Share" onPress={() => sheet.closeThen(onShare)} />
      </BrandActionSheet>
    </SafeAreaInsetsContext>
  );
}

function MemberMenu({ onGone, onReopen }: { onGone: () => void; onReopen: () => void }) {
  const sheet = useMountedSheet(onGone);
  return (
    <BrandActionSheet {...sheet.props}>
      <BrandSheetRow icon="user" label="Reopen" onPress={() => sheet.closeThen(onReopen)} />
    </BrandActionSheet>
  );
}

/**
 * onGone clears the member and onReopen sets the same one again. If both land in one batch with
 * onReopen last, the key is unchanged and the same MemberMenu stays mounted, so its sheet has to
 * show again without a fresh mount.
 */
function MemberList() {
  const [member, setMember] = useState<string | undefined>('Maya');
  return (
    <SafeAreaInsetsContext value={NO_INSETS}>
      {member && (
        <MemberMenu key={member} onGone={() => setMember(undefined)} onReopen={() => setMember('Maya')} />
      )}
    </SafeAreaInsetsContext>
  );
}

// With fake timers the exit moves on only when a test advances the clock.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a chosen action runs once, and only after the sheet has slid out', async () => {
  const onShare = jest.fn();
  await render(<PostMenu onShare={onShare} />);
  await fireEvent.press(screen.getByText('Options'));
  await fireEvent.press(screen.getByText('Share'));

  // Still inside the exit, which Sheet sets to 220 ms, so the row is on screen and the action has
  // not run.
  await act(() => jest.advanceTimersByTime(200));
  expect(screen.getByText('Share')).toBeTruthy();
  expect(onShare).not.toHaveBeenCalled();

  // Well past the exit: the content is unmounted and the action has run exactly once.
  await act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByText('Share')).toBeNull();
  expect(onShare).toHaveBeenCalledTimes(1);
});

test('a sheet that is opened anew at the moment in which it leaves is shown again', async () => {
  await render(<MemberList />);
  await fireEvent.press(screen.getByText('Reopen'));
  await act(() => jest.advanceTimersByTime(1000));
  expect(screen.getByText('Reopen')).toBeTruthy();
  // Overlay carries this test id while it is not visible. Its absence after a further second shows
  // that the sheet has truly reopened and is not stuck on its way out.
  await act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByTestId('leaving-overlay')).toBeNull();
});

test('a busy sheet stays, whatever the member does', async () => {
  const onClose = jest.fn();
  const sheet = (busy: boolean) => (
    <SafeAreaInsetsContext value={NO_INSETS}>
      <Sheet visible title="Payment" busy={busy} onClose={onClose} />
    </SafeAreaInsetsContext>
  );
  // Tries the header's cross, the backdrop and the system's close request, which is fired on the
  // Modal found by its label.
  async function tryToClose() {
    await fireEvent.press(screen.getByRole('button', { name: 'Close' }));
    await fireEvent.press(screen.getByTestId('backdrop'));
    await fireEvent(screen.getByLabelText('Payment'), 'requestClose');
  }
  const { rerender } = await render(sheet(true));
  await tryToClose();
  expect(onClose).not.toHaveBeenCalled();

  await rerender(sheet(false));
  await tryToClose();
  // The mock never turns `visible` off, so the sheet stays open and each of the three ways adds
  // one call.
  expect(onClose).toHaveBeenCalledTimes(3);
});
