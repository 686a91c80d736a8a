import { mergeRecord } from '#common/records/mergeRecord.ts';
import { serverDate } from '#common/time/serverDate.ts';
import { assign } from '#engine/assign.ts';
import { registerClass } from '#engine/classes.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { ShipRecord } from './messages.ts';
import { PirateVo } from './PirateVo.ts';

/** `st` of the ship. */
const docked = 1;

/** The ship at the wharf. */
export class ShipModel extends BaseModel {
  /** 0 coming, 1 docked, 2 gone. */
  st = 2;
  /** 1 a merchant's, 2 pirates'. */
  ty = 0;
  /** The ship's cargo. */
  dob: readonly Reward[] = [];
  pv: readonly PirateVo[] = [];
  /** When it arrives, or leaves: the server's time in milliseconds. */
  t = 0;
  /** All crews of pirates are beaten. */
  all = false;
  /** What every crew may leave behind; empty for what the tables say of each. */
  toShow: readonly number[] = [];
  /** Type of the ship that the city shows: it sails away as what it was. */
  shipType: number | undefined;

  constructor(controller?: BaseController) {
    super(controller);
    const { HomeUi, HomeHead, HomeBase, PirateView, OverView } = ViewConst;
    this.addListenerView(HomeUi, HomeHead, HomeBase, PirateView, OverView);
  }

  /** Until it is told anew the ship counts as before: it would seem to have sailed. */
  override takeOver({ st, ty, dob, pv, t }: this): void {
    assign<ShipModel>(this, { st, ty, dob, pv, t });
  }

  refreshShipData({ st, ty, dob, t, toShow, pv, all = false }: ShipRecord): void {
    mergeRecord<ShipModel>(this, { st, ty, dob, t, toShow } as Partial<ShipModel>);
    if (pv) this.pv = pv.map((pirates) => new PirateVo(pirates));
    this.all = all;
  }

  isDocked = (): boolean => this.st === docked;

  /** Milliseconds left until `t`; below 0 when that has passed. */
  getEndTime(): number {
    return this.t - serverDate();
  }

  setPirateState(id: number, beaten: number): void {
    for (const pirates of this.pv) if (pirates.id === id) pirates.bt = beaten;
  }
}

registerClass('ShipModel', ShipModel);
