import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackArtifactKind } from '#framework/ids/PackArtifactKind.ts';
import type { PackArtifactSort } from '#framework/ids/PackArtifactSort.ts';
import { PackCategory } from '#framework/ids/PackCategory.ts';
import type { PackEquipKind } from '#framework/ids/PackEquipKind.ts';
import type { PackEquipSort } from '#framework/ids/PackEquipSort.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { PackModel } from '../PackModel.ts';
import type { FilterMenu } from './PackEquipFilterView.ts';
import { PackEquipHeadSkin } from './PackEquipHeadSkin.ts';
import { sortOptions } from './sorts.ts';

/** The screen whose list it rules. */
export interface GearScreen {
  setEquipOrArtifact(page: 0 | 1): void;
  setEquipKind(kind: PackEquipKind): void;
  setArtifactKind(kind: PackArtifactKind): void;
  setPackEquipSort(sort: PackEquipSort): void;
  setPackArtifactSort(sort: PackArtifactSort): void;
  updateEquipList(resetScroll: boolean): void;
}

const { INFANTRY, SOWAR, ARCHER, SCHEMER, ALLCAN } = PackArtifactKind;
/** What the buttons leave of relics; those of gear stand in the order of its parts. */
const relicKinds = [PackArtifactKind.ALL, INFANTRY, SOWAR, ARCHER, SCHEMER, ALLCAN] as const;

const arrows = { down: 'v1_img_bb_jxbs_png', up: 'v1_img_bb_sxbs_png' } as const;
const states = ['equip', 'artifact'] as const;

/** Above the gear in the bag: gear or relics, of which kind, and in which order. */
export class PackEquipHead extends withSkin(Component, PackEquipHeadSkin) {
  private equipOrArtifact: 0 | 1 = 0;
  /** The option of each page that is marked, and whether its last tap let the list begin with the least. */
  private readonly chosen = [1, 2];
  private readonly isUp: readonly [boolean[], boolean[]] = [[], []];

  constructor(private readonly screen: GearScreen) {
    super();
  }

  private get kinds() {
    const { touchGp1, touchGp2, touchGp3, touchGp4, touchGp5, touchGp6, touchGp7 } = this;
    return [touchGp1, touchGp2, touchGp3, touchGp4, touchGp5, touchGp6, touchGp7];
  }

  protected override childrenCreated(): void {
    this.tabs.onSelectHandler = (page) => this.changeIndex(page as 0 | 1);
    for (const [at, button] of this.kinds.entries()) button.on('tap', () => this.chooseKind(at));
    this.sortBtn.on('tap', this.openMenu, this);
    this.showSort(10640, arrows.down);
  }

  /** Without a page it shows the last one anew, with all kinds. */
  changeIndex(page: 0 | 1 = this.equipOrArtifact): void {
    this.equipOrArtifact = page;
    this.currentState = states[page];
    this.tabs.openSeclect(page);
    const other = page === 0 ? 1 : 0;
    this.tabs.updateBtnRedPoint(page, 0);
    this.tabs.updateBtnRedPoint(other, this.model.getItemNewByKind(PackCategory.EQUIP, other));
    this.screen.setEquipOrArtifact(page);
    this.chooseKind(0);
  }

  private get model(): PackModel {
    return modelOf(ControllerConst.Pack) as PackModel;
  }

  private chooseKind(at: number): void {
    if (this.equipOrArtifact === 0) this.screen.setEquipKind(at as PackEquipKind);
    else this.screen.setArtifactKind(relicKinds[at] ?? PackArtifactKind.ALL);
    this.screen.updateEquipList(true);
    this.selectImg.left = (this.kinds[at]?.x ?? 0) - 5;
  }

  // ---- order ----

  private openMenu(): void {
    const page = this.equipOrArtifact;
    const options = sortOptions[page];
    const menu: FilterMenu = {
      view: this.sortBtn,
      names: options.map(({ name }) => App.tr(name)),
      // Down for the most first.
      arrowStates: options.map(({ hasNoArrow }, at) => (hasNoArrow ? 0 : this.isUp[page][at] ? -1 : 1)),
      clickCallBack: (index) => this.chooseSort(index),
      selectIdx: this.chosen[page] ?? 0,
    };
    App.ViewManager.open(ViewConst.PackEquipFilter, menu);
  }

  /** The first tap on an order lets the list begin with the least, the next with the most, and so on. */
  private chooseSort(at: number): void {
    const page = this.equipOrArtifact;
    const option = sortOptions[page][at];
    if (!option) return;
    const isUp = !this.isUp[page][at];
    this.isUp[page][at] = isUp;
    this.chosen[page] = at;
    const sort = isUp ? option.up : option.down;
    if (page === 0) this.screen.setPackEquipSort(sort as PackEquipSort);
    else this.screen.setPackArtifactSort(sort as PackArtifactSort);
    this.showSort(option.name, option.hasNoArrow ? '' : isUp ? arrows.up : arrows.down);
    this.screen.updateEquipList(true);
  }

  private showSort(name: number, arrow: string): void {
    this.sortBtn.label = App.tr(name);
    this.sortBtn.icon = arrow;
  }
}
