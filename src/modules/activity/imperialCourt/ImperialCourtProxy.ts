import { ItemUtils } from '#common/items/ItemUtils.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import type { WireNotice } from '#framework/Notice.ts';
import type { ImperialCourtController } from './ImperialCourtController.ts';
import type { WantedBody } from './messages.ts';

export class ImperialCourtProxy extends BaseProxy<ImperialCourtController> {
  constructor(controller: ImperialCourtController) {
    super(controller);
    this.listenInAnyState('WANTED_UPDATE_PUSH', this.merge);
  }

  private readonly merge = (body: WantedBody, notice: WireNotice): void => {
    this.model.updateData(body);
    this.model.notify(notice);
  };

  load = () => void this.requestAlways('WANTED_LOAD_REQ', {}, this.merge);

  claim = () =>
    void this.request('WANTED_CLAIM_REWARD_REQ', {}, ({ ob, ...body }, notice) => {
      this.merge(body, notice);
      ItemUtils.showItems(ob);
    });
}
