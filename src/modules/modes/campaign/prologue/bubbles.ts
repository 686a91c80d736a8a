import { SmallDialogView } from '#common/alerts/SmallDialogView.ts';
import { toNumbers } from '#common/cells/pairs.ts';
import { assign } from '#engine/assign.ts';
import { FightConfig } from '#modules/fight/fight/FightConfig.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { BattleConfig } from '../BattleConfig.ts';

/** Further right a bubble would leave the screen when the map is zoomed. */
const rightmost = 380;

/** The lines of dialogue that a setting lists. */
export const linesOf = (setting: Setting<'dragon_init'>): number[] => toNumbers(BattleConfig.getInitValue(setting));

/** A line in a bubble whose tail points at (`x`, `y`). By itself it has the size for the zoomed map. */
export function bubbleOf(line: number, x: number, y: number, scale = 0.72): SmallDialogView {
  const { pitcher = '', name = '', word = '' } = FightConfig.getDialogue(line) ?? {};
  const bubble = new SmallDialogView();
  bubble.setData(pitcher, name, word);
  return assign(bubble, { anchorX: 90, anchorY: '100%', scale, x: Math.min(x, rightmost), y } as const);
}
