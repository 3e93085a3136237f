import { type ReactNode, useState } from 'react';
import { useReachability } from 'src/platform/reachability';
import { NoInternetConnectionDialog } from './NoInternetConnectionDialog';

/** Without a connection the dialog that says so takes its children's place. */
export function WhileConnected({ children }: { children?: ReactNode }) {
  const { isConnected } = useReachability();
  const [shouldReport, setShouldReport] = useState(true);
  if (isConnected !== false) return children;
  return <NoInternetConnectionDialog shouldReport={shouldReport} setShouldReport={setShouldReport} />;
}
