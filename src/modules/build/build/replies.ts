/*
 * Binds a handler to each server message of the city. A handler checks the reply, brings the model
 * up to date and then tells the views, in that order, because views read the model when they are
 * notified. Replies that carry city data go through `handleReply` with a change to apply; those
 * without it are checked by `succeeded` and handled step by step. Some handlers also get a
 * context, such as the plot or the way of paying, which the reply itself need not repeat.
 */
import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { handleReply, showServerTip } from '#common/records/handleReply.ts';
import { succeeded } from '#common/records/succeeded.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GUIDE_SWICH_TYPE } from '#framework/ids/GuideConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { SysOpenKind } from '#framework/ids/SysOpenKind.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import type { ServerMessage } from '#framework/net/ServerMessage.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { getUnlockdata } from '#modules/avatar/profile/config/unlocks.ts';
import type { AvatarUpdate } from '#modules/avatar/profile/messages.ts';
import { BuildConst } from './BuildConst.ts';
import type { BuildController } from './BuildController.ts';
import { BuildState } from './BuildState.ts';
import type { BuildingRecord, CityUpdate } from './messages.ts';

type Reply<Body = CityUpdate> = ServerMessage<Body>;
/**
 * What came along with the request for a work: the plot, and how it was started. With `t` 2 the
 * work counts as done at once, so the finish is announced here.
 */
interface Start {
  readonly loc: number;
  readonly t: 1 | 2;
}

/** The finish was asked for too early, or twice: the timer asks every second. */
const tooEarly = [274, 314];

/**
 * Silent if there is no sound manager yet.
 */
const ring = () => void App.SoundManager?.playEffect(SoundConst.build_finish);

/** Messages that change the city and no more, with what the views hear. */
const changes: readonly (readonly [reply: number, message: Notice])[] = [
  [BuildConst.BUILD_LOAD_RES, BuildConst.BUILD_LOAD_RES],
  [BuildConst.BUILD_PUSH, BuildConst.BUILD_PUSH],
  [BuildConst.BUILD_USE_DEC_RES, ProtoType.BUILD_USE_DEC_RES],
  [BuildConst.BUILD_ACT_USE_DEC_RES, ProtoType.BUILD_ACT_USE_DEC_RES],
  [BuildConst.BUILD_DEC_DUE_RES, ProtoType.BUILD_DEC_DUE_RES],
];

/** What the module does with the server's replies and pushes. The model is another one after each login. */
export function bindReplies(controller: BuildController): void {
  // Asked for at each use: a model kept from the time of binding would be the one of an earlier
  // login.
  const model = () => controller.model;
  // The context is typed `never` so that each handler may declare its own shape for it; the
  // compiler doesn't check that shape against what was sent.
  const on = <Body = CityUpdate>(id: number, handler: (reply: Reply<Body>, context: never) => void) =>
    controller.registerFunc(id, handler);
  const change = (body: CityUpdate) => model().refreshBuildDataByService(body);

  for (const [id, message] of changes) {
    on(id, (reply) => {
      // Views hear nothing if the reply is refused.
      if (handleReply(reply, { change })) model().notify(message);
    });
  }
  on(BuildConst.BUILD_ONECHANGE_PUSH, (reply) => {
    // This push brings one running work, not a building, so only the queue entry is refreshed.
    handleReply(reply, { change: ({ bqVo }) => bqVo && model().refreshWorkingBuild(bqVo) });
  });

  on(BuildConst.BUILD_BUILDBEGIN_RES, (reply, { loc, t }: Start) => {
    if (!handleReply(reply, { change })) return;
    if (t === 2) {
      // Looked up after the change, so the name is that of the new building, not of the plot
      // before it.
      say(1357, model().getSomeBuildByCell(loc)?.name, reply.body.bv?.lv);
      ring();
    }
    App.NewGuideManager?.checkSwitchStep(false, GUIDE_SWICH_TYPE.Build_Lv_Enough);
  });
  on(BuildConst.BUILD_UPGRADEBEGIN_RES, (reply, { loc, t }: Start) => {
    handleReply(reply, {
      change(body) {
        if (t === 2) {
          say(1358, model().getSomeBuildByCell(loc)?.name, body.bv?.lv);
          ring();
        }
        // The second argument is 1 for a level that is already reached and 0 for work that has
        // just begun. `workEnded` tells the two apart by level instead.
        model().refreshBuildDataByService(body, t === 2 ? 1 : 0);
      },
    });
    model().switch = 1;
  });

  on(BuildConst.BUILD_CHANGE_PUSH, (reply) => {
    // With a building record the push means that a work has ended; without one it is a plain
    // change of the city.
    if (!handleReply(reply, { change: (body) => (body.bv ? workEnded(controller, body, body.bv) : change(body)) }))
      return;
    model().notify(ProtoType.BUILD_CHANGE_PUSH);
  });
  on<unknown>(BuildConst.BUILD_UNBUILD_RES, (reply, loc: number) => {
    if (!succeeded(reply)) return showServerTip(reply);
    // The plot must be fetched before `removeBuild`. Its rebuilding level is reset by hand, as
    // this reply's body isn't used for the model.
    const plot = model().getSuburbByCell(loc);
    if (plot) {
      plot.rl = 0;
      say(1609, plot.name);
    }
    model().removeBuild(loc);
    model().notify(ProtoType.BUILD_UNBUILD_RES, loc);
  });

  on(BuildConst.BUILD_ACCELERATE_RES, (reply) => {
    if (!succeeded(reply)) return showServerTip(reply);
    const { bqVo } = reply.body;
    if (bqVo) {
      model().refreshWorkingBuild(bqVo);
      if (bqVo.ft > 0) say(1369);
    }
    ring();
  });
  on(BuildConst.BUILD_BUYQUEUE_RES, (reply, kind: 1 | 2) => {
    if (!succeeded(reply)) return showServerTip(reply);
    // Kind 1 was paid with coins, kind 2 with the item; the number is the one that the request was
    // sent with.
    say(kind === 1 ? 1385 : 1384);
    model().refreshRentQueueTime(reply.body.hTime ?? 0);
    App.ViewManager.close(ViewConst.ItemDetailView);
  });
  on<unknown>(BuildConst.BUILD_QUEUEFINISH_RES, (reply) => {
    // These states end here without tip or sound, or the timer would bother the player again and
    // again.
    if (tooEarly.includes(reply.head.state)) return;
    if (!succeeded(reply)) showServerTip(reply);
    ring();
  });
  on(BuildConst.BUILD_REFORM_RES, (reply) => {
    if (!handleReply(reply, { change })) return;
    // Sent after the change, so an open `BuildReformView` draws the new level and price.
    model().notify(ProtoType.BUILD_REFORM_RES);
    say(11084, model().getSomeBuildByCell(reply.body.bv?.loc ?? 0)?.name);
  });
  on(BuildConst.BUILD_REQUEST_HELP_RES, (reply) => {
    if (handleReply(reply, { change })) say(5105);
  });

  on<AvatarUpdate>(BuildConst.BUILD_SOUL_RES, (reply) => {
    // The body holds the lord's data, so it goes to the avatar model, and that model notifies its
    // own views.
    const player = modelOf(ControllerConst.Avatar);
    if (handleReply(reply, { change: (body) => player?.updateAvatarData(body) }))
      player?.notify(ProtoType.BUILD_SOUL_RES);
  });
  on<unknown>(BuildConst.BUILD_BUYSOUL_RES, (reply) => {
    if (!succeeded(reply)) return showServerTip(reply);
    say(11079);
    App.ViewManager.close(ViewConst.BuySoulView);
  });
}

/** A building has reached its level. */
function workEnded(controller: BuildController, body: CityUpdate, { tid, loc, lv = 0 }: BuildingRecord): void {
  const { model } = controller;
  const building = model.getSomeBuildByCell(loc);
  if (building) {
    // Set free before the refresh, so the model takes in the new data with the building no longer
    // at work.
    building.setBuildState(BuildState.FREE);
    // Level 1 is announced as built, higher ones as raised. Level 0, also used when the record has
    // none, says nothing.
    if (lv > 0) say(lv > 1 ? 1358 : 1357, building.name, lv);
    model.refreshBuildDataByService(body, lv > 1 ? 1 : 0);
  }
  // Only a new palace level can open something here; `getUnlockdata` may find nothing for it, and
  // then no window is shown.
  const opened = tid === BuildId.PALACE ? getUnlockdata(SysOpenKind.PALACE, lv) : undefined;
  if (opened) SequeneceUtils.showAvatarUnLockView([opened]);
  controller.refreshBuildButton(loc);
}
