import { LoadFailure } from 'src/components/loading/LoadFailure';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import type { AppModuleConfig } from 'src/config/types';
import { StripeHeader } from './StripeHeader';

interface RowFailureProps {
  module: AppModuleConfig;
  onRetry: () => void;
}

/** Shown in place of a row that failed to load: the row's title, and below it a button to try again. */
export function RowFailure({ module: { type, title }, onRetry }: RowFailureProps) {
  const { bodyColor } = usePageStyleFromTitle();
  return (
    <>
      {type !== 'GALLERY' && !!title && <StripeHeader title={title} bodyColor={bodyColor} />}
      <LoadFailure onRetry={onRetry} />
    </>
  );
}
