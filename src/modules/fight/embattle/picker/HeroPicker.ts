import { showChoices } from '#common/choosing/chooseWindow.ts';
import { fingerTapped } from '#common/guide.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { Screens } from '#framework/view/Screens.ts';
import { HeroOutState, HeroSortType } from '#modules/hero/hero/HeroConst.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { HeroMenus } from '#modules/hero/widgets/HeroMenus.ts';
import { heroKinds, heroWindow } from '#modules/hero/widgets/heroWindow.ts';
import type { HeroFilter } from '../data/army.ts';
import { heroById, isAway } from '../data/army.ts';
import { kindsAt } from '../data/lineUps.ts';
import { EmbattleConst } from '../EmbattleConst.ts';
import { type Candidate, SelectHeroCardRender } from './SelectHeroCardRender.ts';

/** Views that extend `HeroPicker`. */
export type PickerId = { [Id in keyof Screens]: Screens[Id] extends HeroPicker ? Id : never }[keyof Screens];

const sortList = [
  [HeroSortType.combat, 3259],
  [HeroSortType.star, 3258],
  [HeroSortType.quality, 3257],
] as const;

function stateOf(hero: HeroData, filter: HeroFilter): HeroOutState {
  if (!isAway(hero, filter)) return HeroOutState.none;
  if (hero.getIsOut()) return HeroOutState.out;
  return hero.getIsCaptured() ? HeroOutState.capture : HeroOutState.dead;
}

const formation = () => modelOf(ControllerConst.Embattle);

/** The player chooses the hero for an empty position. A mode whose heroes have a state of their own extends it. */
export abstract class HeroPicker extends viewOf(heroWindow(SelectHeroCardRender, { room: 34 })) {
  protected filter: HeroFilter = {};
  /** Heroes who stood in the formation when the picker opened. */
  protected placed: Readonly<Record<number, boolean>> = {};
  private menus!: HeroMenus;

  protected override childrenCreated(): void {
    this.list.onSelect = (candidate, index) => this.select(candidate, index);
    this.menus = new HeroMenus(this, () => this.updateByModel());
  }

  override open(position: number, filter: HeroFilter = {}): void {
    super.open();
    formation()?.setSelectHeroPos(position);
    this.whoLb.text = position <= 3 ? App.tr('前排站步兵和骑兵') : App.tr('后排站弓兵和谋士');
    this.filter = filter;
    this.placed = formation()?.getHeroIsGoDict() ?? {};
    const kinds: readonly number[] = [HeroKind.All, ...kindsAt(position)];
    this.menus.fill(
      sortList,
      heroKinds.filter(([kind]) => kinds.includes(kind)),
    );
    this.updateByModel();
  }

  override updateByModel(model?: BaseModel): void {
    if (model === modelOf(ControllerConst.Hero)) {
      this.followHeroes();
      return;
    }
    const { sort, kind } = this.menus;
    const wanted = kind === HeroKind.All ? kindsAt(formation()?.getSelectHeroPos() ?? 0) : kind;
    showChoices(this, this.candidates(modelOf(ControllerConst.Hero)?.getHerosByOrders(sort, wanted) ?? []));
  }

  /** One may have come home. All keep their places: a finger may be on its way to another one. */
  private followHeroes(): void {
    const known = this.list.listData.map(({ heroData }) => heroById(heroData.id) ?? heroData);
    this.list.refreshList(known.map((heroData) => ({ heroData, state: stateOf(heroData, this.filter) })));
  }

  /** Heroes who are at home come first. */
  protected candidates(heroes: readonly HeroData[]): Candidate[] {
    const { filter, placed } = this;
    const all = heroes
      .filter(({ id }) => !placed[id] && !filter.cannotHeros?.[id])
      .map((heroData) => ({ heroData, state: stateOf(heroData, filter) }));
    const isFree = ({ state }: Candidate) => state === HeroOutState.none;
    return [...all.filter(isFree), ...all.filter((candidate) => !isFree(candidate))];
  }

  protected select({ heroData, state }: Candidate, index: number): void {
    if (state !== HeroOutState.none) {
      say(4051);
      return;
    }
    App.ControllerManager.applyFunc(
      ControllerConst.Embattle,
      EmbattleConst.inHeroGoIds,
      formation()?.getSelectHeroPos() ?? 0,
      heroData.id,
    );
    App.ViewManager.closeView(this);
    if (index === 0) fingerTapped('hero_select_1');
  }
}
