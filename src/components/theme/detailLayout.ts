/** How many lines the texts of a detail page take. */
export const TABLET_TITLE_NUMBER_OF_LINES = 2;
export const PHONE_TITLE_NUMBER_OF_LINES = 3;
export const TABLET_DESCRIPTION_NUMBER_OF_LINES = 2;

/** Font size by the average width of a letter: tells how many letters a line holds. */
export const FONT_CONSTANT = 1.74;
