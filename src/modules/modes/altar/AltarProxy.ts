import { BaseProxy } from '#framework/BaseProxy.ts';
import type { WireNotice } from '#framework/Notice.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { playFight } from '../campaign/results/playFight.ts';
import type { AltarController } from './AltarController.ts';
import type { AltarUpdate } from './messages.ts';

export class AltarProxy extends BaseProxy<AltarController> {
  constructor(controller: AltarController) {
    super(controller);
    this.listen('ALTAR_PUSH', this.merge);
  }

  private readonly merge = (state: AltarUpdate, notice: WireNotice): void => {
    this.model.updateData(state);
    this.model.notify(notice);
  };

  load = () => void this.requestAlways('ALTAR_LOAD_REQ', {}, this.merge);

  /** The screen shows what has come of it once the battle has been watched. */
  fight = (fight: { oid: number; hids: string }) =>
    void this.request('ALTAR_FIGHT_REQ', fight, (reply, notice) => {
      this.model.updateData(reply);
      playFight(reply, EmbattleType.Altar, { played: () => this.model.notify(notice) });
    });
}
