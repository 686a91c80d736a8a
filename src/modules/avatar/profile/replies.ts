import { RecordConst } from '#boot/platform/RecordConst.ts';
import { WxUtils } from '#common/notifications/WxUtils.ts';
import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { copyTab } from '#common/records/copyTab.ts';
import { handleReply, showServerTip } from '#common/records/handleReply.ts';
import { succeeded } from '#common/records/succeeded.ts';
import { say } from '#common/tips/say.ts';
import { Toast } from '#common/tips/Toast.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { keyOf } from '#framework/Notice.ts';
import type { MessageBody, Reward } from '#framework/net/Messages.ts';
import type { ServerMessage } from '#framework/net/ServerMessage.ts';
import { recordData } from '#framework/start/recordData.ts';
import { FightConst } from '#modules/fight/fight/FightConst.ts';
import { AvatarConst } from './AvatarConst.ts';
import type { AvatarController } from './AvatarController.ts';
import type { AvatarUpdate, OwnedParts, TalentUpdate } from './messages.ts';
import { nameReply } from './nameReply.ts';
import { recordUpdated } from './recordUpdated.ts';
import { talentUsed } from './talentUsed.ts';

type Reply<Body> = ServerMessage<Body>;

/** Replies that change the record and no more, with the text that the player then reads. */
const changes: readonly (readonly [reply: number, text?: number])[] = [
  [AvatarConst.AVATAR_TITLE_CHANGE_RES],
  [AvatarConst.AVATAR_ICON_CHANGE_RES, 10353],
  [AvatarConst.AVATAR_ENERGYBUY_RES, 10314],
  [AvatarConst.AVATAR_SHAS_BUY_RES, 10255],
  [AvatarConst.AVATAR_ENERGY_REFRESH_RES],
  [AvatarConst.AVATAR_SHAS_REFRESH_RES],
  [AvatarConst.AVATAR_PROSPERITY_REFRESH_RES],
  [AvatarConst.AVATAR_PROSPERITY_BUY_RES],
  [AvatarConst.AVATAR_PLAYSPED_RES],
  [AvatarConst.AVATAR_SETTINGUPDATE_RES],
  [AvatarConst.AVATAR_RATING_REWARD_RES],
];

/** The same for pages of talents. */
const talentChanges: readonly (readonly [reply: number, text?: number, closes?: number])[] = [
  [AvatarConst.AVATAR_UPGRADE_TALENT_RES, 10360],
  [AvatarConst.AVATAR_ACTIVITY_TALENTPAGE_RES, 10365, ViewConst.ResetTalentPagView],
  [AvatarConst.AVATAR_RESET_TALENTPAGE_RES, 10366, ViewConst.ResetTalentPagView],
  [AvatarConst.AVATAR_TALENT_PAGE_UNLOCK_PUSH],
];

/** Binds what the module does with the server's replies and pushes. The model is another one after each login. */
export function bindReplies(controller: AvatarController): void {
  const on = <Body>(id: number, handler: (reply: Reply<Body>, context: never) => void) =>
    controller.registerFunc(id, handler);
  const model = () => controller.model;

  /** Changes the model, tells the views, and shows what was gained. */
  const apply = <Body>(
    reply: Reply<Body>,
    change: (body: Body) => void,
    rewards?: (body: Body) => readonly Reward[] | undefined,
  ): boolean => handleReply(reply, { change, model: model(), message: keyOf(reply), ...(rewards && { rewards }) });

  for (const [id, text] of changes) {
    on<AvatarUpdate>(id, (reply) => {
      if (apply(reply, (body) => model().updateAvatarData(body)) && text) say(text);
    });
  }
  for (const [id, text, closes] of talentChanges) {
    on<TalentUpdate>(id, (reply) => {
      if (!apply(reply, (body) => model().updateTalentData(body))) return;
      if (text) say(text);
      if (closes) App.ViewManager.close(closes);
    });
  }

  on<TalentUpdate>(AvatarConst.AVATAR_LOAD_TALENT_RES, (reply) => {
    apply(reply, (body) => model().initTalentData(body));
  });
  on<OwnedParts>(AvatarConst.AVATAR_ACTOR_LOAD_RES, (reply) => {
    apply(reply, (body) => model().initAvatarActors(body));
  });
  on<TalentUpdate>(AvatarConst.AVATAR_TALENT_PUSH, (reply) => {
    apply(reply, ({ cds }) => model().updateTalentDict(cds));
  });

  on(AvatarConst.AVATAR_WIDGET_CHANGE_RES, (reply: Reply<AvatarUpdate>, { isGetOFF }: { isGetOFF: boolean }) => {
    if (apply(reply, (body) => model().updateAvatarData(body))) {
      say(isGetOFF ? 10358 : 10357);
    }
  });
  on<MessageBody<'AVATAR_PRESTIGE_UP_RES'>>(AvatarConst.AVATAR_PRESTIGE_UP_RES, (reply) => {
    if (!apply(reply, (body) => model().updateAvatarData(body))) return;
    if (reply.body.suc === 1) Toast.showTipsDownToUp('Success');
    else say(10372);
  });
  on<MessageBody<'AVATAR_MILITARYGET_RES'>>(AvatarConst.AVATAR_MILITARYGET_RES, (reply) => {
    const take = ({ hasG }: { hasG: number[] }) => model().updateMlgs(hasG);
    apply(reply, take, ({ ob }) => ob);
  });

  on<AvatarUpdate>(AvatarConst.AVATAR_UPDATE_PUSH, (reply) => {
    if (succeeded(reply)) recordUpdated(model(), reply.body);
    else showServerTip(reply);
  });
  on<MessageBody<'AVATAR_LVUP_PUSH'>>(AvatarConst.AVATAR_LVUP_PUSH, (reply) => {
    const rise = (body: MessageBody<'AVATAR_LVUP_PUSH'>) => {
      const before = copyTab(model().avatarInfo);
      if (before) SequeneceUtils.showLvUpView(before, body.lv, body.ob);
      model().updateAvatarData(body);
    };
    apply(reply, rise);
  });
  on<MessageBody<'AVATAR_OFFDATA_PUSH'>>(AvatarConst.AVATAR_OFFDATA_PUSH, (reply) => {
    apply(reply, (body) => {
      model().setOfflineEarnData(body);
      model().setIsNeedShowOfflineEarn(true);
    });
  });

  for (const id of [
    AvatarConst.AVATAR_RENAME_RES,
    AvatarConst.AVATAR_RENAMEMISSION_RES,
    AvatarConst.AVATAR_SIGN_CHANGE_RES,
  ] as const) {
    on<AvatarUpdate>(id, (reply) => nameReply(model(), id, reply));
  }
  controller.registerFunc(AvatarConst.AVATAR_TALENT_USE_RES, (reply, context) => talentUsed(model(), reply, context));

  for (const id of [AvatarConst.AVATAR_GUIDERECORD_RES, AvatarConst.SUBSCRIBE_RESET_RES]) {
    on(id, (reply) => {
      if (!succeeded(reply)) showServerTip(reply);
    });
  }
  on<MessageBody<'AVATAR_GUIDEFIGHT_RES'>>(AvatarConst.AVATAR_GUIDEFIGHT_RES, (reply) => {
    handleReply(reply, {
      change({ rpt }) {
        recordData(RecordConst.START_REPORT_PLAY);
        controller.applyControllerFunc(ControllerConst.Fight, FightConst.playReport, rpt, () => {
          recordData(RecordConst.ENTER_HOME);
          App.SceneManager.runScene(SceneConsts.HOME);
        });
      },
    });
  });
  on<MessageBody<'SUBSCRIBE_LOAD_RES'>>(AvatarConst.SUBSCRIBE_LOAD_RES, (reply) => {
    const change = ({ subIds = [] }: MessageBody<'SUBSCRIBE_LOAD_RES'>) =>
      WxUtils.loadWxSubscribes(Object.fromEntries(subIds.map((id) => [id, true])));
    handleReply(reply, { change });
  });
}
