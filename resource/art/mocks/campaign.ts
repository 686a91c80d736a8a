// Lays the campaign's pictures by campaign.json, as its screens do: two post maps, the first chapter, the opening.
//   npx tsx mocks/campaign.ts [file.jpg] [scale]
import sharp from 'sharp';
import campaign from '../campaign.json' with { type: 'json' };
import { raster } from '../scripts/render.ts';
import { choose } from '../scripts/sheet.ts';

interface Laid {
  source: string;
  x: number;
  y: number;
}
const [file = new URL('campaign.jpg', import.meta.url).pathname, zoom = '0.4'] = process.argv.slice(2);
const scale = Number(zoom);
const moved = (dx: number, dy: number, list: readonly Laid[]) =>
  list.map(({ source, x, y }) => ({ source, x: x + dx, y: y + dy }));
const whole = (source: string) => ({ source, x: 0, y: 0 });

const postMap = (source: string, { posts, roads }: typeof campaign.valley) => [
  whole(source),
  ...roads,
  ...posts.map(({ x, y }) => ({ source: 'zy_img_daohang_xz_png', x: x - 44, y: y - 84 })),
];
const { map, posts, champion } = campaign.prologue;
const prologue = [
  map,
  ...posts.flatMap(({ x, y, held, taken, guards }, i) => moved(x, y, i ? [held, guards] : [held, taken])),
  champion,
];
const everything = [
  ...postMap('campaign/valley-meadow', campaign.valley),
  ...moved(650, 0, postMap('campaign/frontier-steppe', campaign.frontier)),
  ...moved(1300, -map.y, prologue),
  ...moved(1950, 0, [whole('opening/capital'), ...campaign.opening.first.flat()]),
  ...moved(2600, 0, [whole('opening/pass'), ...campaign.opening.second]),
];
const layers = everything.map(async ({ source, x, y }) => ({
  input: await raster(choose([`^${source}$`])[0].draw(), scale)
    .png()
    .toBuffer(),
  left: Math.round(x * scale),
  top: Math.round(y * scale),
}));
const size = { width: Math.ceil(3242 * scale), height: Math.ceil(2278 * scale) };
await sharp({ create: { ...size, channels: 3, background: '#0f1c24' } })
  .composite(await Promise.all(layers))
  .jpeg({ quality: 72 })
  .toFile(file);
