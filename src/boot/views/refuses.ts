import { hasState, type ServerRecord } from '../account/ServerRecord.ts';
import { LoginUtil } from '../LoginUtil.ts';
import { inform } from './inform.ts';

/** Whether a server lets the player in. If not, he is told why. */
export function refuses(server: ServerRecord): boolean {
  const { isWhite, serverNullTip } = LoginUtil.accountData ?? {};
  if (!hasState(server, 'closed') || isWhite) return false;
  inform(server.tips || serverNullTip || LoginUtil.tr(4119));
  return true;
}
