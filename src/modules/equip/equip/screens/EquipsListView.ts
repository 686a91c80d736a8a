/*
 * Lists the pieces that a hero could put into one slot and opens the details of the chosen one.
 * Opening stores the slot, and updateByModel builds the rows from it, as it does again when the
 * model changes. Nothing is put on here: the details get the hero's id and send the request.
 */
import { chooseWindow, showChoices } from '#common/choosing/chooseWindow.ts';
import { gearHint, goForGear } from '#common/items/ways/gearWay.ts';
import { leadButton } from '#common/nodes.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { EquipVo } from '../EquipVo.ts';
import { EquipListItem } from './EquipListItem.ts';

interface EquipSlot {
  readonly kind: number;
  readonly heroId: number;
  /** The piece that is to be replaced. */
  readonly uuid?: string;
}

const EquipsListSkin = chooseWindow({
  title: tr(10519),
  row: EquipListItem,
  scene: 'goods',
  hint: tr(10520),
  line: tr(10537),
  lead: [leadButton('jumpWorldBtn', { label: tr(10538) })],
});

/** The pieces that fit a hero's slot: the free ones, then those of other heroes. */
export class EquipsListView extends viewOf(EquipsListSkin) {
  /**
   * An empty slot until open sets the real one.
   */
  private slot: EquipSlot = { kind: 0, heroId: 0 };

  protected override childrenCreated(): void {
    this.list.onSelect = ({ equip }) => this.showDetails(equip);
    this.jumpWorldBtn.on('tap', this.leave, this);
  }

  /**
   * The slot must be stored before updateByModel, which picks the pieces by it.
   */
  override open(slot: EquipSlot): void {
    super.open();
    this.slot = slot;
    this.lineLb.text = gearHint();
    this.updateByModel();
  }

  override updateByModel(): void {
    const { kind, uuid } = this.slot;
    const heroes = modelOf(ControllerConst.Hero);
    // Leaves out the piece to be replaced; without a uuid all pieces of the kind stay.
    const pieces = (modelOf(ControllerConst.Equip)?.getEquipListByKind(kind) ?? []).filter(({ u }) => u !== uuid);
    // Pieces on a known hero get 1 and go last, the others 0. So a free piece of quality 3 stands
    // before a worn one of quality 7, and quality decides only within each group.
    const ordered = sortedBy(
      pieces,
      ({ w }) => (heroes?.getHeroById(w) ? 1 : 0),
      ({ quality }) => -quality,
    );
    showChoices(
      this,
      ordered.map((equip) => ({ equip })),
    );
  }

  /** Details that are open lie below this list: they must open anew to lie above it. */
  private showDetails({ u }: EquipVo): void {
    if (App.ViewManager.isOpen(ViewConst.EquipInfoView)) App.ViewManager.close(ViewConst.EquipInfoView);
    // The hero's id makes the details act for this slot and not as if opened from the bag.
    App.ViewManager.open(ViewConst.EquipInfoView, u, this.slot.heroId);
  }

  private leave(): void {
    // Clears away the windows on the way here, this one included, before going where gear is
    // found. Those that are not open are skipped.
    for (const view of [ViewConst.EquipInfoView, ViewConst.HeroDetail, ViewConst.HeroMain, ViewConst.EquipsListView])
      if (App.ViewManager.isOpen(view)) App.ViewManager.close(view);
    goForGear();
  }
}
