import { say } from '#common/tips/say.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { showServerTip } from '#framework/net/showServerTip.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { CampBattleModel } from './CampBattleModel.ts';
import type { CampBattleBody } from './messages.ts';

const size = 20;

export class CampBattleProxy extends ActivityBaseProxy<CampBattleModel> {
  constructor(controller: BaseController<CampBattleModel>) {
    super(controller);
    this.listen('CAMPCONFRONTATIONACT_JOINCAMP_RES', this.changed);
  }

  private readonly changed = (update: CampBattleBody): void => {
    this.merge(update, ProtoType.CAMPCONFRONTATIONACT_JOINCAMP_RES);
  };

  join = (type: number) => this.request('CAMPCONFRONTATIONACT_JOINCAMP_REQ', { type });
  claim = (tid: number) => this.request('CAMPCONFRONTATIONACT_MISSION_GET_REQ', { tid }, this.changed);
  askLeaders = () => this.request('CAMPCONFRONTATIONACT_SHARECAMP_REQ', {}, () => say(10173));
  claimPlace = () =>
    this.request('CAMPCONFRONTATIONACT_PERSONRANK_AWARD_REQ', {}, (update) => {
      this.changed(update);
      say(7307);
    });

  look = (type: number): void => {
    const { ranks } = this.model;
    const currPage = ranks.nextPage(type);
    if (currPage === undefined) return;
    const notify = () => this.model.notify(ProtoType.CAMPCONFRONTATIONACT_LOOK_RANK_RES);
    const request: ServerRequest = this.requestAlways(
      'CAMPCONFRONTATIONACT_LOOK_RANK_REQ',
      { type, currPage, size },
      (page) => {
        if (request !== ranks.latest) return;
        ranks.addPage(page);
        notify();
      },
      (_state, reply) => {
        if (request !== ranks.latest) return;
        showServerTip(reply);
        ranks.refuse();
        notify();
      },
    );
    ranks.latest = request;
  };
}
