/** The available age limits. The configuration lists them, and the profile routes accept them. */
export const contentRatings = [
  { value: 0, forKids: true },
  { value: 6, forKids: true },
  { value: 7, forKids: true },
  { value: 9, forKids: true },
  { value: 11, forKids: true },
  { value: 12, forKids: true },
  { value: 15, forKids: false },
  { value: 16, forKids: false },
  { value: 18, forKids: false },
];
