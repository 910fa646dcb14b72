import { pick } from 'es-toolkit';

import { requireCustomUsername } from '@/accounts/profile/requireCustomUsername';
import { type MessageBody, sendChatMessage } from '@/chat/core/chatApi';
import { chatPermError } from '@/chat/core/chatErrors';
import type { ChatMessage } from '@/chat/core/ChatMessage';
import { newClientId } from '@/chat/core/newClientId';
import { blockErrorText } from '@/chat/embed/blockErrorText';
import type { RoomCore } from '@/chat/room/createRoom';
import { roomStrings } from '@/chat/room/roomStrings';
import { readFailure } from '@/core/http/readFailure';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { watchAccount } from '@/lib/accountChange';
import { toast } from '@/ui/toast';

import { type ChatUpload, prepareVideo, uploadAttachment, VIDEO_TOO_BIG } from './uploadAttachment';

type Body = Omit<MessageBody, 'clientId'>;

export interface Outgoing {
  body: Omit<Body, 'replyToId' | 'content'> & { content?: string };
  /** Merged over the queued copy, and never sent. */
  local?: Partial<ChatMessage>;
  upload?: ChatUpload;
}

/** Each finished step is written back, so that a retry neither compresses nor uploads again. */
interface Job {
  body: Body;
  upload?: ChatUpload;
  /** Present while the job runs. */
  run?: AbortController;
}

/** When it answers false, it has asked the member to choose a username. */
export const maySend = () => requireCustomUsername(getCurrentUser());

export function createSendQueue({ roomId, meId, discards, history, extras, subject, scrolls }: RoomCore) {
  const jobs = new Map<string, Job>();
  const isSameAccount = watchAccount();
  // Only a queued copy has its client id as its id, so this never touches a saved message.
  const patchCopy = (clientId: string, fields: Partial<ChatMessage>) =>
    history.changeMessage(clientId, (copy) => ({ ...copy, ...fields }));

  async function deliver(clientId: string, job: Job, signal: AbortSignal) {
    const isWanted = () => !signal.aborted && isSameAccount();
    if (job.upload?.video && !job.upload.prepared) job.upload = await prepareVideo(job.upload);
    if (job.upload && !job.body.file && isWanted()) {
      const uploaded = await uploadAttachment(
        job.upload,
        (uploadProgress) => patchCopy(clientId, { uploadProgress }),
        signal,
      );
      job.body = { ...job.body, ...uploaded };
    }
    if (!isWanted()) return;
    const saved = await sendChatMessage(roomId, { ...job.body, clientId });
    jobs.delete(clientId);
    history.upsertMessage({ ...saved, clientId, senderId: meId });
  }

  function explain(error: unknown) {
    const { code, serverMessage, message } = readFailure(error);
    if (message === VIDEO_TOO_BIG) return toast.show(getPack(roomStrings).maxSize, toast.LONG);
    const refusal = chatPermError(code, getStrings()) ?? chatPermError(serverMessage, getStrings());
    if (!refusal) return;
    toast.show(refusal, toast.LONG);
    void extras.reloadPermissions();
    if (blockErrorText(error, getStrings())) void history.reloadDetail();
  }

  async function runJob(clientId: string) {
    const job = jobs.get(clientId);
    if (!job || job.run) return;
    const { signal } = (job.run = new AbortController());
    patchCopy(clientId, { localStatus: 'sending' });
    await deliver(clientId, job, signal).catch((error: unknown) => {
      if (signal.aborted) return;
      patchCopy(clientId, { localStatus: 'failed' });
      explain(error);
    });
    job.run = undefined;
  }

  /** Shows the message at once and starts sending it. It takes the answered message, if there is one. */
  function enqueue({ body: { content = '', ...fields }, local, upload }: Outgoing): boolean {
    if (!maySend()) return false;
    const clientId = newClientId();
    const createdAt = new Date().toISOString();
    const about = subject.get();
    const answered = about?.mode === 'reply' ? about.message : undefined;
    const copy: ChatMessage = {
      ...fields,
      id: clientId,
      clientId,
      conversationId: roomId,
      senderId: meId,
      sender: { id: meId, username: getCurrentUser()?.username, avatarUrl: getCurrentUser()?.avatarUrl },
      content,
      mentionIds: fields.mentionIds?.slice(),
      replyTo: answered && pick(answered, ['id', 'content', 'mediaType', 'sender', 'file', 'fileThumb']),
      createdAt,
      updatedAt: createdAt,
      localStatus: 'sending',
      localUri: upload?.path,
      ...local,
    };

    jobs.set(clientId, { body: { ...fields, content, replyToId: answered?.id ?? null }, upload });
    history.changeList((list) => [copy, ...list]);
    if (answered) subject.set(null);
    scrolls.emit('newest');
    void runJob(clientId);
    return true;
  }

  function discard(clientId: string) {
    jobs.get(clientId)?.run?.abort();
    jobs.delete(clientId);
    discards.add(clientId);
    history.removeMessage(clientId);
  }

  return { enqueue, runJob, discard };
}
