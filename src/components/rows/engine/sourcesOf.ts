import type { AppModuleConfig, DataSource, ModuleSource } from 'src/config/types';

/** A module without an ordered list of sources has one data source. */
export function sourcesOf({ id, multiDataSource, datasource }: AppModuleConfig): readonly ModuleSource[] {
  return multiDataSource?.length ? multiDataSource : wholeList(id, datasource);
}

export const wholeList = (id: string, dynamicDataSource: DataSource | undefined): readonly ModuleSource[] =>
  dynamicDataSource ? [{ id, dynamicDataSource }] : [];
