import type { Source } from '../../demo/configuration/rows';

/** What an editor decides about a document. `writeDocument` makes its records from this. */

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
  /** Unique in the document; the id follows from it. A row that stands on several pages is one record. */
  name: string;
  title?: string;
  slug?: string;
  template: string;
  type?: 'stripe' | 'collection';
  tiles?: readonly Tile[];
  sources?: readonly Source[];
  condition?: string;
  /** Older records lack this key of the service, which never holds anything but false. */
  withoutAlternative?: boolean;
}

export interface Page {
  /** Unique in the document: the title, or the slug of a page without one. */
  name: string;
  title?: string;
  /** `<id>` stands for the page's own id. */
  slug: string;
  intent: string;
  /** The name of a page style; without one the page takes the default. */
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
  /** Rows in the order of their ids. */
  rowOrder?: readonly Row[];
  styles: Record<string, object>;
  conditions: Record<string, object>;
  /** One main menu for each persona, since the entries of a menu carry no condition of their own. */
  mainMenus: readonly { title: string; condition: string; entries: readonly MenuEntry[] }[];
}
