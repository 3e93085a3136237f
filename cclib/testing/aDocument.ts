type Entries = Record<string, object>;

interface DocumentSections {
  pages?: Entries;
  modules?: Entries;
  items?: Entries;
  menus?: Entries;
  dynamicSources?: Entries;
  displayConditions?: Entries;
  pageStyles?: Entries;
  languages?: Entries;
  adSettings?: Entries;
  settings?: unknown;
  featureFlags?: unknown;
  [key: string]: unknown;
}

/**
 * The smallest configuration document that a MAIN load accepts: a home page with one module and one item, and a main
 * menu that opens it. A section in `sections` replaces the whole section of the same name. Use `JSON.stringify` to get
 * the text that the service would send.
 */
export const aDocument = (sections: DocumentSections = {}): DocumentSections => ({
  groupId: 'group-1',
  groupName: 'Group one',
  pages: { home: { title: 'Home', intent: 'HOME', modules: ['row'] } },
  modules: { row: { title: 'Row', template: '16x9_m', type: 'stripe', items: ['card'] } },
  items: { card: { title: 'Card', type: 'editorial' } },
  menus: { main: { menuType: 'main', menuItems: [{ title: 'Home', type: 'page', pageId: 'home' }] } },
  ...sections,
});
