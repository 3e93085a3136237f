/*
 * Decodes the entries of the config's `dynamicSources` map. An entry without `service` or `method`
 * isn't skipped: the error passes through `idMapOf`, and the whole document fails to decode, in
 * lenient mode too.
 */
import { type Decoded, flag, listOf, orNull, record, required, text } from './recordDecoder';

/**
 * A null `key` or `value` fails like a missing one.
 */
const sourceParameters = record('quellar.model.internal.SourceParameters', {
  key: required(text),
  value: required(text),
});
export type SourceParameters = Decoded<typeof sourceParameters>;

/** The back-end request that fills a dynamic item. */
export const dynamicSource = record('quellar.model.internal.DynamicSource', {
  service: required(text),
  method: required(text),
  baseUrl: orNull(text),
  subService: orNull(text),
  pathParameters: orNull(listOf(sourceParameters)),
  queryParameters: orNull(listOf(sourceParameters)),
  bodyParameters: orNull(listOf(sourceParameters)),
  sort: orNull(text),
  collapse: orNull(flag),
  assetType: orNull(text),
  moduleType: orNull(text),
  channelId: orNull(text),
});
export type DynamicSource = Decoded<typeof dynamicSource>;
