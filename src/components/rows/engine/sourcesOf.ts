import type { AppModuleConfig, ModuleSource } from 'src/config/types';

/** A module without an ordered list of sources has one data source. */
export function sourcesOf({ id, multiDataSource, datasource }: AppModuleConfig): readonly ModuleSource[] {
  if (multiDataSource?.length) return multiDataSource;
  return datasource ? [{ id, dynamicDataSource: datasource }] : [];
}
