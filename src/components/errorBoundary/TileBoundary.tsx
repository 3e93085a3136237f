import { Component, type PropsWithChildren } from 'react';
import { warn } from 'src/platform/logger';

interface TileBoundaryProps {
  /**
   * The item that `children` shows. Lists reuse this component for other items. When the item changes, `children` is
   * rendered again, even if the previous item failed.
   */
  item: unknown;
}

interface TileBoundaryState {
  shown: unknown;
  hasFailed: boolean;
}

/** If an item throws while rendering, only its own place stays empty, and the rest of the page still works. */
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
