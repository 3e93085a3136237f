const SERVICE_ADDRESSES = [
  'EXPO_PUBLIC_PROD_BACK_END_URL',
  'EXPO_PUBLIC_PROD_SIGN_ON_URL',
  'EXPO_PUBLIC_PROD_CONFIGURATION_URL',
  'EXPO_PUBLIC_PRE_PROD_CONFIGURATION_URL',
  'EXPO_PUBLIC_STAGE_BACK_END_URL',
  'EXPO_PUBLIC_STAGE_SIGN_ON_URL',
];

/**
 * What a build for a real back end cannot do without, for all three environments: every build can be switched to each of
 * them on the developer page.
 */
const REQUIRED_SETTINGS = [
  ...SERVICE_ADDRESSES,
  'EXPO_PUBLIC_PROD_CONFIGURATION_API_KEY',
  'EXPO_PUBLIC_PRE_PROD_CONFIGURATION_API_KEY',
  'EXPO_PUBLIC_STAGE_CONFIGURATION_API_KEY',
  'EXPO_PUBLIC_PROD_GUEST_TAG_NO',
  'EXPO_PUBLIC_PROD_GUEST_TAG_SE',
  'EXPO_PUBLIC_PROD_GUEST_TAG_DK',
  'EXPO_PUBLIC_PROD_GUEST_TAG_FI',
  'EXPO_PUBLIC_STAGE_GUEST_TAG',
  'EXPO_PUBLIC_APP_STORE_URL',
  'FALLBACK_CONFIGURATION',
];

/** A build without the address of a real service talks to the demo back end only. */
const isDemo = (env) => !SERVICE_ADDRESSES.some((name) => env[name]);

/** Stops a build that would lead its users to the demo in one place or another. */
function requireSettings(env) {
  const missing = isDemo(env) ? [] : REQUIRED_SETTINGS.filter((name) => !env[name]);
  if (missing.length === 0) return;
  throw new Error(
    `A build for a real back end needs these settings, too (see .env.example):\n  ${missing.join('\n  ')}`,
  );
}

module.exports = { REQUIRED_SETTINGS, isDemo, requireSettings };
