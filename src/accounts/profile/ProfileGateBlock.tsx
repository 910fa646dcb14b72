/*
 * Shows a GateCard with fixed texts whose button opens the screen for completing the profile. It
 * checks nothing itself, so the caller decides when a section is to be replaced by it.
 */
import { sectionTag } from '@/config/buildSwitches';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

import { GateCard } from './GateCard';

export function ProfileGateBlock({ compact }: { compact?: boolean }) {
  return (
    <GateCard
      tag={sectionTag('PROFILE REQUIRED')}
      title="COMPLETE YOUR PROFILE"
      body="Add your name, photo, and handle to access this section."
      action="COMPLETE NOW"
      onPress={() => navigate(screens.completeProfile)}
      compact={compact}
    />
  );
}
