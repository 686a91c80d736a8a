import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { GetTreasureActVo } from './GetTreasureActVo.ts';

const { GetTreasureAct, GetTreasureActGet, GetTreasureActAward } = ViewConst;

export class GetTreasureActModel extends ActivityBaseModel<GetTreasureActVo> {
  constructor() {
    super(ActivityIds.GETTREASURE_ACT, GetTreasureActVo, GetTreasureAct, GetTreasureActGet, GetTreasureActAward);
  }

  /** One dot for everything. */
  override getRedNum = (): number => Number(!!(this.getDayLoginRed() || this.getGVRed() || this.getAVRed()));

  /** 1 when he can challenge the first guard. */
  getGVRed(): number {
    const { cost: [first] = [], igt = 0 } = this.actData ?? {};
    return Number(!!first && igt >= first.k);
  }

  getAVRed = (): number => this.actData?.getCanAward() ?? 0;
}
