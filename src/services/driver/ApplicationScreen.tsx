import type { ReactNode } from 'react';

import { BigButton } from '@/ui/buttons/BigButton';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Notice } from '@/ui/states/Notice';

interface Props {
  eyebrow: string;
  title: string;
  sendTitle: string;
  /** What is wrong stands above the button that sends it. */
  error: string | undefined;
  sending: { busy: boolean; submit: () => void };
  children: ReactNode;
}

/** The page of an application to work as a courier or as a driver. */
export function ApplicationScreen({ eyebrow, title, sendTitle, error, sending, children }: Props) {
  return (
    <BrandScreen
      eyebrow={eyebrow}
      title={title}
      contentStyle={styles.content}
      footer={
        <>
          {error ? <Notice tone="danger" icon="alert-triangle" message={error} /> : null}
          <BigButton icon="send" title={sendTitle} loading={sending.busy} onPress={sending.submit} />
        </>
      }
    >
      {children}
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ content: { gap: 8, paddingTop: 0 } });
