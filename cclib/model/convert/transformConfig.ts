import type { ConfigConfiguration } from 'cclib/configConfiguration';
import type { Config } from 'cclib/serialization/config';

/** Fills the placeholders in the addresses of the document's languages, in place. */
export function transformConfig(config: Config, baseUrl: string, configuration: ConfigConfiguration | null): void {
  const apiKey = findApiKey(configuration);
  for (const language of config.languages.values()) {
    // Not with `replaceAll`, because that would interpret a `$&` in the inserted text.
    if (language.url) language.url = language.url.split('<baseUrl>').join(baseUrl).split('<apiKey>').join(apiKey);
  }
}

const findApiKey = (configuration: ConfigConfiguration | null): string =>
  configuration?.remoteConfiguration?.apiKeys()[0] ?? '';
