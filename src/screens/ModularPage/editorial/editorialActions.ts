/** What a press on a configured item can do. The keys are used in the configuration, the values in analytics. */
export const EditorialActionTypeName: Readonly<Record<string, string | undefined>> = {
  DEEPLINK: 'Deeplink URL',
  PAGE_LINK: 'Link to a Page',
  APP_LINK: 'Link to an App',
  OPEN_POP_UP: 'Open Pop-up',
  NO_ACTION: 'No Action',
  INTENT: 'INTENT',
  PLAY_VIDEO: 'PLAY_VIDEO',
  PAGE_LINK_WITH_TEASER: 'PAGE_LINK_WITH_TEASER',
  OPEN_TEXT_PAGE: 'OPEN_TEXT_PAGE',
};

/** The page with this slug shows the times of the matches on its tiles. */
export const SPORTS_PAGE_SLUG = 'sports-page';
