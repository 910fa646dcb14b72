import { render, screen } from '@testing-library/react-native';

import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { SurveyScreen } from './SurveyScreen';

const sandbox = setUpSandbox();

it('thanks for answers that arrived although the reply was lost', async () => {
  await signInAs(sandbox);
  await render(<SurveyScreen />, { wrapper: onScreen });
  await settle(sandbox);
  for (const name of ['Friends', /easy.* 4$/, /fast.* 4$/, /trust.* 4$/, /recommend.* 9$/]) await press(name);
  await sandbox.lose('POST survey/current');
  await press('Send answers');
  await settle(sandbox);
  expect(screen.getByText('You have already answered this survey. Thank you!')).toBeOnTheScreen();
});
