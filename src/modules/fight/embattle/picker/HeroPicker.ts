import { showChoices } from '#common/choosing/chooseWindow.ts';
import { fingerTapped } from '#common/guide.ts';
import { FlowMenu } from '#common/menus/FlowMenu.ts';
import { say } from '#common/tips/say.ts';
import type { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { HeroOutState, HeroSortType } from '#modules/hero/hero/HeroConst.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { heroWindow } from '#modules/hero/widgets/heroWindow.ts';
import type { HeroFilter } from '../data/army.ts';
import { isAway } from '../data/army.ts';
import { kindsAt } from '../data/lineUps.ts';
import { EmbattleConst } from '../EmbattleConst.ts';
import { type Candidate, SelectHeroCardRender } from './SelectHeroCardRender.ts';

const sortList = [
  [HeroSortType.combat, 3259],
  [HeroSortType.star, 3258],
  [HeroSortType.quality, 3257],
] as const;

/** Text id of the first kind's name; the others follow it. */
const firstKindText = 3260;

function stateOf(hero: HeroData, filter: HeroFilter): HeroOutState {
  if (!isAway(hero, filter)) return HeroOutState.none;
  if (hero.getIsOut()) return HeroOutState.out;
  return hero.getIsCaptured() ? HeroOutState.capture : HeroOutState.dead;
}

const formation = () => modelOf(ControllerConst.Embattle);

/** The player chooses the hero for an empty position. A mode whose heroes have a state of their own extends it. */
export abstract class HeroPicker extends viewOf(heroWindow(SelectHeroCardRender, [248, 248], undefined, 34)) {
  protected filter: HeroFilter = {};
  /** Those who stood in the formation when this opened. */
  protected placed: Readonly<Record<number, boolean>> = {};
  /** Indexes in the two menus. Kind 0 is both kinds of the row. */
  private chosen = { sort: 0, kind: 0 };
  private menus: FlowMenu[] = [];

  protected override childrenCreated(): void {
    this.list.onSelect = (candidate, index) => this.select(candidate, index);
    this.sortBtn.on('tap', () => this.showMenu(this.sortGp));
    this.kindBtn.on('tap', () => this.showMenu(this.kindGp));
    this.dimGp.on('tap', () => this.showMenu());
  }

  override open(position: number, filter: HeroFilter = {}): void {
    super.open();
    formation()?.setSelectHeroPos(position);
    this.whoLb.text = position <= 3 ? App.tr('前排站步兵和骑兵') : App.tr('后排站弓兵和谋士');
    this.filter = filter;
    this.placed = formation()?.getHeroIsGoDict() ?? {};
    this.chosen = { sort: 0, kind: 0 };
    for (const menu of this.menus.splice(0)) menu.destroy();
    this.showMenu();
    this.updateByModel();
  }

  override updateByModel(): void {
    const { chosen, kinds } = this;
    const wanted = chosen.kind === 0 ? kinds : kinds[chosen.kind - 1];
    const all = this.candidates(
      modelOf(ControllerConst.Hero)?.getHerosByOrders(sortList[chosen.sort][0], wanted) ?? [],
    );
    showChoices(this, all);
    this.sortBtn.label = App.tr(10133, App.tr(7026), this.captions.sort[chosen.sort]);
    this.kindBtn.label = App.tr(10133, App.tr(7027), this.captions.kind[chosen.kind]);
  }

  /** Those who are at home come first. */
  protected candidates(heroes: readonly HeroData[]): Candidate[] {
    const { filter, placed } = this;
    const all = heroes
      .filter(({ id }) => !placed[id] && !filter.cannotHeros?.[id])
      .map((heroData) => ({ heroData, state: stateOf(heroData, filter) }));
    const isFree = ({ state }: Candidate) => state === HeroOutState.none;
    return [...all.filter(isFree), ...all.filter((candidate) => !isFree(candidate))];
  }

  private get kinds(): readonly HeroKind[] {
    return kindsAt(formation()?.getSelectHeroPos() ?? 0);
  }

  private get captions(): { sort: string[]; kind: string[] } {
    const kinds = this.kinds.map((kind) => App.tr(firstKindText + kind - HeroKind.Infantry));
    return { sort: sortList.map(([, text]) => App.tr(text)), kind: [App.tr(3264), ...kinds] };
  }

  /** Without a menu's group both are hidden. */
  private showMenu(holder?: Group): void {
    this.dimGp.visible = holder !== undefined;
    for (const group of [this.sortGp, this.kindGp]) group.visible = group === holder;
    if (!holder || this.menus.some(({ parent }) => parent === holder)) return;
    const key = holder === this.sortGp ? 'sort' : 'kind';
    const clickCallBack = (index: number) => {
      this.chosen[key] = index;
      this.updateByModel();
      this.showMenu();
    };
    const { width, height } = holder;
    this.menus.push(
      holder.add(
        new FlowMenu({ menuType: 0, dataList: this.captions[key], width, height, dafaultSelect: 0, clickCallBack }),
      ),
    );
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
