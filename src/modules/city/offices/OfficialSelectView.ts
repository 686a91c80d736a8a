import { showChoices } from '#common/choosing/chooseWindow.ts';
import { FlowMenu } from '#common/menus/FlowMenu.ts';
import { leadButton } from '#common/nodes.ts';
import type { Group } from '#engine/display/Group.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { OfficerRow } from '#modules/build/build/tables/rows.ts';
import { HeroSortType } from '#modules/hero/hero/HeroConst.ts';
import { heroKinds, heroWindow } from '#modules/hero/widgets/heroWindow.ts';
import { OfficialConst } from './OfficialConst.ts';
import type { OfficialController } from './OfficialController.ts';
import { type Candidate, OfficialHeroCard } from './OfficialHeroCard.ts';

/** The entries of the first menu, with the ids of their words. */
const sorts = [
  [HeroSortType.combat, 3259],
  [HeroSortType.star, 3258],
  [HeroSortType.quality, 3257],
] as const;

const toTavern = leadButton('tavernBtn', { label: tr(10027), to: ViewMapingIndex.RecruitHero });

/** Chooses a hero for an office of the army. */
export class OfficialSelectView extends viewOf(
  heroWindow(OfficialHeroCard, [248, 388], [toTavern]),
)<OfficialController> {
  private office: OfficerRow | undefined;
  /** Indexes in the two menus. */
  private readonly chosen = { sort: 0, kind: 0 };

  protected override childrenCreated(): void {
    this.list.onSelect = (candidate) => this.appoint(candidate);
    this.dimGp.on('tap', () => this.showMenu());
    this.sortBtn.on('tap', () => this.showMenu(this.sortGp));
    this.kindBtn.on('tap', () => this.showMenu(this.kindGp));
    this.addMenu('sort', this.sortGp, sorts);
    this.addMenu('kind', this.kindGp, heroKinds);
  }

  private addMenu(of: 'sort' | 'kind', holder: Group, entries: readonly (readonly [unknown, number])[]): void {
    const clickCallBack = (index: number) => {
      this.chosen[of] = index;
      this.showMenu();
      this.updateByModel();
    };
    const { width, height } = holder;
    const dataList = entries.map(([, words]) => App.tr(words));
    holder.add(new FlowMenu({ menuType: 0, dataList, width, height, dafaultSelect: 0, clickCallBack }));
  }

  override open(office: OfficerRow): void {
    super.open();
    this.office = office;
    this.showMenu();
    this.updateByModel();
  }

  override updateByModel(): void {
    const { office } = this;
    if (!office) return;
    const [sort, sortText] = sorts[this.chosen.sort] ?? sorts[0];
    const [kind, kindText] = heroKinds[this.chosen.kind] ?? heroKinds[0];
    this.sortBtn.label = App.tr(10133, App.tr(7026), App.tr(sortText));
    this.kindBtn.label = App.tr(10133, App.tr(7027), App.tr(kindText));
    const heroes = modelOf(ControllerConst.Hero)?.getHerosByOrders(sort, kind) ?? [];
    const free = heroes.toSorted((a, b) => a.ofc - b.ofc);
    showChoices(
      this,
      free.map((hList) => ({ hList, ofData: office })),
    );
  }

  override close(): void {
    super.close();
    this.list.refreshList([]);
  }

  private showMenu(shown?: typeof this.sortGp): void {
    this.dimGp.visible = shown !== undefined;
    for (const holder of [this.sortGp, this.kindGp]) holder.visible = holder === shown;
  }

  private appoint({ hList: { id: hid, ofc }, ofData: { id: oid } }: Candidate): void {
    if (ofc === 1) return;
    this.applyFunc(OfficialConst.BUILD_OFFICER_SET_REQ, { oid, hid });
    App.ViewManager.closeView(this);
  }
}
