import { showChoices } from '#common/choosing/chooseWindow.ts';
import { leadButton } from '#common/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { OfficerRow } from '#modules/build/build/tables/rows.ts';
import { HeroSortType } from '#modules/hero/hero/HeroConst.ts';
import { HeroMenus } from '#modules/hero/widgets/HeroMenus.ts';
import { heroWindow } from '#modules/hero/widgets/heroWindow.ts';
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
export class OfficialSelectView extends viewOf(heroWindow(OfficialHeroCard, { lead: [toTavern] }))<OfficialController> {
  private office: OfficerRow | undefined;
  private menus!: HeroMenus;

  protected override childrenCreated(): void {
    this.list.onSelect = (candidate) => this.appoint(candidate);
    this.menus = new HeroMenus(this, () => this.updateByModel());
    this.menus.fill(sorts);
  }

  override open(office: OfficerRow): void {
    super.open();
    this.office = office;
    this.menus.show();
    this.updateByModel();
  }

  override updateByModel(): void {
    const { office } = this;
    if (!office) return;
    const heroes = modelOf(ControllerConst.Hero)?.getHerosByOrders(this.menus.sort, this.menus.kind) ?? [];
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

  private appoint({ hList: { id: hid, ofc }, ofData: { id: oid } }: Candidate): void {
    if (ofc === 1) return;
    this.applyFunc(OfficialConst.BUILD_OFFICER_SET_REQ, { oid, hid });
    App.ViewManager.closeView(this);
  }
}
