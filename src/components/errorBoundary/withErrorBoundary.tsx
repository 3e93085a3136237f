import type { ComponentType } from 'react';
import { ErrorBoundary } from './ErrorBoundary';

export function withErrorBoundary<Props extends object>(Screen: ComponentType<Props>) {
  return function GuardedScreen(props: Props) {
    return (
      <ErrorBoundary component={Screen}>
        <Screen {...props} />
      </ErrorBoundary>
    );
  };
}
