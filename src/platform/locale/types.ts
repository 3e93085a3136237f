export interface LocaleService {
  /** The device's language and region, as "nb_NO". */
  deviceLocale(): string;
  /** Tells the browser in which language the page is: screen readers choose their voice by it. */
  markLanguage(language: string): void;
}
