import { BaseModel } from '#framework/BaseModel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { EmbattleViewData } from './data/EmbattleViewData.ts';
import type { Positions } from './data/lineUps.ts';
import type { EmbattleController } from './EmbattleController.ts';

/** Tells the formation's screens of changes. The formation itself is the controller's, and so outlives a reconnect. */
export class EmbattleModel extends BaseModel {
  declare readonly controller: EmbattleController;

  constructor(controller: EmbattleController) {
    super(controller);
    const { Embattle, EmbattleSingle, SelectHeroView, TroopsConfView, FakeTroopsConfView } = ViewConst;
    this.addListenerView(Embattle, EmbattleSingle, SelectHeroView, TroopsConfView, FakeTroopsConfView);
  }

  get data(): EmbattleViewData {
    return this.controller.embattleViewData;
  }

  // ---- for other modules ----

  /** "1:20001;4:20008": of the given heroes, or of the formation. */
  getGoHeroStr(heroes?: Positions): string {
    return this.data.getGoHeroStr(heroes);
  }

  getHeroIsGoDict(): Readonly<Record<number, boolean>> {
    return this.data.getHeroIsGoDict();
  }

  setSelectHeroPos(position: number): void {
    this.data.selectHeroPos = position;
  }

  getSelectHeroPos(): number {
    return this.data.selectHeroPos;
  }
}
