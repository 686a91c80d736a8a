import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import type { SysOpenKind } from '#framework/ids/SysOpenKind.ts';
import { getUnlockdata } from '#modules/avatar/profile/config/unlocks.ts';

/** Queues the popup of the system that this task, target or chapter has opened, if there is one. */
export function announceUnlock(kind: SysOpenKind, id: number | undefined): void {
  const system = getUnlockdata(kind, id);
  if (system) SequeneceUtils.showAvatarUnLockView(system);
}
