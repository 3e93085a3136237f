export interface BookmarkRequest {
  accessToken: string;
  /** The bookmark route. */
  url: string;
  profileId?: string;
}
