import { Animation } from '#engine/animation/Animation.ts';
import { Film } from '#engine/animation/Film.ts';
import type { Group } from '#engine/display/Group.ts';
import type { MotionPart } from '#engine/resource/config.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { cityPlan } from '#modules/build/build/cityPlan.ts';

/** Whole rounds of six and of eight cells, eight of them a second. */
const round = 3000;
const scale = 0.8;

/** Each begins with another cell, or all flags would wave in step. */
function waving(picture: string, [x = 0, y = 0]: readonly number[], count: number, first: number): MotionPart {
  const cells = Array.from({ length: count }, (_, cell) => (cell + first) % count);
  const pose = [x, y, scale, scale, 0, 1] as const;
  return {
    picture,
    cells,
    rate: 8,
    keys: [
      [0, ...pose],
      [round, ...pose],
    ],
  };
}

/** Flags that wave and chimneys that smoke, all in one animation. */
export async function addScenery(layer: Group): Promise<void> {
  const { flags, smoke } = cityPlan;
  const parts = [
    ...smoke.map((at, index) => waving('city/smoke', at, 8, index * 3)),
    ...flags.map(({ picture, at }, index) => waving(picture, at, 6, index * 5)),
  ];
  await resources.loadPicture('city/smoke');
  if (layer.node.destroyed) return;
  const scenery = new Animation(new Film('scenery', { animations: { bf: { time: round, loop: true, parts } } }));
  scenery.interval = 100;
  layer.add(scenery);
  scenery.play('bf');
}
