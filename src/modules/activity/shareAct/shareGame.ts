import { FireEventType } from '#boot/platform/FireEventType.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ShareActConst } from './ShareActConst.ts';

const report = () => App.ControllerManager.applyFunc(ControllerConst.ShareAct, ShareActConst.SHARE_FIRSTSHARE_REQ);

/** Shares the game through the channel, which says when that counts. `version`: of the link, if it shall carry one. */
export function shareGame(version?: number | string): void {
  const record = modelOf(ControllerConst.ShareAct)?.actData;
  const lord = modelOf(ControllerConst.Avatar)?.avatarInfo;
  if (!record || !lord) return;
  if (record.getShareCD() > 0) say(12157);
  else void platform.fireEvent(FireEventType.SHARE, lord.id, report, undefined, undefined, version);
}
