/**
 * These functions recognise which kind of list a data source loads: by its route key, and for searches and favourites
 * also by a filter.
 */
import { DATASOURCE_REQUEST_METHODS_2, DATASOURCE_REQUEST_METHODS_3 } from 'src/environments/dataSourceMethods';
import type { DataSource } from './types';

type MaybeDataSource = DataSource | null | undefined;

const hasMethod = (dataSource: MaybeDataSource, ...methods: string[]) =>
  methods.includes(dataSource?.request?.method ?? '');

const hasFilter = (dataSource: MaybeDataSource, filter: string) => !!dataSource?.params?.filter?.includes(filter);

export const isChannelDataSource = (dataSource: MaybeDataSource) =>
  hasMethod(dataSource, DATASOURCE_REQUEST_METHODS_2.CHANNELS, DATASOURCE_REQUEST_METHODS_3.CHANNELS) ||
  (hasMethod(dataSource, DATASOURCE_REQUEST_METHODS_3.SEARCH_RESULTS) &&
    hasFilter(dataSource, 'contentType[CHANNEL]')) ||
  (hasMethod(dataSource, DATASOURCE_REQUEST_METHODS_3.FAVORITES_STRIPES) &&
    hasFilter(dataSource, 'favoriteType[channel]'));

export const isNowNextDataSource = (dataSource: MaybeDataSource) =>
  hasMethod(dataSource, DATASOURCE_REQUEST_METHODS_2.NOW_NEXT, DATASOURCE_REQUEST_METHODS_3.NOW_NEXT);

export const isChannelsCatchupDataSource = (dataSource: MaybeDataSource) =>
  hasMethod(dataSource, DATASOURCE_REQUEST_METHODS_3.CATCHUP_CHANNELS);
