import type { CastMediaInfo, CastTrack } from './types';

/** Reads the duration and the tracks of a DASH stream from its manifest, as a real receiver does. */
function describeManifest(manifest: string): Pick<CastMediaInfo, 'streamDuration' | 'mediaTracks'> {
  const [, seconds] = /mediaPresentationDuration="PT([\d.]+)S"/.exec(manifest) ?? [];
  const found = [...manifest.matchAll(/<AdaptationSet [^>]*contentType="(audio|text)"[^>]* lang="([^"]+)"/g)];
  const names = [...new Set(found.map(([, type, language]) => `${type} ${language}`))];
  return {
    ...(seconds && { streamDuration: Number(seconds) }),
    mediaTracks: names.map((name, index) => {
      const [type, language] = name.split(' ');
      return { id: index + 1, type: type as CastTrack['type'], language };
    }),
  };
}

export async function describeStream({ contentUrl }: CastMediaInfo) {
  try {
    const response = await fetch(contentUrl ?? '');
    return response.ok ? describeManifest(await response.text()) : {};
  } catch {
    return {};
  }
}
