/*
 * Renders the section for another member whose turn has already passed, and checks that the
 * content waits behind a row until that row is tapped. A signed-in member looks on, and the
 * profile belongs to whoever a catering search finds first.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { noop } from 'es-toolkit';

import { searchServices } from '@/family/services/profileServicesApi';
import { TurnContext } from '@/lib/useTurn';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { ProfileExtrasSection } from './ProfileExtrasSection';

const sandbox = setUpSandbox();
/**
 * A turn that is over from the start: isLate makes the section draw its row in place of the cards.
 */
const LATE = { hold: () => noop, giveUp: noop, isLate: true };

it('keeps a place for what comes too late to push the profile away', async () => {
  await signInAs(sandbox, 'ava');
  const [found] = await searchServices({ category: 'catering' });
  await render(
    <TurnContext value={LATE}>
      <ProfileExtrasSection userId={String(found?.user?.id)} isOwn={false} />
    </TurnContext>,
    { wrapper: onScreen },
  );
  // The row is a button and the card's title a heading, so the two roles tell them apart although
  // they share the same words.
  await userEvent.press(await screen.findByRole('button', { name: /Family and relationships/ }));
  await screen.findByRole('heading', { name: 'Family and relationships' });
});
