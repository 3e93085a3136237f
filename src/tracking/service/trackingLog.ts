/** The one place where tracking tells what it does. It stays silent: a device's log is no place for what users do. */
export function trackingLog(_tag: string, _message: string, ..._details: unknown[]): void {}
