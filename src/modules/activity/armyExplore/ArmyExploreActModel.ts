import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActState } from '#framework/ids/ActState.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { ArmyExploreActVo } from './ArmyExploreActVo.ts';

const { ArmyExploreAct, ArmyExploreActExplore, ArmyExploreActRank, ArmyExploreActAward } = ViewConst;

export class ArmyExploreActModel extends ActivityBaseModel<ArmyExploreActVo> {
  constructor() {
    const views = [ArmyExploreAct, ArmyExploreActExplore, ArmyExploreActRank, ArmyExploreActAward];
    super(ActivityIds.ARMYEXPLORE_ACT, ArmyExploreActVo, ...views);
  }

  /** 1: a draw is free. */
  getExpRed(): number {
    const event = this.actData;
    return Number(event?.actState === ActState.running && event.getFreeTime() > 0);
  }

  /** 1: his place brings something. */
  getawaRed(): number {
    const event = this.actData;
    if (event?.actState !== ActState.over || event.take !== 0) return 0;
    return Number(event.myRank > 0 && event.myRank <= event.lastRank);
  }

  override getRedNum(): number {
    return Number(this.getDayLoginRed() > 0 || this.getExpRed() > 0 || this.getawaRed() > 0);
  }
}
