import { findChannel } from '../catalogue/channels';
import { findItem, titleOf } from '../catalogue/items';
import { providers } from '../catalogue/providers';
import { showsByTheme } from '../catalogue/shows';
import { ErrorCode, HttpError } from '../http/HttpError';
import type { DemoRequest, Route } from '../http/types';
import { drawAvatar } from '../pictures/avatars';
import { drawBrand, drawLogo } from '../pictures/logos';
import { drawPoster } from '../pictures/poster';

const shows = new Map(
  Object.values(showsByTheme)
    .flat()
    .map((show) => [show.id, show]),
);

const size = (text: string | undefined, usual: number) =>
  Math.min(Math.max(Math.round(Number(text)) || usual, 16), 4000);

function draw(name: string, { query }: DemoRequest): string | undefined {
  const [, kind = '', id = ''] = /^(avatar-|channel|provider|scene-|show-)?(.+)$/.exec(name) ?? [];
  const canvas = { width: size(query.width, 960), height: size(query.height, 540) };
  // The client shows the title itself on its widest pictures, so these must not contain it.
  const isLettered = query.look !== 'plain' && canvas.width <= 2000;
  if (kind === 'avatar-') return drawAvatar(id);
  if (name === 'brand') return drawBrand();
  if (kind === 'scene-') {
    const { title, genre = '' } = query;
    return drawPoster(canvas, {
      seed: id,
      genre,
      lettering: title && canvas.width <= 2000 ? { id, title: title.slice(0, 60) } : undefined,
    });
  }
  if (kind === 'channel' || kind === 'provider') {
    const owner = kind === 'channel' ? findChannel(id) : providers.find((provider) => provider.id === id);
    return owner && drawLogo(owner.name, owner.colour);
  }
  const item = findItem(id);
  const title = kind === 'show-' ? shows.get(id) : item && titleOf(item);
  if (!title) return undefined;
  return drawPoster(canvas, { seed: id, genre: title.genres[0] ?? '', lettering: isLettered ? title : undefined });
}

function picture(request: DemoRequest) {
  const { name = '' } = request.params;
  const body = draw(name.replace(/\.svg$/, ''), request);
  if (!body) throw new HttpError(404, `There is no picture ${name}`, ErrorCode.notFound);
  return {
    status: 200,
    headers: { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'public, max-age=86400' },
    body,
  };
}

export const pictureRoutes: Route[] = [{ method: 'GET', pattern: '/demo/pictures/:name', handler: picture }];
