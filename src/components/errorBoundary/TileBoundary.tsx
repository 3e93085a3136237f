import { Component, type PropsWithChildren } from 'react';
import { warn } from 'src/platform/logger';

interface TileBoundaryProps {
  /** Lists use their cells again: another item gets a chance of its own. */
  item: unknown;
}

interface TileBoundaryState {
  shown: unknown;
  hasFailed: boolean;
}

/** An item that can't be drawn leaves its place empty, and the page stands. */
export class TileBoundary extends Component<PropsWithChildren<TileBoundaryProps>, TileBoundaryState> {
  override state: TileBoundaryState = { shown: this.props.item, hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  static getDerivedStateFromProps({ item }: TileBoundaryProps, { shown }: TileBoundaryState) {
    return item === shown ? null : { shown: item, hasFailed: false };
  }

  override componentDidCatch(error: Error) {
    warn('TileBoundary', error);
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}
