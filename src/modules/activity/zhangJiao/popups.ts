import { say } from '#common/tips/say.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SearchCategory } from '#framework/ids/SearchCategory.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { ChestBossView } from '#modules/world/world/popups/ChestBossView.ts';
import { RebelView, rebelsOfTheWorld } from '#modules/world/world/popups/RebelView.ts';
import { ZhangJiaoConfig } from './ZhangJiaoConfig.ts';
import { boxLimit, openLevel } from './ZhangJiaoModel.ts';

/** Zhang Jiao and his men on the map. */

export class ZJRebelView extends RebelView {
  protected override readonly foe = {
    ...rebelsOfTheWorld,
    rowOf: ZhangJiaoConfig.getNpc,
    search: SearchCategory.zj_rebel,
    battleType: EmbattleType.ZJREBEL,
    isNamed: true as const,
  };
}

export class ZhangJiaoView extends ChestBossView {
  protected override readonly rowOf = ZhangJiaoConfig.getBoss;
  protected readonly battleType = EmbattleType.ZHANGJIAO;
  protected event = () => modelOf(ControllerConst.ZhangJiao);
  protected chests = () => this.event()?.actData?.boxNum ?? 0;
  protected chestLimit = boxLimit;

  protected override clickAtkBtn(): void {
    if (AvatarUtil.getLevel() < openLevel()) say(1757, openLevel());
    else super.clickAtkBtn();
  }
}
