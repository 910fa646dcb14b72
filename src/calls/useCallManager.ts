import { useEffect } from 'react';

import { CALL_INCOMING } from '@/core/socket/socketEvents';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { readRecord, unwrapData } from '@/lib/read';
import { whileUnlocked } from '@/navigation/appLock';
import { useAppState } from '@/platform/appState';

import { hearIncomingCall, openWaitingCalls } from './call/incomingCalls';

/** Opens the incoming-call screen while a member is in the app. */
export function useCallManager(): void {
  useSocketEvent(CALL_INCOMING, (payload) => hearIncomingCall(readRecord(unwrapData(payload))));
  const isInFront = useAppState() === 'active';
  useEffect(() => (isInFront ? whileUnlocked(openWaitingCalls) : undefined), [isInFront]);
}
