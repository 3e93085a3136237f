const SERVICE_URLS = [
  'EXPO_PUBLIC_PROD_BACK_END_URL',
  'EXPO_PUBLIC_PROD_SIGN_ON_URL',
  'EXPO_PUBLIC_PROD_CONFIGURATION_URL',
  'EXPO_PUBLIC_PRE_PROD_CONFIGURATION_URL',
  'EXPO_PUBLIC_STAGE_BACK_END_URL',
  'EXPO_PUBLIC_STAGE_SIGN_ON_URL',
];

/**
 * The settings that a build for a real back end needs. They are needed for all three environments, because the
 * developer page can switch every build to each of them.
 */
const REQUIRED_SETTINGS = [
  ...SERVICE_URLS,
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

/** A build without any address of a real service only uses the demo back end. */
const isDemo = (env) => !SERVICE_URLS.some((name) => env[name]);

/** The environments for which the client's tables have an entry. */
const ENVIRONMENTS = ['PROD', 'PRE_PROD', 'STAGE', 'RELEASE'];

function requireKnownEnvironment({ EXPO_PUBLIC_ENV: name }) {
  if (!name || ENVIRONMENTS.includes(name)) return;
  throw new Error(`EXPO_PUBLIC_ENV is "${name}", but must be one of ${ENVIRONMENTS.join(', ')}.`);
}

/**
 * Throws an error in two cases. The first is that `EXPO_PUBLIC_ENV` names an unknown environment, for which the client
 * would have no routes. The second is that a build for a real back end lacks a setting. In some places, it would then
 * use the demo, or no service at all.
 */
function requireSettings(env) {
  requireKnownEnvironment(env);
  const missing = isDemo(env) ? [] : REQUIRED_SETTINGS.filter((name) => !env[name]);
  if (missing.length === 0) return;
  throw new Error(
    `A build for a real back end needs these settings, too (see .env.example):\n  ${missing.join('\n  ')}`,
  );
}

module.exports = { REQUIRED_SETTINGS, isDemo, requireSettings };
