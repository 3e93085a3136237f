import type { MonitoringSystem } from 'src/services/data-manager/monitoringSystems';

export function getMonitoringSystemConfig(systemName: string, list: readonly MonitoringSystem[] = []) {
  return list.find((system) => system.systemName === systemName) ?? null;
}

/** Returns the system's configuration, or null if the back end hasn't enabled the system for this user. */
export function getEnabledSystemConfig(systemName: string, list?: readonly MonitoringSystem[]) {
  const config = getMonitoringSystemConfig(systemName, list);
  return config?.enabled ? config : null;
}
