import { assign } from '#engine/assign.ts';
import { reportMissing } from '#framework/reportMissing.ts';
import type { EmbattleType } from '../EmbattleConst.ts';
import type { BattleKind, BattleKinds } from './BattleKind.ts';
import { singleMarches, versusMarches } from './marches.ts';

/** The battle types of the screen that shows only the player's side, and of the one that shows the enemy's, too. */
const singleKinds: BattleKinds = { ...singleMarches };
const versusKinds: BattleKinds = { ...versusMarches };

/** A mode brings its own: `addVersusKinds({ [EmbattleType.ARENAFIGHT]: … })` in its folder. */
export const addSingleKinds = (kinds: BattleKinds): void => void assign(singleKinds, kinds);
export const addVersusKinds = (kinds: BattleKinds): void => void assign(versusKinds, kinds);

export const isSingle = (type: EmbattleType): boolean => type in singleKinds;

/** A type that nobody has brought shows a formation, and sends nothing. */
export function kindOf(type: EmbattleType): BattleKind {
  const kind = singleKinds[type] ?? versusKinds[type];
  if (!kind) reportMissing(`the formation of battle type ${type}`);
  return kind ?? { label: 3247, send: () => true };
}
