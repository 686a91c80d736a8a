import { BaseModel } from '#framework/BaseModel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LeagueTreasureVo } from './LeagueTreasureVo.ts';
import type { TreasureUpdate } from './messages.ts';

/** The treasures that members of an alliance dig up together. */
export class LeagueTreasureModel extends BaseModel {
  private readonly vo = new LeagueTreasureVo();

  constructor(...args: ConstructorParameters<typeof BaseModel>) {
    super(...args);
    this.addListenerView(ViewConst.LeagueView, ViewConst.LeagueTreasureView, ViewConst.HomeHead, ViewConst.OverView);
  }

  refreshDatasByService(update: TreasureUpdate): void {
    this.vo.update(update);
  }

  getVo = (): LeagueTreasureVo => this.vo;
  getArcd = (): number => this.vo.getArcd();
  getHasFreeTreasure = (): 0 | 1 => (this.vo.freeDigCd <= 0 && this.vo.digCount > 0 ? 1 : 0);
}
