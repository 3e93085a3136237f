/** The type of every converted page. */
export const MODULAR_PAGE = 'modular_page';

/** The TV page, which is part of every configuration. It opens for each main menu entry that has no page of its own. */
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

/** The intents of pages in the main menu that never become a tab. The header has buttons for them instead. */
export const HIDDEN_MAIN_MENU_PAGES: readonly string[] = ['SEARCH', 'SETTINGS'];

/** The colours that are the same in every layout record. */
export const LAYOUT_CONFIG = { dsm_surface_color: '#192234', dsm_white_color: '#eeeeee' };

/** The names of picture sizes without a module template. */
export const EXTRA_IMAGE_SIZE_NAMES = {
  DETAIL_PAGE: 'DETAIL_PAGE',
  GALLERY_PORTRAIT: 'GALLERY_PORTRAIT',
  GALLERY_LANDSCAPE: 'GALLERY_LANDSCAPE',
} as const;
