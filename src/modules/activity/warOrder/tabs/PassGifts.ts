import type { Pair } from '#common/cells/pairs.ts';
import { button, tapGroup } from '#common/nodes.ts';
import { rewardSlots } from '#common/rewards/RewardSlots.ts';
import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { WarOrderAwardState } from '../WarOrderConst.ts';

const { CanGet, HasGet, NotGetOfBuy } = WarOrderAwardState;
/** The side of a gift. */
const usual = 70;
/** Its side beside the button that claims it. */
const small = 62;
const buttonWidth = 100;
const gap = 5;

const PassGiftsSkin = skin(
  { height: 70 },
  rewardSlots('slots', {}),
  group('markGp', { left: 0, top: 0 }),
  tapGroup(
    'claimBtn',
    { ...whole, visible: false },
    button({
      colour: 'jade',
      right: 0,
      centerY: 0,
      width: buttonWidth,
      height: 56,
      label: tr(1405),
      touchEnabled: false,
    }),
  ),
);

/** The gifts of a level on one track. Those that wait stand beside a button; a tap anywhere on them claims them all. */
export class PassGifts extends withSkin(Component, PassGiftsSkin) {
  /** Locked gifts need the pass, also those of levels ahead. */
  show(gifts: readonly Readonly<Pair>[], state: WarOrderAwardState, isLocked = state === NotGetOfBuy): void {
    this.make();
    const waits = state === CanGet;
    const side = waits ? small : usual;
    const room = Number(this.wishedWidth) - (waits ? buttonWidth : 0);
    const places = Math.floor((room + gap) / (side + gap));
    const shown = Math.min(gifts.length, places);
    const width = shown * (side + gap) - gap;
    assign(this.slots, { top: (usual - side) / 2, width, height: side, alpha: state === HasGet ? 0.5 : 1 });
    this.slots.show(gifts);
    const marked = gifts.length > places ? places - 1 : shown;
    if (state === HasGet) mark(this.markGp, marked, 'ui/met', [18, 18, 34]);
    else mark(this.markGp, isLocked ? marked : 0, 'icon/lock', [-7, -8, 30]);
    this.claimBtn.visible = waits;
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
