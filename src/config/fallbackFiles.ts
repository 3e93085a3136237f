/** The built-in configurations, which serve while neither the service nor a stored copy can. */
export const FALLBACK_FILE_PROD = 'config/local_config_prod.json';
export const FALLBACK_FILE_STAG = 'config/local_config_stag.json';
