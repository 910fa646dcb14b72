/*
 * Runs the survey screen against the sandbox server, signed in and with the survey already loaded.
 * The tests cover what must survive trouble: a lost reply, a reload that fails after sending, and
 * a change of language halfway through.
 */
import { act, render, screen } from '@testing-library/react-native';

import { changeLanguageApp } from '@/core/store/slices/languageSlice';
import { store } from '@/core/store/store';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { SurveyScreen } from './SurveyScreen';

const sandbox = setUpSandbox();

beforeEach(async () => {
  await signInAs(sandbox);
  await render(<SurveyScreen />, { wrapper: onScreen });
  await settle(sandbox);
});

it('thanks for answers that arrived although the reply was lost, and tells what they bring', async () => {
  // The patterns match the spoken names of the steps, which are the question's text followed by
  // the number. These five presses answer what is required; questions in words may stay empty.
  for (const name of ['Friends', /easy.* 4$/, /fast.* 4$/, /trust.* 4$/, /recommend.* 9$/]) await press(name);
  // The answers reach the server but the reply doesn't, so the screen has to ask again to learn
  // that they were counted.
  await sandbox.lose('POST survey/current');
  await press('Send answers');
  expect(await screen.findByText('You have already answered this survey. Thank you!')).toBeOnTheScreen();
  expect(screen.getByText(/^You will receive 50 vCVQ/)).toBeOnTheScreen();
});

it('still thanks for the answers when the survey cannot be read in a new language', async () => {
  for (const name of ['Friends', /easy.* 4$/, /fast.* 4$/, /trust.* 4$/, /recommend.* 9$/]) await press(name);
  await press('Send answers');
  await settle(sandbox);
  // The new language means a new load, which fails here. The thanks must win over the error state.
  await sandbox.fail('GET survey/current');
  await act(() => store.dispatch(changeLanguageApp('es')));
  await settle(sandbox);
  expect(screen.getByText(/^¡Gracias!/)).toBeOnTheScreen();
});

it('keeps the answers when the language changes', async () => {
  await press('Friends');
  await act(() => store.dispatch(changeLanguageApp('fr')));
  await settle(sandbox);
  // The chosen option is still marked, because the answers are held by the screen and not by the
  // form.
  expect(screen.getByRole('button', { name: 'Friends' })).toBeSelected();
});
