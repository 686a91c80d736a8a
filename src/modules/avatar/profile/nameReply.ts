import { showServerTip } from '#common/records/handleReply.ts';
import { succeeded } from '#common/records/succeeded.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { GuideSpecialstep } from '#framework/ids/GuideConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { keyOf } from '#framework/Notice.ts';
import type { ServerMessage } from '#framework/net/ServerMessage.ts';
import { AvatarConst } from './AvatarConst.ts';
import type { AvatarModel } from './AvatarModel.ts';
import type { AvatarUpdate } from './messages.ts';

/** Another lord has that name. */
const taken = 222;

/** The screen on which a name or signature was written, and what it says when that was accepted. */
const screens = {
  [AvatarConst.AVATAR_RENAME_RES]: [ViewConst.RenameView, () => 10352],
  [AvatarConst.AVATAR_RENAMEMISSION_RES]: [ViewConst.MissionRenameView, () => 10352],
  [AvatarConst.AVATAR_SIGN_CHANGE_RES]: [ViewConst.SignNameView, (sign?: string) => (sign === '' ? 20228 : 20229)],
} as const;

/** A new name or signature: taken over, or refused with the reason on the screen where it was written. */
export function nameReply(model: AvatarModel, id: keyof typeof screens, reply: ServerMessage<AvatarUpdate>): void {
  const [screen, text] = screens[id];
  if (succeeded(reply)) {
    model.updateAvatarData(reply.body);
    model.notify(keyOf(reply));
    App.ViewManager.close(screen);
    say(text(reply.body.sign));
    if (id === AvatarConst.AVATAR_RENAMEMISSION_RES)
      App.NewGuideManager?.doSpecialStepOver(GuideSpecialstep.Show_MissionRenameView);
  } else if (reply.head.state === taken) showServerTip(reply);
  else App.ViewManager.getOpenView(screen)?.showTip(reply.head.state);
}
