import { type ReactNode, useState } from 'react';
import { useReachability } from 'src/platform/reachability';
import { NoInternetConnectionDialog } from './NoInternetConnectionDialog';

/** Shows its children, or the dialog about the missing connection while there is none. */
export function WhileConnected({ children }: { children?: ReactNode }) {
  const { isConnected } = useReachability();
  const [shouldReport, setShouldReport] = useState(true);
  if (isConnected !== false) return children;
  return <NoInternetConnectionDialog shouldReport={shouldReport} setShouldReport={setShouldReport} />;
}
