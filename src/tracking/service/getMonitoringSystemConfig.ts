import type { MonitoringSystem } from 'src/services/data-manager/monitoringSystems';

export function getMonitoringSystemConfig(systemName: string, list: readonly MonitoringSystem[] = []) {
  return list.find((system) => system.systemName === systemName) ?? null;
}

/** The back end decides for each user which systems run. */
export function getEnabledSystemConfig(systemName: string, list?: readonly MonitoringSystem[]) {
  const config = getMonitoringSystemConfig(systemName, list);
  return config?.enabled ? config : null;
}
