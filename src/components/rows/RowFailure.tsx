import { LoadFailure } from 'src/components/loading/LoadFailure';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import type { AppModuleConfig } from 'src/config/types';
import { rowTestIds } from './rowTestIds';
import { StripeHeader } from './StripeHeader';

interface RowFailureProps {
  module: AppModuleConfig;
  /** The row's place on its page. */
  index: number;
  onRetry: () => void;
}

/** Shown in place of a row that failed to load: the row's title, and below it a button to try again. */
export function RowFailure({ module, index, onRetry }: RowFailureProps) {
  const { bodyColor } = usePageStyleFromTitle();
  const { type, title } = module;
  return (
    <>
      {type !== 'GALLERY' && !!title && (
        <StripeHeader title={title} index={index} bodyColor={bodyColor} testId={rowTestIds(module, index).header} />
      )}
      <LoadFailure onRetry={onRetry} />
    </>
  );
}
