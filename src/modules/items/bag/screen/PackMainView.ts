import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';
import type { ItemVo } from '#common/items/ItemVo.ts';
import { gearHint, goForGear } from '#common/items/ways/gearWay.ts';
import { CommonListBase } from '#common/lists/CommonListBase.ts';
import { formatCount } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackArtifactKind } from '#framework/ids/PackArtifactKind.ts';
import { PackArtifactSort } from '#framework/ids/PackArtifactSort.ts';
import { PackCategory } from '#framework/ids/PackCategory.ts';
import { PackEquipKind } from '#framework/ids/PackEquipKind.ts';
import { PackEquipSort } from '#framework/ids/PackEquipSort.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ArtifactVo } from '#modules/equip/artifact/ArtifactVo.ts';
import { relicGrid } from '#modules/equip/artifact/icons/ArtifactIconBigBase.ts';
import { type BagCell, inRows } from '../../shelves/PackItemGroupRow.ts';
import { gearEntries, relicEntries } from '../gear/gearEntries.ts';
import { PackArtifactItem } from '../gear/PackArtifactItem.ts';
import { type GearScreen, PackEquipHead } from '../gear/PackEquipHead.ts';
import { buyRoom, nextRoom, roomOf, takeApart } from '../gear/room.ts';
import type { PackController } from '../PackController.ts';
import type { PackModel } from '../PackModel.ts';
import { PackMainSkin } from './PackMainSkin.ts';

const tabs = [PackCategory.Resource, PackCategory.SPEED, PackCategory.EQUIP, PackCategory.OTHER] as const;

/** Which gear and which relics are shown, and in which order. */
const asOpened = () => ({
  part: PackEquipKind.ALL as PackEquipKind,
  sort: PackEquipSort.QUALITY_DOWN as PackEquipSort,
  relicKind: PackArtifactKind.ALL as PackArtifactKind,
  relicSort: PackArtifactSort.QUALITY_DOWN as PackArtifactSort,
  page: 0 as 0 | 1,
});

/** What stands below the tabs: the states of the layout. */
type Page = 'resources' | 'gear' | 'relics' | '';

/** The bag. */
export class PackMainView extends viewOf(PackMainSkin)<PackController> implements GearScreen {
  /** The tab that is shown; none while the bag is closed. */
  private curKind: PackCategory | undefined;
  private gear = asOpened();
  private head: PackEquipHead | undefined;
  private relicList: CommonListBase<ArtifactVo | ItemVo> | undefined;

  protected override childrenCreated(): void {
    this.setResGp('release_pack');
    this.tabs.onSelectHandler = (tab) => this.changeItemKind(tab as PackCategory);
    if (platform.getName() === PlatformAdapter.douyin) this.tabs.top = 100;
    this.useAllBtn.on('tap', this.useAll, this);
    this.expandBtn.on('tap', buyRoom);
    this.decomposeBtn.on('tap', this.takeApart, this);
    this.jumpBtn.on('tap', goForGear);
  }

  private get model(): PackModel {
    return this.controller.model;
  }

  /** Only the things: what is new stays marked until the player has seen it. */
  override *drawAhead(): Generator<void> {
    this.currentState = 'resources' satisfies Page;
    yield* this.itemList.fillAhead(inRows(this.model.getItemListByKind(PackCategory.Resource)));
  }

  override open(tab?: PackCategory): void {
    super.open();
    this.forgetGear();
    this.showTab(tab || PackCategory.Resource);
  }

  private forgetGear(): void {
    this.gear = asOpened();
    this.head?.destroy();
    this.head = undefined;
  }

  override close(): void {
    super.close();
    this.curKind = undefined;
    this.forgetGear();
    // Or they would show the old things once more when the bag opens next.
    this.itemList.close();
    this.relicList?.close();
    this.model.setDefatultItemId();
  }

  override updateByModel(): void {
    if (this.curKind === undefined) return;
    this.showDots();
    this.refresh();
  }

  // ---- tabs ----

  private changeItemKind(tab: PackCategory): void {
    if (tab === this.curKind) return;
    this.model.setDefatultItemId();
    this.showTab(tab);
  }

  private showTab(tab: PackCategory): void {
    this.curKind = tab;
    this.tabs.openSeclect(tab);
    this.showDots();
    const isGear = tab === PackCategory.EQUIP;
    this.headGrp.visible = isGear;
    if (isGear) {
      this.head ??= this.headGrp.add(new PackEquipHead(this));
      this.head.changeIndex();
    } else this.refresh(true);
  }

  private showDots(): void {
    for (const tab of tabs)
      this.tabs.updateBtnRedPoint(tab, tab === this.curKind ? 0 : this.model.getItemNewByKind(tab));
  }

  // ---- what the head above the gear chooses ----

  setEquipOrArtifact(page: 0 | 1): void {
    this.gear.page = page;
  }
  setEquipKind(part: PackEquipKind): void {
    this.gear.part = part;
  }
  setArtifactKind(kind: PackArtifactKind): void {
    this.gear.relicKind = kind;
  }
  setPackEquipSort(sort: PackEquipSort): void {
    this.gear.sort = sort;
  }
  setPackArtifactSort(sort: PackArtifactSort): void {
    this.gear.relicSort = sort;
  }
  updateEquipList(resetScroll = false): void {
    this.refresh(resetScroll);
  }

  // ---- lists ----

  private get page(): Page {
    if (this.curKind === PackCategory.EQUIP) return this.gear.page === 0 ? 'gear' : 'relics';
    return this.curKind === PackCategory.Resource ? 'resources' : '';
  }

  private refresh(resetScroll = false): void {
    const { page } = this;
    this.currentState = page;
    const shown = page === 'relics' ? this.showRelics() : this.showThings(resetScroll);
    const count = page === 'gear' ? this.countGear() : shown;
    this.cabinetGp.visible = page !== 'relics' && shown > 0;
    if (this.relicList) this.relicList.visible = page === 'relics';
    this.noGear.visible = count === 0 && page === 'gear';
    this.gearHintLb.text = gearHint();
    this.noThings.visible = count === 0 && page !== 'gear';
    // Grey, not disabled: a tap tells why.
    this.useAllBtn.grey = count === 0;
    if (this.curKind === PackCategory.EQUIP) this.showRoom();
    // The marks that are drawn now stay until the next time.
    App.TimerManager.doFrame(2, 1, this.forgetNew, this);
  }

  private showThings(resetScroll: boolean): number {
    const { model, gear, curKind } = this;
    const things: readonly BagCell[] =
      curKind === PackCategory.EQUIP
        ? gearEntries(model, gear.part, gear.sort)
        : model.getItemListByKind(curKind as PackCategory);
    if (resetScroll) this.itemList.scrollToTop();
    this.itemList.refreshList(inRows(things));
    return things.length;
  }

  /** Worn pieces too, and whatever the filter hides: the hint is for a lord who has no gear at all. */
  private countGear(): number {
    const pieces = modelOf(ControllerConst.Equip)?.getEquips() ?? [];
    return pieces.length + this.model.getItemListByKind(PackCategory.EQUIP).length;
  }

  private showRelics(): number {
    const relics = relicEntries(this.model, this.gear.relicKind, this.gear.relicSort);
    this.relicList ??= this.listGrp.add(new CommonListBase({ ...relicGrid, render: PackArtifactItem }), 1);
    this.relicList.refreshList(relics);
    return relics.length;
  }

  private forgetNew(): void {
    this.model.clearItemNewByKind(this.curKind, this.gear.page);
  }

  private showRoom(): void {
    const { used, capacity } = roomOf();
    const colour = used < capacity ? '0x96e3ae' : '0xf07a4a';
    this.capacityGrp.visible = capacity > 0;
    this.capacityLb.markup = App.tr(10625, colour, used, capacity);
    const next = nextRoom();
    this.costGrp.visible = next !== undefined;
    this.costLb.text = this.expandBtn.does = next ? formatCount(next.cost.c) : '';
  }

  // ---- buttons ----

  private useAll(): void {
    if (this.itemList.listData.length > 0) App.ViewManager.open(ViewConst.UseAllResourceItemView);
    else say(10605);
  }

  private takeApart(): void {
    if (takeApart(this.gear.page)) App.ViewManager.closeView(this);
  }
}
