/*
 * Lets the player choose items and spare pieces and feed them to one piece of equipment. The base
 * view holds the uid, the list and the choice; this class supplies the piece's figures, the
 * possible materials, their order and the request. Nothing is levelled up here: the sent request
 * names the piece and its materials, and the facts show only a preview until then.
 */
import { toPair } from '#common/cells/pairs.ts';
import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { getAttrGainStr } from '#common/text/attributes.ts';
import { product } from '#common/text/decimals.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { modelOf } from '#framework/modelOf.ts';
import { consumeGrid } from '../../strengthen/ConsumeRender.ts';
import { type EquipCell, EquipConsumeRender } from '../../strengthen/EquipConsumeRender.ts';
import type { LevelPreview } from '../../strengthen/levelRules.ts';
import { itemCounts, type Material, paramOf, terminated, uidsOf, unitsOf } from '../../strengthen/materials.ts';
import { type Fed, StrengthenView } from '../../strengthen/StrengthenView.ts';
import { wornText } from '../../widgets/wornText.ts';
import { EquipConfig } from '../EquipConfig.ts';
import { EquipConst } from '../EquipConst.ts';
import { EquipUtils } from '../EquipUtils.ts';
import type { EquipVo } from '../EquipVo.ts';
import { equipLines } from './equipLines.ts';
import { SuitView } from './SuitView.ts';

/**
 * A material is either an item, with itemVo, or a piece, with uid and equipVo; fillOrder tells
 * them apart by these fields.
 */
type EquipMaterial = Material & EquipCell;

/** Feeds a piece of equipment with items and free pieces of its kind. */
export class EquipEnhancedView extends StrengthenView<EquipMaterial> {
  protected readonly cells = { ...consumeGrid, render: EquipConsumeRender<EquipMaterial> };
  protected readonly reply = ProtoType.EQUIP_INTENSIFY_RES;
  protected readonly capText = 10541;
  private readonly suit = assign(new SuitView(), { width: 336 });

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setCommGroups(['release_equip']);
    this.dlg.title = App.tr(10501);
    this.dlg.help = ViewMapingIndex.EquipEnhanced;
    this.dlg.setCloseNewGudie('intensify_close_btn');
    this.factsGrp.add(this.suit);
  }

  /** Links from tables name no piece: they lead to the first one of the bag. */
  override open(uid = modelOf(ControllerConst.Equip)?.getBagEquips()[0]?.u ?? ''): void {
    super.open();
    this.showPiece(uid);
  }

  /**
   * Looked up anew on each read, so it follows the model and is undefined once the piece is gone.
   */
  private get piece(): EquipVo | undefined {
    return modelOf(ControllerConst.Equip)?.getEquipByUuid(this.uid);
  }

  /**
   * Translates the piece into the neutral form that the base view works with; undefined if the
   * model does not have it.
   */
  protected findPiece(): Fed | undefined {
    const { piece } = this;
    if (!piece) return undefined;
    const { id, name, quality, rank, sl, exp } = piece;
    return {
      id,
      name,
      quality,
      rank,
      level: sl,
      exp,
      wornText: wornText(piece.w),
      ladder: EquipConfig.getLadder(quality),
      isTop: piece.isFullLv(),
      // Takes the experience to be added and starts from the level and experience read above, so
      // it is right only until the piece changes. A new call of findPiece gives a fresh one.
      preview: (added) => EquipUtils.getPrevLvExp(added, sl, exp, quality),
      costOf: EquipConfig.getEquipLvUpCost,
    };
  }

  protected listMaterials(): EquipMaterial[] {
    const kind = this.piece?.kind;
    // Both lists are limited to the kind of the piece being fed, and are empty while their model
    // is missing.
    const items = modelOf(ControllerConst.Pack)?.getIntensifyItems(kind) ?? [];
    const pieces = modelOf(ControllerConst.Equip)?.getIntensifyEquips(kind) ?? [];
    // Items go before pieces, and the piece itself is left out so that it cannot be fed to itself.
    const materials: EquipMaterial[] = [
      ...unitsOf(items, (item) => toPair(paramOf(item), true).v),
      ...pieces
        .filter(({ u }) => u !== this.uid)
        .map((equipVo) => ({
          id: equipVo.id,
          uid: equipVo.u,
          rank: equipVo.rank,
          addExp: equipVo.getSupExp(),
          equipVo,
        })),
    ];
    // Only the first material is marked for the guide; toggle reports taps under the same name.
    if (materials[0]) materials[0].guideType = ['intensify_one'];
    return materials;
  }

  /** The smallest items first. */
  protected override fillOrder(): EquipMaterial[] {
    // Items 1, 2, 3 and pieces p, q give 3, 2, 1, p, q. The filter makes a new array, so reversing
    // it leaves listData as it was.
    const { listData } = this;
    return [...listData.filter(({ itemVo }) => itemVo).reverse(), ...listData.filter(({ uid }) => uid)];
  }

  /**
   * The slots follow the filling order and not that of the list.
   */
  protected override inSlots(): EquipMaterial[] {
    return this.chosenIn(this.fillOrder());
  }

  /** With nothing chosen the button refuses: no finger may point at it after a second tap on the material. */
  protected override choose(materials: EquipMaterial[]): void {
    // The base view takes the new choice first; the finger then depends on whether anything is in
    // it.
    super.choose(materials);
    fingerWaitsAt(this.botBtn, materials.length > 0 && 'equip_intensify_btn');
  }

  /**
   * The base view may leave the choice as it was. The guide moves on only if the number of chosen
   * materials really changed.
   */
  protected override toggle(material: EquipMaterial): void {
    const before = this.chosen.length;
    super.toggle(material);
    if (this.chosen.length !== before) fingerTapped('intensify_one');
  }

  /**
   * Here lv is the level that the choice would reach, while sl is the present one.
   */
  protected showFacts({ lv }: LevelPreview): void {
    const { piece } = this;
    if (!piece) return;
    const { bav, sl } = piece;
    // Going from level 3 to 5 multiplies the gain per level by 2. Without a base attribute or a
    // higher level there is no gain, and the line stays plain.
    const gain =
      bav && lv > sl && getAttrGainStr(product(lv - sl, EquipConfig.getEquipStrengValue(bav.id)), bav.type, true);
    this.attrs.show(equipLines(piece, gain ? App.tr(1419, ` +${gain}`) : ''));
    // False keeps the "not active" note away: only an active suit is marked here.
    this.suit.showOwn(piece, false);
  }

  protected send(): void {
    // The request carries items and pieces apart, each entry closed by a semicolon: two units of
    // item 30101 and the piece e7 become "30101:2;" and "e7;".
    const chosen = this.chosenIn(this.listData);
    const [items, pieces] = [terminated(itemCounts(chosen), ';'), terminated(uidsOf(chosen), ';')];
    fingerTapped('equip_intensify_btn');
    this.applyFunc(EquipConst.EQUIP_INTENSIFY_REQ, this.uid, items, pieces);
  }
}
