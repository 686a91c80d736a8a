import { raised } from '#common/growth/growth.ts';
import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import { BuildCell, START_SUBURB_CELL } from '#framework/ids/BuildCell.ts';
import type { HomeBuild } from './HomeBuild.ts';

/** How far above the ground the middle of the film is, so that its dust lies on the ground. */
const rise = 40;

/** Larger or smaller than most. */
const scales: Readonly<Record<number, number>> = {
  [BuildCell.PALACE]: 1.5,
  [BuildCell.CITYWALL]: 1.3,
  [BuildCell.WAREHOUSE]: 0.9,
  [BuildCell.GEM]: 0.9,
  [BuildCell.SMELTERY]: 0.9,
  [BuildCell.TOWEL]: 0.8,
};

/** Celebrates a building that has reached a level, or land that has opened. */
export function showGrowth(layer: Group, { location, ground }: HomeBuild): void {
  const scale = location > START_SUBURB_CELL ? 0.8 : (scales[location] ?? 1);
  const [x, y] = ground;
  // A group of its own, because a group shows one effect of each name.
  const group = assign(new Group(), { width: 0, height: 0, inLayout: false, x, y: y - rise * scale, scale });
  App.SkeletonUtils?.addUIEffect(layer.add(group), raised, 0, 0, 1, { onComplete: () => group.destroy() });
}
