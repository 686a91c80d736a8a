import { assign } from '#engine/assign.ts';
import { Fill } from '#engine/display/Fill.ts';
import type { Group } from '#engine/display/Group.ts';
import { Label } from '#engine/display/Label.ts';
import { MissionBoxItem } from './MissionBoxItem.ts';

/** Boxes over a bar, each at the score that opens it, which stands below. The bar lies in the group, from 82 to 104. */
export const boxesOver = (
  group: Group,
  most: number,
  scores: readonly number[],
  write: (score: number) => string = String,
): MissionBoxItem[] =>
  scores.map((score) => {
    const x = Math.round((group.width * score) / most);
    group.add(assign(new Fill(), { colour: '#ffe9ae', left: x - 1, top: 82, width: 2, height: 22 }));
    group.add(assign(new Label(write(score), 'c s b night'), { left: x - 36, top: 106, width: 72, height: 24 }));
    const box = group.add(assign(new MissionBoxItem(), { left: x - 36, top: 8 }));
    box.setData({ score });
    return box;
  });
