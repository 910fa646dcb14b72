import { render, screen, userEvent } from '@testing-library/react-native';
import { noop } from 'es-toolkit';

import { TurnContext } from '@/lib/useTurn';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { ProfileExtrasSection } from './ProfileExtrasSection';

const sandbox = setUpSandbox();
const LATE = { hold: () => noop, isLate: true };
const AMARA = '6';

it('keeps a place for what comes too late to push the profile away', async () => {
  await signInAs(sandbox, 'ava');
  await render(
    <TurnContext value={LATE}>
      <ProfileExtrasSection userId={AMARA} isOwn={false} />
    </TurnContext>,
    { wrapper: onScreen },
  );
  await userEvent.press(await screen.findByRole('button', { name: /Family and relationships/ }));
  await screen.findByText(/Catering/);
});
