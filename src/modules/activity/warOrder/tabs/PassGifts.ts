import type { Pair } from '#common/cells/pairs.ts';
import { tapGroup } from '#common/nodes.ts';
import { rewardSlots } from '#common/rewards/RewardSlots.ts';
import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { WarOrderAwardState } from '../WarOrderConst.ts';

const { CanGet, HasGet, NotGetOfBuy } = WarOrderAwardState;
/** Sides of a gift: usually, and over the button that claims it; and how wide that is at least. */
const [usual, small, buttonWidth] = [70, 62, 129];
const gap = 5;

const PassGiftsSkin = skin(
  { height: 94 },
  rewardSlots('slots', {}),
  group('markGp', { left: 0, top: 12 }),
  tapGroup(
    'claimBtn',
    { left: 0, top: 0, bottom: 0, visible: false },
    image({ source: 'ui/button-jade-normal', left: 0, right: 0, bottom: 0, height: 32 }),
    label({ left: 0, right: 0, bottom: 4, height: 28, look: 'c button jade', size: 20, text: tr(1405) }),
  ),
);

/** The gifts of a level on one track. Those that wait stand over a button; a tap anywhere on them claims them all. */
export class PassGifts extends withSkin(Component, PassGiftsSkin) {
  /** Locked gifts need the pass, also those of levels ahead. */
  show(gifts: readonly Readonly<Pair>[], state: WarOrderAwardState, isLocked = state === NotGetOfBuy): void {
    this.make();
    const waits = state === CanGet;
    const side = waits ? small : usual;
    const places = Math.floor((Number(this.wishedWidth) + gap) / (side + gap));
    const shown = Math.min(gifts.length, places);
    const width = shown * (side + gap) - gap;
    const left = waits ? Math.max(0, (buttonWidth - width) / 2) : 0;
    assign(this.slots, { left, top: waits ? 0 : 12, width, height: side, alpha: state === HasGet ? 0.5 : 1 });
    this.slots.show(gifts);
    const marked = gifts.length > places ? places - 1 : shown;
    if (state === HasGet) mark(this.markGp, marked, 'ui/met', [18, 18, 34]);
    else mark(this.markGp, isLocked ? marked : 0, 'icon/lock', [47, -8, 30]);
    assign(this.claimBtn, { visible: waits, width: Math.max(width, buttonWidth) });
  }
}

/** The same sign on each of the first gifts. */
function mark(signs: Group, count: number, source: string, [left, top, size]: readonly [number, number, number]): void {
  while (signs.children.length > count) signs.children.at(-1)?.destroy();
  while (signs.children.length < count) signs.add(new Image());
  for (const [at, sign] of signs.children.entries())
    assign(sign as Image, { source, left: left + at * (usual + gap), top, width: size, height: size });
}

export const passGifts = leaf(PassGifts);
