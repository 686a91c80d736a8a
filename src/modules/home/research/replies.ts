import { handleReply } from '#common/records/handleReply.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { BuildCell } from '#framework/ids/BuildCell.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Notice } from '#framework/Notice.ts';
import type { ServerMessage } from '#framework/net/ServerMessage.ts';
import { BuildConst } from '#modules/build/build/BuildConst.ts';
import type { ResearchUpdate } from './messages.ts';
import { ScienceConfig } from './ScienceConfig.ts';
import { TnolyConst } from './TnolyConst.ts';
import type { TnolyController } from './TnolyController.ts';

type Reply = ServerMessage<ResearchUpdate>;

/** What was asked for, with the row of the level that it was about. */
export interface Asked {
  readonly type: number;
  readonly level: number;
}

/** What the module does with the server's replies and its push. The model is another one after each login. */
export function bindReplies(controller: TnolyController): void {
  const on = (id: number, handler: (reply: Reply, asked: Asked) => void) => controller.registerFunc(id, handler);

  const apply = (reply: Reply, message: Notice) => {
    const { model } = controller;
    return handleReply(reply, { change: (body) => model.refreshData(body), model, message });
  };
  const sayLearned = (level: number) => {
    const science = ScienceConfig.getScienceByColllege(level);
    if (science) say(11061, science.name, StringUtils.getLvStr(controller.model.getTnolyLv(science.id)));
  };

  on(TnolyConst.SCIENCE_LOAD_RES, (reply) => {
    const { model } = controller;
    handleReply(reply, { change: (body) => model.loadData(body), model, message: ProtoType.SCIENCE_LOAD_RES });
  });

  on(TnolyConst.SCIENCE_UP_RES, (reply, { type, level }) => {
    if (!apply(reply, ProtoType.SCIENCE_UP_RES)) return;
    if (type === 2) sayLearned(level);
    if (controller.model.ns !== level) return;
    App.ViewManager.close(ViewConst.TnolyResearchView);
    App.ViewManager.open(ViewConst.TnolySpeedView);
  });

  on(TnolyConst.SCIENCE_OPERATE_RES, (reply, { type, level }) => {
    if (!apply(reply, ProtoType.SCIENCE_OPERATE_RES)) return;
    if (type === 1) say(11064);
    const isOver = !controller.model.isResearching();
    // Or the buttons round the academy go on offering to make it faster.
    if (type === 2 || isOver)
      controller.applyControllerFunc(ControllerConst.Build, BuildConst.REFRESH_ACTION_BUTTON, BuildCell.TECHNOLOGY);
    if (!isOver || !level) return;
    sayLearned(level);
    App.ViewManager.close(ViewConst.TnolySpeedView);
  });

  on(TnolyConst.SCIENCE_REQUEST_HELP_RES, (reply) => {
    if (apply(reply, ProtoType.SCIENCE_OPERATE_RES)) say(5105);
  });
  on(TnolyConst.SCIENCE_UPDATE_PUSH, (push) => void apply(push, ProtoType.SCIENCE_OPERATE_RES));
}
