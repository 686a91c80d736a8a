import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { CommonConst } from '#framework/ids/CommonConst.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { Notice } from '#framework/Notice.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { ServerMessage } from '#framework/net/ServerMessage.ts';
import { ItemUtils } from '../items/ItemUtils.ts';
import { mergeRecord } from './mergeRecord.ts';
import { succeeded } from './succeeded.ts';

/** Tells the player why the server refused. */
export function showServerTip(message: ServerMessage): void {
  App.ControllerManager.applyFunc(ControllerConst.Common, CommonConst.SHOW_TIPS, message);
}

interface Steps<Body> {
  /** Takes over the keys of the body. */
  readonly into?: object | undefined;
  /** Whatever the body changes besides. */
  readonly change?: (body: Body) => void;
  /** Told when all has changed, with the message id if there is one. */
  readonly model?: Pick<BaseModel, 'notify'> | undefined;
  readonly message?: Notice | undefined;
  readonly rewards?: (body: Body) => readonly Reward[] | undefined;
}

/**
 * What replies have in common. With state 200 the record changes, then the views hear of it, then the player sees what he
 * got; with any other he is told why not. True if it succeeded.
 *
 *     handleReply(message, {
 *       into: this.model.info,
 *       model: this.model,
 *       message: ProtoType.SHOP_BUY_RES,
 *       rewards: (body) => body.ob,
 *     });
 */
export function handleReply<Body>(reply: ServerMessage<Body>, steps: Steps<Body> = {}): boolean {
  if (!succeeded(reply)) {
    showServerTip(reply);
    return false;
  }
  const { body } = reply;
  if (steps.into) mergeRecord(steps.into, body as object);
  steps.change?.(body);
  steps.model?.notify(steps.message);
  const rewards = steps.rewards?.(body);
  if (rewards) ItemUtils.showItems(rewards);
  return true;
}
