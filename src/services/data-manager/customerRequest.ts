export interface CustomerRequest {
  url: string;
  accessToken: string;
  language: string;
}
