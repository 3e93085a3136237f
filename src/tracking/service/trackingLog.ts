/** Receives all log messages of the tracking code, but does nothing: a device's log must not contain what users do. */
export function trackingLog(_tag: string, _message: string, ..._details: unknown[]): void {}
