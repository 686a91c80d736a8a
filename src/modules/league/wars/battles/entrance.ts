import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import type { Image } from '#engine/display/Image.ts';
import type { Part } from '#engine/display/Part.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { tweenOf } from '#engine/tween/tweenOf.ts';
import { App } from '#framework/App.ts';

/** What moves when a battle comes in that has just been fought. */
interface EntranceParts extends Group {
  readonly sidesGp: Group;
  readonly atkGp: Group;
  readonly defGp: Group;
  readonly atkIcon: Part;
  readonly defIcon: Part;
  readonly atkFlash: Part;
  readonly defFlash: Part;
  readonly flagImg1: Image;
  readonly flagImg2: Image;
}

export const halfWidth = 282;
export const headPlace = { atk: { x: 12, y: 12 }, def: { x: 195, y: 12 } } as const;
/** Where the heads are driven to by the blow. */
const struck = { atk: 20, def: 203 } as const;

const [light, blow] = ['plix_lmzb_baokai_001', 'plix_lmzb_baokai_002'];
/** Milliseconds until both sides meet. */
const meeting = 250;
/** Milliseconds until the loser is struck. */
const striking = 420;
const sides = ['atk', 'def'] as const;

/** All parts at their places: the row may have shown a battle that was still coming in. */
export function rest(parts: EntranceParts): void {
  const { atkGp, defGp, flagImg1, flagImg2 } = parts;
  for (const part of [parts, atkGp, defGp, flagImg1, flagImg2]) Tween.remove(part);
  for (const side of sides) {
    const [icon, flash] = [parts[`${side}Icon`], parts[`${side}Flash`]];
    for (const part of [icon, flash]) Tween.remove(part);
    assign(icon, { x: headPlace[side].x });
    assign(flash, { x: headPlace[side].x, visible: false, alpha: 1 });
    App.SkeletonUtils?.removeEffect(parts[`${side}Gp`], blow);
  }
  App.SkeletonUtils?.removeEffect(parts, light);
  parts.sidesGp.clip = false;
  atkGp.x = 0;
  defGp.x = halfWidth;
  assign(flagImg1, { alpha: 1, scale: 1 });
  assign(flagImg2, { alpha: 0, scale: 1 });
}

/** Both sides rush in, the blades meet, and the loser is struck. */
export function playEntrance(parts: EntranceParts, hasAttackerWon: boolean): void {
  const { atkGp, defGp, flagImg1, flagImg2 } = parts;
  // Both sides come from behind the edges of the row.
  parts.sidesGp.clip = true;
  tweenOf(assign(atkGp, { x: -halfWidth })).to({ x: 0 }, meeting);
  tweenOf(assign(defGp, { x: 2 * halfWidth })).to({ x: halfWidth }, meeting);
  tweenOf(assign(flagImg1, { alpha: 0, scale: 0.7 }))
    .wait(meeting)
    .set({ alpha: 1 })
    .to({ scale: 1.02 }, 80)
    .call(() => App.SkeletonUtils?.addUIEffect(parts, light, 0, 0, 1, { fromMiddle: true }))
    .to({ scale: 1 }, 130);
  tweenOf(assign(flagImg2, { alpha: 0, scale: 0.7 }))
    .wait(meeting)
    .set({ alpha: 1 })
    .to({ scale: 1.02, alpha: 0.5 }, 80)
    .to({ scale: 1, alpha: 0.35 }, 130)
    .to({ alpha: 0 }, 290);
  tweenOf(parts)
    .wait(striking)
    .call(() => strike(parts, hasAttackerWon ? 'def' : 'atk'));
}

function strike(parts: EntranceParts, loser: 'atk' | 'def'): void {
  parts.sidesGp.clip = false;
  const x = loser === 'atk' ? 30 : halfWidth - 30;
  const animation = loser === 'atk' ? 'bf_1' : 'bf_2';
  const holder = parts[`${loser}Gp`];
  App.SkeletonUtils?.addUIEffect(holder, blow, x, holder.height / 2 - 20, 1, { animation });
  for (const side of sides) {
    const [there, back] = [struck[side], headPlace[side].x];
    const flash = assign(parts[`${side}Flash`], { visible: true });
    tweenOf(parts[`${side}Icon`]).to({ x: there }, 120).to({ x: back }, 210);
    tweenOf(flash).to({ x: there }, 120).to({ x: back, alpha: 0 }, 210);
  }
}
