import { ControllerManager } from '../ControllerManager.ts';
import { CommonConst } from '../ids/CommonConst.ts';
import { ControllerConst } from '../ids/ControllerConst.ts';
import { MessageCenter } from '../kit/MessageCenter.ts';
import type { ServerMessage } from './ServerMessage.ts';

/**
 * Tells the player why the server refused, unless the client had asked by itself. `BaseProxy` does it by itself where a
 * request has no handler for refusals.
 */
export function showServerTip(reply: ServerMessage<unknown>): void {
  if (MessageCenter.getInstance().answered?.silent) return;
  ControllerManager.getInstance().applyFunc(ControllerConst.Common, CommonConst.SHOW_TIPS, reply);
}
