/**
 * The three faces of the client's one font family. The face says the weight: with a bold `fontWeight` beside it, Android
 * looks for a bold file of that face, finds none, and draws the system's font.
 */
export const Fonts = {
  main: {
    extrabold: 'OpenSans-ExtraBold',
    bold: 'OpenSans-Bold',
    regular: 'OpenSans-Regular',
  },
} as const;
