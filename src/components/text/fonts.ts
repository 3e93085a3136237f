/**
 * The client's font family has a name for each weight. Don't combine these names with a bold `fontWeight`: Android
 * would look for a bold version of that font, find none, and use the system's font instead.
 */
export const Fonts = {
  main: {
    extrabold: 'OpenSans-ExtraBold',
    bold: 'OpenSans-Bold',
    regular: 'OpenSans-Regular',
  },
} as const;
