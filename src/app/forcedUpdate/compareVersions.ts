/** Returns 1 if the version `first` is greater than `second`, or else 0. Parts that aren't numbers count as 0. */
export function compareVersions(first: string, second: string): 0 | 1 {
  const [parts, otherParts] = [first, second].map((version) => version.split('.').map((part) => Number(part) || 0));
  const length = Math.max(parts!.length, otherParts!.length);
  for (let position = 0; position < length; position += 1) {
    const difference = (parts![position] ?? 0) - (otherParts![position] ?? 0);
    if (difference !== 0) return difference > 0 ? 1 : 0;
  }
  return 0;
}
