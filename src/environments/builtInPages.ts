/** The type of every converted page. */
export const MODULAR_PAGE = 'modular_page';

/** The TV page, which every configuration has: main-menu entries without a page of their own lead here. */
export const LIVE_TV_CONFIG = {
  title: 'TV',
  id: 'LIVE_TV',
  type: MODULAR_PAGE,
  parent: null,
  subpages: ['EPG', 'NOW_NEXT', 'CHANNELS'],
  modules: [
    { module: 'EPG', type: 'epg_a', style: {}, id: 'f54dc414-4426-4cb6-aff9-4d8628d21d27', icon: '', method: '' },
  ],
};

/** Intents of main-menu pages that never become a tab: the header leads to them. */
export const HIDDEN_MAIN_MENU_PAGES: readonly string[] = ['SEARCH', 'SETTINGS'];

/** What every layout record starts from. */
export const LAYOUT_CONFIG = { dsm_surface_color: '#192234', dsm_white_color: '#eeeeee' };

/** Image sizes that belong to no module template. */
export const EXTRA_IMAGE_SIZE_NAMES = {
  DETAIL_PAGE: 'DETAIL_PAGE',
  GALLERY_PORTRAIT: 'GALLERY_PORTRAIT',
  GALLERY_LANDSCAPE: 'GALLERY_LANDSCAPE',
} as const;
