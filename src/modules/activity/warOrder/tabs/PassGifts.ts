import type { Pair } from '#common/cells/pairs.ts';
import { tapGroup } from '#common/nodes.ts';
import { rewardSlots } from '#common/rewards/RewardSlots.ts';
import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { WarOrderAwardState } from '../WarOrderConst.ts';

const { CanGet, HasGet, NotGetOfBuy } = WarOrderAwardState;
/** Side of a gift, and from one to the next. */
const [side, step] = [70, 75];

const PassGiftsSkin = skin(
  { height: side },
  group('glowGp', { ...whole }),
  rewardSlots('slots', { at: [0, 0, side, side] }),
  group('markGp', { ...whole }),
  tapGroup('claimBtn', { ...whole, visible: false }),
);

/** The gifts of a level on one track, 70 high. Those that wait glow, and a tap on them claims them all. */
export class PassGifts extends withSkin(Component, PassGiftsSkin) {
  /** Locked gifts need the pass, also those of levels ahead. */
  show(gifts: readonly Readonly<Pair>[], state: WarOrderAwardState, isLocked = state === NotGetOfBuy): void {
    this.make();
    const places = Math.floor((Number(this.wishedWidth) + step - side) / step);
    const shown = Math.min(gifts.length, places);
    assign(this.slots, { width: shown * step, alpha: state === HasGet ? 0.5 : 1 });
    this.slots.show(gifts);
    const marked = gifts.length > places ? places - 1 : shown;
    mark(this.glowGp, state === CanGet ? marked : 0, 'ui/medal-glow', [-14, -14, 98]);
    if (state === HasGet) mark(this.markGp, marked, 'ui/met', [18, 18, 34]);
    else mark(this.markGp, isLocked ? marked : 0, 'icon/lock', [47, -8, 30]);
    this.claimBtn.visible = state === CanGet;
  }
}

/** The same sign on each of the first gifts. */
function mark(signs: Group, count: number, source: string, [left, top, size]: readonly [number, number, number]): void {
  while (signs.children.length > count) signs.children.at(-1)?.destroy();
  while (signs.children.length < count) signs.add(new Image());
  for (const [at, sign] of signs.children.entries())
    assign(sign as Image, { source, left: left + at * step, top, width: size, height: size });
}

export const passGifts = leaf(PassGifts);
