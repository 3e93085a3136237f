import type { CCLogger } from 'cclib/ccLogger';
import { textOf } from 'cclib/model/valueRecord';

interface InternetCheck {
  checkInternet(): Promise<boolean>;
}

/** Tells whether there is an internet connection. A check that throws counts as no connection. */
export class WebInternetChecker {
  constructor(
    private readonly logger: CCLogger,
    private readonly internetHandler: InternetCheck,
  ) {}

  async checkInternet(): Promise<boolean> {
    try {
      return await this.internetHandler.checkInternet();
    } catch (error) {
      this.logger.logError(`Could not perform internet check due to ${textOf(error)}`, error);
      return false;
    }
  }
}
