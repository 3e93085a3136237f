/** The maximum number of lines for the texts of a detail page. */
export const TABLET_TITLE_NUMBER_OF_LINES = 2;
export const PHONE_TITLE_NUMBER_OF_LINES = 3;
export const TABLET_DESCRIPTION_NUMBER_OF_LINES = 2;

/** The font size divided by the average width of a letter. It serves to estimate how many letters fit on a line. */
export const FONT_CONSTANT = 1.74;
