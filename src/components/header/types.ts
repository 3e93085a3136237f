import type { ReactNode } from 'react';
import type { RouteParams } from 'src/services/navigation/screens';

/** The part of a stack's navigation that the headers use. */
export interface HeaderNavigation {
  navigate(name: string, params?: RouteParams): void;
  goBack(): void;
  canGoBack(): boolean;
  isFocused(): boolean;
  pop(): void;
  popToTop(): void;
  getState(): { routes: { params?: RouteParams }[] };
  setOptions(options: object): void;
  /** Only defined if the screen's navigator has a side drawer. */
  openDrawer?(): void;
}

export interface HeaderRoute {
  name: string;
  params?: RouteParams;
}

export type RenderHeaderPart = () => ReactNode;
