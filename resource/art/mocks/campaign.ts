// Lays the campaign's pictures by campaign.json, as its screens do: two post maps, the first chapter, the opening.
//   npx tsx mocks/campaign.ts [file] [scale]
import campaign from '../campaign.json' with { type: 'json' };
import { collage, moved, whole } from './collage.ts';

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
await collage('campaign.jpg', [3242, 2278], everything);
