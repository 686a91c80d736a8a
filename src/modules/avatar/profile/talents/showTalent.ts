import type { PartsOf } from '#engine/layout/node.ts';
import type { TalentShowRow } from '../config/rows.ts';
import type { TalentStatus } from '../PlayerTalents.ts';
import type { TalentSkin } from './TalentSkin.ts';

/** Qualities of the slot: a talent that can be raised, and one at its highest level. */
const slots = { open: 2, full: 4 } as const;

/** Picture and name, dark and with a lock while the talent is closed. */
export function showTalent(
  { iconSlot, lockImg, nameLb }: PartsOf<typeof TalentSkin>,
  { icon, name }: TalentShowRow,
  { unlock, fullLv }: TalentStatus,
): void {
  iconSlot.rank = unlock ? (fullLv ? slots.full : slots.open) : 'empty';
  iconSlot.icon = icon;
  lockImg.visible = !unlock;
  nameLb.text = name;
  nameLb.look = `c night x b${unlock ? '' : ' muted'}`;
}
