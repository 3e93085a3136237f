import { CCLogger, LoggingLevel } from 'cclib/ccLogger';
import { ConfigType, ConfigVariant } from 'cclib/configConfiguration';
import { DisplayConditionResolver } from 'cclib/filters/displayConditionResolver';
import { ConfigResponse } from 'cclib/loadResult';
import { toCcConfig } from 'cclib/model/convert/toCcConfig';
import { readConfig } from 'cclib/serialization/readConfig';
import { validateConfig } from 'cclib/validateConfig';

/**
 * Returns the reason why the client can't start with a configuration document, or undefined if it can. Reads the
 * document like one from the service.
 */
export function complaintAbout(text: string): string | undefined {
  if (text.includes('<demoOrigin>')) return "it is the demo's, whose pictures only the demo back end has";
  const logger = new CCLogger(LoggingLevel.ERROR);
  try {
    const config = toCcConfig(readConfig(text, 'lenient'), new DisplayConditionResolver(), logger);
    const response = new ConfigResponse({ config, configType: ConfigType.MAIN, configVariant: ConfigVariant.REMOTE });
    return validateConfig(response, logger, ConfigType.MAIN)?.message;
  } catch (error) {
    return String(error);
  }
}
