import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { initializeStates } from './initializeStates';
import { createSecurityFlow } from './SecurityFlow';
import { SecurityFlowBody } from './SecurityFlowBody';

/** Sets the app lock up after a sign-in, and unlocks it at a start. */
export function SecurityFlowPage() {
  const isFocused = useIsFocused();
  const [flow] = useState(createSecurityFlow);

  useEffect(() => {
    if (isFocused) void initializeStates(flow);
  }, [isFocused, flow]);

  return <SecurityFlowBody flow={flow} />;
}
