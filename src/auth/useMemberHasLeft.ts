import { useState } from 'react';

import { useAuth } from '@/auth/AuthProvider';

/** Whether the first member who saw this screen is no longer the one signed in. */
export function useMemberHasLeft(): boolean {
  const member = useAuth().user?.id;
  const [first, setFirst] = useState(member);
  if (first === undefined && member !== undefined) setFirst(member);
  return first !== undefined && first !== member;
}
