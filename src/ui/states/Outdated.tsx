import { useStrings } from '@/i18n/useStrings';
import { TextButton } from '@/ui/buttons/TextButton';

import { Notice } from './Notice';

interface Props {
  source: { data: unknown; error: unknown; reload: () => unknown };
}

/** Says over what a `useLoad` still shows that loading it again has failed. */
export function Outdated({ source: { data, error, reload } }: Props) {
  const strings = useStrings();
  if (data === undefined || error === undefined) return null;
  return (
    <Notice tone="warning" icon="cloud-off" title={strings.notReloaded} message={strings.loadFailedHint}>
      <TextButton title={strings.retry} onPress={() => void reload()} />
    </Notice>
  );
}
