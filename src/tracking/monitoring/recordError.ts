import { monitoringAgent } from 'src/platform/monitoringAgent';
import { type MonitoringAttributes, NewRelicError } from './NewRelicError';

/**
 * Reports an error that the client has handled. An attribute with the same name as one of the texts replaces that text
 * in the report.
 */
export function recordError(
  message: string,
  messageExtra1: string,
  messageExtra2: string,
  messageErrorCode: string,
  attributes: MonitoringAttributes,
  isPlayback = false,
): void {
  const stamped = { ...attributes, errorTimeStampEvent: Date.now() };
  monitoringAgent.recordError(
    new NewRelicError(message, messageExtra1, messageExtra2, messageErrorCode, stamped, isPlayback),
  );
}
