import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { CastHintModal } from './CastHintModal';
import { useCastHint } from './useCastHint';

/** The hint for a screen that has a cast button in its header. */
export function CastHint({ buttonInset }: { buttonInset?: number }) {
  const { bodyColor } = usePageStyleFromTitle();
  return <CastHintModal {...useCastHint()} buttonInset={buttonInset} bodyColor={bodyColor} />;
}
