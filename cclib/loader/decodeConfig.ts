/*
 * Turns the text of a configuration document into a Config. The two decoders differ only in the
 * mode they pass to readConfig, and they let its errors through. decodeToConfig runs the decoder
 * it is given and wraps such an error in a RemoteConfigException.
 */
import { RemoteConfigException } from 'cclib/ccException';
import type { CCLogger } from 'cclib/ccLogger';
import { textOf } from 'cclib/model/valueRecord';
import type { Config } from 'cclib/serialization/config';
import { readConfig } from 'cclib/serialization/readConfig';

export type DocumentDecoder = (text: string) => Config;

export const safeJson: DocumentDecoder = (text) => readConfig(text, 'lenient');
export const unsafeJson: DocumentDecoder = (text) => readConfig(text, 'strict');

/** Decodes a response of the service. */
export function decodeToConfig(text: string, decoder: DocumentDecoder, logger: CCLogger): Config {
  logger.logMessage('decode config');
  try {
    const config = decoder(text);
    logger.logMessage(`decode config success -> groupId ${config.groupId}, and groupName ${config.groupName}`);
    return config;
  } catch (error) {
    const { message, cause } = error as Error;
    // The original error is passed along, so its details aren't lost in the new message.
    throw new RemoteConfigException(
      `Could not parse remote config, the config structure is supported${message} ${textOf(cause)}`,
      error,
    );
  }
}
