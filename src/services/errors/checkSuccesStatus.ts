export function checkSuccesStatus(status?: number | null): boolean {
  return typeof status === 'number' && status >= 200 && status <= 299;
}
