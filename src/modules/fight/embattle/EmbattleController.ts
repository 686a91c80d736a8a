import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ofLord } from '#framework/ofLord.ts';
import type { FillOptions } from './data/autoFill.ts';
import { fillGoHeroIds, getIsHeroNoTroops } from './data/autoFill.ts';
import { EmbattleViewData } from './data/EmbattleViewData.ts';
import type { HeroTroops } from './data/lineUps.ts';
import { slotsText } from './data/lineUps.ts';
import { EmbattleConst } from './EmbattleConst.ts';
import { EmbattleModel } from './EmbattleModel.ts';
import { isSingle } from './kinds/kinds.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Embattle]: EmbattleController;
  }
}

/** The step before every fight and march: heroes and troops are chosen, then the module that owns the battle is asked. */
export class EmbattleController extends BaseController<EmbattleModel> {
  @ofLord accessor embattleViewData = new EmbattleViewData();
  /** Heroes and troops as the open screen drew them last. */
  @ofLord private accessor presetHeroTroops: HeroTroops = {};

  constructor() {
    super();
    this.model = new EmbattleModel(this);
    App.ViewManager.registerAll(views, this);
    this.bindScreens();
    this.bindChanges();
  }

  getPresetHeroTroops = (): HeroTroops => this.presetHeroTroops;

  setPresetHeroTroops(troops: HeroTroops): void {
    this.presetHeroTroops = troops;
  }

  /** The formation as a preset keeps it, with the numbers of troops that the player has chosen. */
  getGoHeroIdsStr(): string {
    const entries = Object.entries(this.presetHeroTroops);
    const heroes = Object.fromEntries(entries.map(([position, [hero]]) => [position, hero]));
    return slotsText(heroes, this.embattleViewData.getChosenTroops());
  }

  private bindScreens(): void {
    const { ViewManager } = App;
    this.registerFunc(EmbattleConst.openEmbattleView, (record) => {
      const showsEnemy = !isSingle(record.battleType);
      // Both screens show the one formation, so only one of them can be open.
      ViewManager.close(showsEnemy ? ViewConst.EmbattleSingle : ViewConst.Embattle);
      ViewManager.open(showsEnemy ? ViewConst.Embattle : ViewConst.EmbattleSingle, record);
    });
    this.registerFunc(EmbattleConst.closeEmbattleView, () => {
      ViewManager.close(ViewConst.EmbattleSingle);
      ViewManager.close(ViewConst.Embattle);
    });
    this.registerFunc(EmbattleConst.openSelectHeroView, (position, filter) => {
      ViewManager.open(ViewConst.SelectHeroView, position, filter);
    });
    this.registerFunc(EmbattleConst.closeSelectHeroView, () => ViewManager.close(ViewConst.SelectHeroView));
    this.registerFunc(EmbattleConst.openEmbattleNameView, (preset, name) => {
      ViewManager.open(ViewConst.EmbattleNameView, preset, name);
    });
    this.registerFunc(EmbattleConst.closeEmbattleNameView, () => ViewManager.close(ViewConst.EmbattleNameView));
    this.registerFunc(EmbattleConst.openGainView, () => void ViewManager.open(ViewConst.GainView));
    this.registerFunc(EmbattleConst.closeGainView, () => ViewManager.close(ViewConst.GainView));
  }

  private bindChanges(): void {
    const data = () => this.embattleViewData;
    this.registerFunc(EmbattleConst.initGoHeroIds, (heroes, troops) => {
      data().setAllFillTroops(heroes, troops);
      this.refresh(1);
    });
    this.registerFunc(EmbattleConst.outHeroGoIds, (position) => {
      data().setOneFillTroops(position);
      this.refresh(1);
    });
    this.registerFunc(EmbattleConst.inHeroGoIds, (position, hero) => {
      data().setOneFillTroops(position, hero);
      this.refresh(position);
    });
    this.registerFunc(EmbattleConst.changeGoIds, (from, to) => {
      data().changeGoIds(from, to);
      this.refresh(data().getGoHeroIdByPos(from) ? from : to);
    });
    this.registerFunc(EmbattleConst.initBestGoHeroIds, (options) => {
      data().setAllFillTroops({});
      this.fill(options);
    });
    this.registerFunc(EmbattleConst.fillGoHeroIds, this.fill);
    this.registerFunc(EmbattleConst.initKingBattleHeroIds, (heroes) => {
      data().initGoHeroIds(heroes);
      this.model.notify();
    });
    this.registerFunc(EmbattleConst.inHeroTroopsRefresh, () => this.model.notify());
  }

  private fill(options: FillOptions): void {
    fillGoHeroIds(this.embattleViewData, options);
    this.refresh(1);
    if (getIsHeroNoTroops(this.embattleViewData, options)) say(3220);
  }

  /** The arrows between the two sides begin again at that position. */
  private refresh(position: number): void {
    this.model.notify();
    App.ViewManager.getOpenView(ViewConst.Embattle)?.doMyEmbattleShow(position);
  }
}
