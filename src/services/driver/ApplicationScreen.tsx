import type { ReactNode } from 'react';

import { usePack } from '@/i18n/usePack';
import type { Submit } from '@/lib/useSubmit';
import { BigButton } from '@/ui/buttons/BigButton';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Notice } from '@/ui/states/Notice';

import { applicationStrings } from './applicationStrings';

interface Props {
  eyebrow: string;
  /** Of the first application. */
  title: string;
  /** The one that there is already, which is corrected or renewed. */
  sent: { status: string } | undefined;
  /** What is wrong stands above the button that sends it. */
  error: string | undefined;
  sending: Submit<[]>;
  children: ReactNode;
}

/** The page of an application to work as a courier or as a driver. */
export function ApplicationScreen({ eyebrow, title, sent, error, sending, children }: Props) {
  const strings = usePack(applicationStrings);
  return (
    <BrandScreen
      eyebrow={eyebrow}
      title={sent ? strings.yourApplication : title}
      contentStyle={styles.content}
      sending={sending}
      footer={
        <>
          {error ? <Notice tone="danger" icon="alert-triangle" message={error} /> : null}
          <BigButton
            icon="send"
            title={sent ? strings.sendAgain : strings.send}
            loading={sending.busy}
            onPress={sending.submit}
          />
        </>
      }
    >
      {sent?.status === 'APPROVED' && <Notice tone="warning" message={strings.againWarning} />}
      {children}
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ content: { gap: 8, paddingTop: 0 } });
