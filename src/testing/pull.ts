import { act, screen } from '@testing-library/react-native';

import type { SandboxControls } from '../../sandbox/controls/client';
import { settle } from './settle';

/** Pulls the first page on screen. Of a pull in vain the member is told a moment later: wait for that. */
export async function pull(sandbox: SandboxControls) {
  const [page] = screen.container.queryAll(({ props }) => Boolean(props.refreshControl));
  await act(async () => page?.props.refreshControl.props.onRefresh());
  await settle(sandbox);
}
