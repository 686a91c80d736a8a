import { askFirst } from '#common/alerts/askFirst.ts';
import { formatStock } from '#common/text/numbers.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { HeroUtils } from '#modules/hero/hero/HeroUtils.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { HomeConst } from '#modules/home/home/HomeConst.ts';
import { heroById } from '../data/army.ts';
import type { EmbattleViewData } from '../data/EmbattleViewData.ts';
import { positions } from '../data/lineUps.ts';
import { EmbattleConst, type EmbattleType } from '../EmbattleConst.ts';
import type { EmbattleController } from '../EmbattleController.ts';
import type { TroopsRow } from './TroopsConfItem.ts';
import { TroopsConfViewSkin } from './TroopsConfViewSkin.ts';

const pools = [
  ['infantryBtn', HeroKind.Infantry, BuildId.INFANTRY],
  ['sowarBtn', HeroKind.Sowar, BuildId.SOWAR],
  ['archerBtn', HeroKind.Archer, BuildId.ARCHER],
  ['adviserBtn', HeroKind.Adviser, BuildId.SCHEMER],
] as const;

function askForBarracks(id: (typeof pools)[number][2]): void {
  const barracks = modelOf(ControllerConst.Build)?.getBuildDataById(id);
  if (!barracks) return;
  const handler = () => {
    if (barracks.isCreated) App.ViewManager.open(ViewConst.CampNew, id);
    else App.ControllerManager.applyFunc(ControllerConst.Home, HomeConst.MOVE_TO_BUILD, barracks);
  };
  askFirst(App.tr(3265, barracks.name), handler);
}

/** The player shares out his troops among the heroes of the formation. */
export class TroopsConfView extends viewOf(TroopsConfViewSkin)<EmbattleController> {
  protected override _resGroup = 'release_troops';
  protected readonly help: number = 68;
  declare protected battleType: EmbattleType;

  protected override childrenCreated(): void {
    for (const [name, , barracks] of pools) this[name].on('tap', () => askForBarracks(barracks));
    this.tipLb.markup = TipsConfig.getHelpContent(this.help);
  }

  protected get data(): EmbattleViewData {
    return this.controller.embattleViewData;
  }

  override open(battleType: EmbattleType): void {
    super.open();
    this.battleType = battleType;
    this.updateByModel();
  }

  override close(): void {
    super.close();
    this.applyFunc(EmbattleConst.inHeroTroopsRefresh);
  }

  override updateByModel(): void {
    this.list.refreshList(positions.map((position) => this.rowAt(position)));
    this.showPools();
  }

  /** The lord has more or fewer troops. */
  updateTroops(): void {
    this.updateByModel();
  }

  protected troopsOf(hero: HeroData, _position: number): number {
    return this.data.getHeroFillTroops(hero.id);
  }

  protected give(hero: HeroData, position: number, wanted: number): void {
    this.data.setHeroFillTroops(hero.id, wanted, position);
  }

  protected get free(): readonly number[] {
    return this.data.getRemainRes();
  }

  private rowAt(pos: number): TroopsRow {
    const heroData = heroById(this.data.getGoHeroIdByPos(pos));
    const troops = () => (heroData ? this.troopsOf(heroData, pos) : 0);
    const setCurrAddTroops = (wanted: number) => {
      if (heroData) this.give(heroData, pos, wanted);
      this.showPools();
      return troops();
    };
    return { pos, heroData, troops, setCurrAddTroops };
  }

  private showPools(): void {
    for (const [name, kind] of pools)
      this[name].price = { icon: HeroUtils.getHeroMarkByKind(kind), amount: formatStock(this.free[kind - 1]) };
  }
}
