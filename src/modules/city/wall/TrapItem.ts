import { nameColour } from '#common/items/icons/nameColour.ts';
import { getFrameByQuality } from '#common/items/qualityLooks.ts';
import { formatCount, formatLevel } from '#common/text/numbers.ts';
import { slot } from '#engine/controls/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { CityWallUtil } from './CityWallUtil.ts';

interface TrapStock {
  /** `TrapType` */
  readonly type: number;
  readonly num: number;
}

const TrapItemSkin = skin(
  { width: 132, height: 132 },
  frame('ui/panel-light'),
  slot('frameSlot', { at: [30, 8, 72, 72] }),
  image('iconImg', { centerX: 0, top: 8, width: 58 }),
  label('levelLb', { at: [34, 56, 64, 24], look: 'lit x b r' }),
  label('nameLb', { at: [4, 80, 124, 24], look: 'c x b' }),
  label('numLb', { at: [6, 102, 120, 24], look: 'c s' }),
);

/** The traps of a kind that are in stock. */
export class TrapItem extends rowOf(TrapItemSkin)<TrapStock> {
  protected override dataChanged(): void {
    const { type, num } = this.data;
    const trap = CityWallUtil.getTrapOf(type);
    if (!trap) return;
    this.frameSlot.frame = getFrameByQuality(trap.quality);
    this.iconImg.source = trap.icon;
    this.levelLb.text = formatLevel(trap.level);
    this.numLb.text = formatCount(num);
    this.nameLb.textFlow = [{ text: trap.name, colour: nameColour(undefined, trap.quality, true) }];
  }
}
