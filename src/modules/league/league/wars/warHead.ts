import type { IconLabel } from '#engine/controls/IconLabel.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import type { Fill } from '#engine/display/Fill.ts';
import { fill, group } from '#engine/layout/nodes.ts';

/** Head of a war's card: when it begins, on red while the alliance attacks and on blue while it defends. */
export const warHead = <const Name extends string>(name: Name) =>
  group(
    { left: 8, right: 8, top: 6, height: 34 },
    fill('sideFill', { colour: '#22658f', left: 0, right: 0, top: 0, bottom: 0 }),
    iconLabel(name, { left: 0, right: 0, top: 0, bottom: 0, align: 'center', look: 'night s b' }),
  );

export function showWarSide(card: { readonly sideFill: Fill; readonly cdLb: IconLabel }, attacks: boolean): void {
  card.sideFill.colour = attacks ? '#8c231b' : '#22658f';
  card.cdLb.icon = attacks ? 'icon/swords' : 'icon/shield';
}
