import { useState } from 'react';

import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInJob } from '@/jobs/client/CorvInJob';
import { ActionButton } from '@/jobs/kit/ActionButton';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { useIsWatched } from '@/navigation/useIsWatched';
import { BrandField } from '@/ui/inputs/BrandField';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { toast } from '@/ui/toast';

import { AppliedCv } from './AppliedCv';
import type { JobPage } from './useJobPage';

const MAX_MESSAGE_LENGTH = 2000;

interface Props {
  job: CorvInJob;
  page: JobPage;
}

/** Applies to the post, at the foot of its page. The server adds the CV of the member's profile. */
export function ApplyBar({ job, page: { apply, sending } }: Props) {
  const strings = useJobStrings();
  /** The post as they decided to apply to. The page may have read it again since, out of their sight. */
  const [read, setRead] = useState<CorvInJob>();
  const [message, setMessage] = useTyped(['application', job.id], '');
  const profile = useLoad(read ? ['corvin-me'] : null, () => CorvIn.me());
  useOnReturn(useIsWatched(), profile.reload);
  const attaching = useSubmit(
    (upload: () => Promise<void>) => upload(),
    (error) => toast.show(error, toast.LONG),
  );

  function close() {
    setRead(undefined);
    setMessage('');
  }

  if (job.myApplication) {
    return <Tag icon="check" tone="success" label={strings.applied} style={styles.applied} />;
  }
  if (!read) return <ActionButton label={strings.apply} onPress={() => setRead(job)} />;
  return (
    <Form sending={sending} title={strings.apply}>
      <BrandField
        multiline
        placeholder={strings.applyMessage}
        maxLength={MAX_MESSAGE_LENGTH}
        // A letter that is pasted is cut there without a word.
        hint={message && `${message.length}/${MAX_MESSAGE_LENGTH}`}
        value={message}
        onChangeText={setMessage}
        containerStyle={styles.field}
        style={styles.message}
      />
      <AppliedCv profile={profile} attaching={attaching} />
      <ActionButton
        icon="send"
        label={strings.applySend}
        loading={sending.busy}
        disabled={attaching.busy}
        onPress={() => apply(read, message, { profile, onChanged: setRead, onSent: close })}
      />
    </Form>
  );
}

const styles = StyleSheet.create({
  applied: { justifyContent: 'center' },
  field: { marginTop: 0 },
  message: { maxHeight: 140 },
});
