/** The names of the built-in configurations, which are used if neither the service nor the storage has one. */
export const FALLBACK_FILE_PROD = 'config/local_config_prod.json';
export const FALLBACK_FILE_STAG = 'config/local_config_stag.json';
