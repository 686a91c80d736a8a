import { formatLevel } from '#common/text/numbers.ts';
import { SysOpenKind } from '#framework/ids/SysOpenKind.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';

/** For the lock of a way: the level that opens a system, as long as it is closed. */
export function closedUntil(system: number): string | undefined {
  if (AvatarUtil.getIsSysOpen(system, false)) return undefined;
  const { sysOpenKind, agr = 0 } = AvatarConfig.getSysOpenCondition(system) ?? {};
  return sysOpenKind === SysOpenKind.ROLE ? formatLevel(agr) : '';
}
