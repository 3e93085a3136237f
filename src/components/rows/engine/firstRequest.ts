import type { AppModuleConfig } from 'src/config/types';
import { selectApiConfig } from 'src/store/config/selectors';
import type { StoreState } from 'src/store/state';
import { emptyRow, rowTransition } from './rowMachine';
import { sourcesOf } from './sourcesOf';

const DEFAULT_PAGE_SIZE = 10;

export const selectRowPageSize = (state: StoreState) => selectApiConfig(state)?.page_size || DEFAULT_PAGE_SIZE;

/**
 * Returns the first request that a row will send when it is shown, or undefined if configured items fill its first
 * page.
 */
export function firstRequest(module: AppModuleConfig, pageSize: number) {
  const { commands } = rowTransition(emptyRow, { type: 'started', sources: sourcesOf(module), pageSize });
  const request = commands.find((command) => command.type === 'request');
  return request && { datasource: request.dataSource, offset: request.offset, limit: request.limit };
}
