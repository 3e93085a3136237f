/**
 * Whether an error status ends the visit to a sign-on or purchase page. Once a page is visible, a status below 500 may
 * only say that the user has entered something wrong, such as a password. The page then explains it, and the user can
 * try again.
 */
export const endsVisit = (status: number, isPageVisible: boolean): boolean => !isPageVisible || status >= 500;
