/** The three faces of the client's one font family. */
export const Fonts = {
  main: {
    extrabold: 'OpenSans-ExtraBold',
    bold: 'OpenSans-Bold',
    regular: 'OpenSans-Regular',
  },
} as const;
