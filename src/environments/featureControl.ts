import type { FeatureControl } from './types';

/** The feature switches. Only `guest_mode`, `guest_mode_show_login` and `sidebar_navigation` have an effect. */
export const FEATURE_CONTROL: FeatureControl = {
  search: true,
  show_download_button: true,
  show_add_to_world_button: false,
  pvr: true,
  mini_epg: true,
  multi_profile: true,
  guest_mode_show_login: true,
  guest_mode: true,
  credential_login: true,
  landing_page: true,
  dev_mode: true,
  watchlist: true,
  google_cast: true,
  show_register_button: true,
  ipad_pip: true,
  show_login_screen: false,
  maintenance: false,
  sidebar_navigation: false,
  coverage_report_view: true,
};
