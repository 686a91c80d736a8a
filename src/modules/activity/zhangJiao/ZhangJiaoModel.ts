import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { HuntModel } from '../hunts/HuntModel.ts';
import { ZhangJiaoActVo } from './ZhangJiaoActVo.ts';
import { ZhangJiaoConfig } from './ZhangJiaoConfig.ts';

const setting = (key: Setting<'zhangjiao_init'>) => Math.trunc(Number(ZhangJiaoConfig.getInitValue(key)));
export const openLevel = (): number => setting('openLevel');
export const boxLimit = (): number => setting('boxLimit');

export class ZhangJiaoModel extends HuntModel<ZhangJiaoActVo> {
  constructor() {
    const { ZhangJiaoAct, ZhangJiaoActRebel, KillZhangJiao, ZhangJiaoActRank } = ViewConst;
    super(
      ActivityIds.ZHANGJIAO_TRAIN,
      ZhangJiaoActVo,
      ZhangJiaoAct,
      ZhangJiaoActRebel,
      KillZhangJiao,
      ZhangJiaoActRank,
      // His popup on the map counts the chests.
      ViewConst.ZhangJiaoView,
    );
  }

  /** 1 while the lord can win chests from him. */
  getKillZhangJiaoRed(): 0 | 1 {
    const { boxNum, ZhangJiaoList = [] } = this.actData ?? {};
    const mayAttack = boxNum !== undefined && boxNum < boxLimit() && AvatarUtil.getLevel() >= openLevel();
    return this.isExist && mayAttack && ZhangJiaoList.length > 0 ? 1 : 0;
  }

  /** Goals count only when there is nothing else to do. */
  override getRedNum(): number {
    const others = this.firstLoginRedNum + this.getDayLoginRed() + this.getKillZhangJiaoRed();
    return others || this.getRewardNum();
  }
}
