import { monitoringAgent } from 'src/platform/monitoringAgent';

const KPI_EVENT_TYPE = 'TavorinKpi';

export function recordKPI(attributes: object): void {
  monitoringAgent.recordCustomEvent(KPI_EVENT_TYPE, '', attributes);
}
