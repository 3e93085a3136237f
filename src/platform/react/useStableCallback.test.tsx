import { render } from '@testing-library/react-native';
import { memo, useEffect } from 'react';
import { useStableCallback } from './useStableCallback';

const searched: string[] = [];

const Row = memo(function Row({ term }: { term: string }) {
  const search = useStableCallback(() => void searched.push(term));
  // biome-ignore lint/correctness/useExhaustiveDependencies: every new term is searched.
  useEffect(search, [term]);
  return null;
});

test('an effect of a memoised component sees the newest values', () => {
  const { rerender } = render(<Row term="first" />);
  rerender(<Row term="second" />);
  expect(searched).toEqual(['first', 'second']);
});
