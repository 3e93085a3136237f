import type { Source } from '../../demo/configuration/rows';

/**
 * The types in this file describe what an editor decides about a document. `writeDocument` creates the records from it.
 */

/** A card that opens a page of the same document. */
export interface Tile {
  title: string;
  /** The name of the page. */
  page: string;
}

interface RowFlags {
  autoCollection?: boolean;
  invisible?: boolean;
  preview?: boolean;
  topTen?: boolean;
  autoScroll?: number;
}

export interface Row extends RowFlags {
  /** Unique in the document, because the row's id depends on it. A row that is on several pages is a single record. */
  name: string;
  title?: string;
  slug?: string;
  template: string;
  type?: 'stripe' | 'collection';
  tiles?: readonly Tile[];
  sources?: readonly Source[];
  condition?: string;
  /**
   * Leaves out the field `alterateBehaviour`, which older records of the service don't have. In all other rows, that
   * field is false.
   */
  withoutAlternative?: boolean;
}

export interface Page {
  /** Unique in the document: the title, or the slug of a page without one. */
  name: string;
  title?: string;
  /** `<id>` is replaced by the page's own id. */
  slug: string;
  intent: string;
  /** The name of a page style. Without one, the page uses the default style. */
  style?: string;
  condition?: string;
  rows: readonly Row[];
  /** The name of the picture behind the page. */
  background?: string;
}

export interface MenuEntry {
  page: string;
  icon: string;
}

export interface DocumentPlan {
  groupName: string;
  projectName: string;
  lastUpdate: string;
  pages: readonly Page[];
  /** All rows of the document in their order. By default, they have the order of the pages that show them. */
  rowOrder?: readonly Row[];
  styles: Record<string, object>;
  conditions: Record<string, object>;
  /**
   * There is a main menu for each kind of profile, because the entries of a menu can't have conditions of their own.
   */
  mainMenus: readonly { title: string; condition: string; entries: readonly MenuEntry[] }[];
}
