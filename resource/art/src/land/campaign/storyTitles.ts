// The title of each chapter of the story: a painted hand scroll with its name on a plaque.
import {
  across,
  at,
  box,
  down,
  gold,
  group,
  ink,
  inner,
  jade,
  lacquer,
  lake,
  line,
  night,
  outline,
  path,
  silk,
  svg,
  times,
} from '../../core.ts';
import { bust } from '../../people/bust.ts';
import { traitsOf } from '../../people/named.ts';
import { fitting, litWord } from '../../ui/captions.ts';
import { gilt, plaque } from '../../ui/plaque.ts';
import { amber } from '../climates.ts';
import { framed } from '../landscape.ts';
import { type View, view } from '../views.ts';

type Chapter = readonly [title: string, hero: string, view: View];
export const storyChapters: readonly Chapter[] = [
  ['After the Feast', 'caiYan', { subject: 'village', hour: 'dawn' }],
  ['Yellow Scarves', 'zhangJiao', { subject: 'stockade', climate: 'autumn', cloth: amber }],
  ['Smoke over Luoyang', 'dongZhuo', { subject: 'burningCity', climate: 'dusk', hour: 'fire' }],
  ['Seventeen Lords and One Pot', 'yuanShao', { subject: 'camp', cloth: lake }],
  ['A Dance for Two Men', 'diaochan', { subject: 'garden', climate: 'forest', hour: 'night' }],
  ["The Butchers of Chang'an", '', { subject: 'ruins', climate: 'steppe', hour: 'fire' }],
  ["The Emperor's Ox Cart", 'caoCao', { subject: 'convoy', climate: 'autumn', hour: 'dawn' }],
  ['The White Gate', 'luBu', { subject: 'gate', climate: 'snow', hour: 'winter' }],
  ['Grain at Wuchao', 'guoJia', { subject: 'burningStores', climate: 'dusk', hour: 'night' }],
  ['Three Visits', 'zhugeLiang', { subject: 'hermitage', climate: 'snow', hour: 'winter' }],
  ['The Long Slope', 'zhaoYun', { subject: 'hosts', climate: 'steppe' }],
  ['East Wind', 'zhouYu', { subject: 'burningFleet', climate: 'dusk', hour: 'fire' }],
];

const roller = (x: number) =>
  box(x - 6, 4, 12, 346, across(jade[3], jade[2], jade[0]), 'rx="6"') +
  box(x - 11, 18, 22, 318, gilt, 'rx="3"') +
  box(x - 13, 26, 26, 302, across(lacquer[1], lacquer[3], lacquer[2], lacquer[0]), 'rx="3"');

/** 560 x 380 as it is seen. The card shows it at 0.4 by 0.5, so the picture is as much larger. */
export function storyTitle([title, hero, scene]: Chapter): string {
  const [width, height] = [480, 268];
  const person = hero && at(-14, 66, inner(bust({ ...traitsOf(hero), turn: 1 }, null)), 0.7);
  const painting =
    inner(framed([0, 0, width, height], view([0, 0, width, height], [hero ? 296 : 240, 170], 1.1, scene))) + person;
  const brocade = times(30, (i) => `M${34 + i * 17} 35l4 -3l4 3l-4 3Zm0 284l4 -3l4 3l-4 3Z`).join('');
  const size = fitting(title, 400, 40);
  const body =
    group(`filter="${outline(1.6, 3)}"`, box(20, 28, 520, 298, down(silk[2], silk[1])), roller(20), roller(540)) +
    path(brocade, gold[1]) +
    `<svg x="40" y="43" width="${width}" height="${height}">${painting}</svg>` +
    line(`M40 43h${width}v${height}h${-width}Z`, ink, 2) +
    group(`filter="${outline(1.6, 3)}"`, path(plaque(56, 300, 448, 68, 12), gilt)) +
    path(plaque(60, 304, 440, 60, 11), down(night[2], night[0])) +
    litWord(title, 280, 334 + size * 0.32, size, lacquer[0]);
  return svg(1400, 760, at(0, 0, body, [2.5, 2]));
}
