export interface LocaleService {
  /** The device's language and region, as "nb_NO". */
  deviceLocale(): string;
}
