/*
 * Passes call events from the socket to their handlers, and opens waiting calls when the app is in
 * front and unlocked.
 */
import { useEffect } from 'react';

import { CALL_ACCEPTED, CALL_INCOMING } from '@/core/socket/socketEvents';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { readRecord, unwrapData } from '@/lib/read';
import { whileUnlocked } from '@/navigation/appLock';
import { useAppState } from '@/platform/appState';

import { hearIncomingCall, openWaitingCalls } from './call/incomingCalls';
import { endLostCall } from './call/lostCalls';

/** Opens the incoming-call screen while a member is in the app. */
export function useCallManager(): void {
  useSocketEvent(CALL_INCOMING, (payload) => hearIncomingCall(readRecord(unwrapData(payload))));
  useSocketEvent(CALL_ACCEPTED, (payload) => void endLostCall(payload).catch(console.warn));
  const isInFront = useAppState() === 'active';
  // Runs again whenever the app comes to the front. What `whileUnlocked` returns goes to React as
  // the effect's cleanup.
  useEffect(() => (isInFront ? whileUnlocked(openWaitingCalls) : undefined), [isInFront]);
}
