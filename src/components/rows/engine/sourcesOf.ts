import type { AppModuleConfig, ModuleSource } from 'src/config/types';

/** Returns the sources of a row. A module without an ordered list of sources has a single data source. */
export function sourcesOf({ id, multiDataSource, datasource }: AppModuleConfig): readonly ModuleSource[] {
  if (multiDataSource?.length) return multiDataSource;
  return datasource ? [{ id, dynamicDataSource: datasource }] : [];
}
