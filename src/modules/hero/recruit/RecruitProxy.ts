import { sumListItem } from '#common/cells/pairs.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { App } from '#framework/App.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { WireNotice } from '#framework/Notice.ts';
import type { HeroController } from '../HeroController.ts';
import type { RecruitState } from './messages.ts';
import { type DrawKind, jadeOnWire, RecruitTypes } from './RecruitConst.ts';

const silently = () => {};

/** What the tavern asks of the server, and what its answers do. */
export class RecruitProxy extends BaseProxy<HeroController> {
  constructor(controller: HeroController) {
    super(controller);
    this.listen('STORE_UPDATE_PUSH', this.merge, silently);
    this.listen('STORE_GET_AWARD_RES', (taken, key) => {
      // The player has seen these heroes when he drew them.
      ItemUtils.showItems(taken.ob, true, false);
      this.merge(taken, key);
    });
  }

  load = () => {
    const request = this.requestAlways('STORE_LOAD_REQ', {}, this.merge, silently);
    request.silent = true;
    return request;
  };

  takeTrial = () => this.request('STORE_GET_AWARD_REQ', {});

  draw = (kind: DrawKind) =>
    this.requestInTurn(
      'STORE_LOTTER_REQ',
      { type: kind === RecruitTypes.Recruit12 ? jadeOnWire : kind },
      (drawn, key) => {
        this.model.updateRecruitVo(drawn);
        App.ViewManager.open(ViewConst.RecruitAwardView, kind, drawn);
        this.model.notify(key);
        ItemUtils.showItems(sumListItem(drawn.extraOb ?? []));
      },
    );

  private readonly merge = (state: RecruitState, key: WireNotice): void => {
    this.model.updateRecruitVo(state);
    this.model.notify(key);
  };
}
