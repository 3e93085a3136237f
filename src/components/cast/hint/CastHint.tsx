import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { CastHintModal } from './CastHintModal';
import { useCastHint } from './useCastHint';

/** For a screen whose header has a cast button. */
export function CastHint({ buttonInset }: { buttonInset?: number }) {
  const { bodyColor } = usePageStyleFromTitle();
  return <CastHintModal {...useCastHint()} buttonInset={buttonInset} bodyColor={bodyColor} />;
}
