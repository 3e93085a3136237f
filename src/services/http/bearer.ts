/** The header of a request that acts for the signed-in user. */
export const bearer = (accessToken: string) => ({ Authorization: `Bearer ${accessToken}` });
