import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import type { SysOpenKind } from '#framework/ids/SysOpenKind.ts';
import { getUnlockdata } from './config/unlocks.ts';

/** Queues a popup for each feature that has opened on the way from one level to another. */
export function announceOpened(kind: SysOpenKind, from: number, to: number): void {
  for (let level = from + 1; level <= to; level++) {
    const opened = getUnlockdata(kind, level);
    if (opened) SequeneceUtils.showAvatarUnLockView(opened);
  }
}
