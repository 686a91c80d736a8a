import { showChoices } from '#common/choosing/chooseWindow.ts';
import { SelectHeroThreeFilter } from '#common/menus/SelectHeroThreeFilter.ts';
import { leadButton } from '#common/nodes.ts';
import { assign } from '#engine/assign.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { OfficerRow } from '#modules/build/build/tables/rows.ts';
import { HeroSortType } from '#modules/hero/hero/HeroConst.ts';
import { heroWindow } from '#modules/hero/widgets/heroWindow.ts';
import { OfficialConst } from './OfficialConst.ts';
import type { OfficialController } from './OfficialController.ts';
import { type Candidate, OfficialHeroCard } from './OfficialHeroCard.ts';

/** The entries of both menus, with the ids of their words. */
const sorts = [
  [HeroSortType.combat, 3259],
  [HeroSortType.star, 3258],
  [HeroSortType.quality, 3257],
] as const;
const kinds = [
  [HeroKind.Adviser, 3263],
  [HeroKind.Archer, 3262],
  [HeroKind.Sowar, 3261],
  [HeroKind.Infantry, 3260],
  [HeroKind.All, 3264],
] as const;

const toTavern = leadButton('tavernBtn', { label: tr(10027), to: ViewMapingIndex.RecruitHero });
const room = { left: 12, right: 12, top: 14 } as const;

/** Chooses a hero for an office of the army. */
export class OfficialSelectView extends viewOf(
  heroWindow(OfficialHeroCard, [224, 360], [toTavern]),
)<OfficialController> {
  private office: OfficerRow | undefined;
  private sort: HeroSortType = HeroSortType.combat;
  private kind: HeroKind = HeroKind.All;

  protected override childrenCreated(): void {
    this.list.onSelect = (candidate) => this.appoint(candidate);
    this.dimGp.on('tap', () => this.showMenu());
    this.sortBtn.on('tap', () => this.showMenu(this.sortGp));
    this.kindBtn.on('tap', () => this.showMenu(this.kindGp));
    const choose = (change: () => void) => {
      change();
      this.showMenu();
      this.updateByModel();
    };
    const sortMenu = new SelectHeroThreeFilter({
      names: sorts.map(([, words]) => App.tr(words)),
      callbackFunc: (index) => choose(() => (this.sort = sorts[index]?.[0] ?? HeroSortType.combat)),
    });
    const kindMenu = new SelectHeroThreeFilter({
      names: kinds.map(([, words]) => App.tr(words)),
      callbackFunc: (index) => choose(() => (this.kind = kinds[index]?.[0] ?? HeroKind.All)),
    });
    this.sortGp.add(assign(sortMenu, room));
    this.kindGp.add(assign(kindMenu, room)).selectRadio(kinds.length - 1);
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
    const heroes = modelOf(ControllerConst.Hero)?.getHerosByOrders(this.sort, this.kind) ?? [];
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
