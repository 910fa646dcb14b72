/*
 * Renders the inviter card for a signed-in member, lets the server refuse that member's own name,
 * and checks that the toast shows the text that belongs to the refusal code.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { InviterPromptCard } from './InviterPromptCard';

const sandbox = setUpSandbox();

it('explains a refusal whose code is the message', async () => {
  await signInAs(sandbox, 'nina');
  await render(<InviterPromptCard onLinked={jest.fn()} />, { wrapper: onScreen });
  await settle(sandbox);
  await fireEvent.changeText(screen.getByPlaceholderText(/@username/), '@nina');
  // `message` holds the code and `error` just the status phrase, so a lookup by `error` would end
  // in the generic text.
  const body = { statusCode: 400, message: 'INVITE_SELF', error: 'Bad Request' };
  await sandbox.fail('POST user/me/inviter', { status: 400, body });
  await press('CONFIRM');
  await settle(sandbox);
  expect(device.toasts).toEqual(["You can't invite yourself."]);
});
