import { playGrowth } from '#common/growth/growth.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { BuildCell } from '#framework/ids/BuildCell.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { MessageKey, Messages } from '#framework/net/Messages.ts';
import { BuildConst } from '#modules/build/build/BuildConst.ts';
import type { ResearchUpdate } from './messages.ts';
import { ScienceConfig } from './ScienceConfig.ts';
import type { TnolyController } from './TnolyController.ts';

type Operation = Messages['SCIENCE_OPERATE_REQ']['type'];

/** What research asks of the server, and what its answers do. `level` is the row of a science's level. */
export class TnolyProxy extends BaseProxy<TnolyController> {
  constructor(controller: TnolyController) {
    super(controller);
    this.listen('SCIENCE_UPDATE_PUSH', (update) => this.merge(update));
  }

  sendLoadScienceReq = () =>
    this.requestAlways('SCIENCE_LOAD_REQ', {}, (research, key) => {
      this.model.loadData(research);
      this.model.notify(key);
    }).done();

  sendScienceUpReq = (level: number, type: 1 | 2) =>
    this.request('SCIENCE_UP_REQ', { scienceId: level, type }, (update, key) => {
      this.merge(update, key);
      if (type === 2) this.sayLearned(level);
      if (this.model.ns !== level || !App.ViewManager.closeAnswered(ViewConst.TnolyResearchView)) return;
      if (!App.ViewManager.hasMovedOn()) App.ViewManager.open(ViewConst.TnolySpeedView);
    });

  scienceOperateReq = (type: Operation, level: number, itemId?: number, num?: number) =>
    this.request('SCIENCE_OPERATE_REQ', { type, ...(type > 3 && { itemId, num }) }, (update) =>
      this.operated(type, level, update),
    );
  /** For the timer of a study whose time is over. */
  finish = (level: number) =>
    this.requestSilently('SCIENCE_OPERATE_REQ', { type: 2 }, (update) => this.operated(2, level, update));

  private operated(type: Operation, level: number, update: ResearchUpdate): void {
    this.merge(update);
    if (type === 1) say(11064);
    const isOver = !this.model.isResearching();
    // Or the buttons round the academy go on offering to make it faster.
    if (type === 2 || isOver)
      this.applyControllerFunc(ControllerConst.Build, BuildConst.REFRESH_ACTION_BUTTON, BuildCell.TECHNOLOGY);
    if (!isOver || !level) return;
    this.sayLearned(level);
    App.ViewManager.close(ViewConst.TnolySpeedView);
  }

  scienceRequestHelpReq = () =>
    this.request('SCIENCE_REQUEST_HELP_REQ', {}, (update) => {
      this.merge(update);
      say(5105);
    });

  private merge(update: ResearchUpdate, key: MessageKey = ProtoType.SCIENCE_OPERATE_RES): void {
    this.model.refreshData(update);
    this.model.notify(key);
  }

  private sayLearned(level: number): void {
    playGrowth();
    const science = ScienceConfig.getScienceByColllege(level);
    if (science) say(11061, science.name, this.model.getTnolyLv(science.id));
  }
}
