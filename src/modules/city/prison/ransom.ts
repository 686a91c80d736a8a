import { ItemUtils } from '#common/items/ItemUtils.ts';
import type { CaptureVo } from './messages.ts';

export const ransomOf = ({ cr, rs }: CaptureVo) => (cr === 1 && rs ? rs : undefined);

/** With all that the player has; what is protected does not count when he pays. */
export function canPayRansom(capture: CaptureVo): boolean {
  const ransom = ransomOf(capture);
  return ransom !== undefined && ItemUtils.isItemEnough(ransom.k, ransom.v);
}
