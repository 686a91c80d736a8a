import { assign } from '#engine/assign.ts';
import { Image } from '#engine/display/Image.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { consumeGrid } from '../../strengthen/ConsumeRender.ts';
import type { LevelPreview } from '../../strengthen/levelRules.ts';
import { itemCounts, type Material, terminated, uidsOf, unitsOf } from '../../strengthen/materials.ts';
import { type Fed, StrengthenView } from '../../strengthen/StrengthenView.ts';
import { ArmorConfig } from '../ArmorConfig.ts';
import { ArmorConst } from '../ArmorConst.ts';
import type { ArmorVo } from '../ArmorVo.ts';
import { chartValue } from '../armorRules.ts';
import { ArmorSlotAttr } from '../positions/ArmorSlotAttr.ts';
import { type ArmorCell, ArmorConsumeRender } from './ArmorConsumeRender.ts';

type ArmorMaterial = Material & ArmorCell;

/** Feeds a chart with items and free charts. */
export class ArmorEnhancedView extends StrengthenView<ArmorMaterial> {
  protected readonly cells = { ...consumeGrid, render: ArmorConsumeRender<ArmorMaterial> };
  protected readonly reply = ProtoType.ARMOR_INTENSIFY_RES;
  protected readonly capText = 20412;
  private readonly nowAttr = new ArmorSlotAttr();
  private readonly arrow = new Image('ui/becomes');
  private readonly nextAttr = new ArmorSlotAttr();

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setCommGroups(['release_equip']);
    this.dlg.title = App.tr(20410);
    assign(this.arrow, {
      width: 32,
      height: 25,
      rotation: 90,
      anchorX: '50%',
      anchorY: '50%',
    });
    for (const line of [this.nowAttr, this.nextAttr]) line.width = 336;
    for (const part of [this.nowAttr, this.arrow, this.nextAttr]) this.factsGrp.add(part);
  }

  override open({ armor }: { readonly armor: ArmorVo }): void {
    super.open();
    this.showPiece(armor.u);
  }

  private get armor(): ArmorVo | undefined {
    return modelOf(ControllerConst.Armor)?.getArmorByUid(this.uid);
  }

  protected findPiece(): Fed | undefined {
    const { armor } = this;
    if (!armor) return undefined;
    const { i, row, qua, rank, sl, exp } = armor;
    return {
      id: i,
      name: row?.name ?? '',
      quality: qua,
      rank,
      level: sl,
      exp,
      wornText: armor.wornText,
      ladder: ArmorConfig.getLadder(qua),
      isTop: armor.isFullLv(),
      ...(ArmorConfig.getLadder(qua).cap < Number(ArmorConfig.getInitValue('lastLv')) && { capTexts: [20414, 20415] }),
      preview: (added) => ArmorConfig.getPrevLvExp(added, sl, exp, qua),
      costOf: ArmorConfig.getEquipLvUpCost,
    };
  }

  protected listMaterials(): ArmorMaterial[] {
    const model = modelOf(ControllerConst.Armor);
    const charts = (model?.getPackArmor() ?? []).filter(({ armor }) => armor.u !== this.uid);
    const materials: ArmorMaterial[] = [
      ...unitsOf(model?.getExpItems() ?? []),
      ...charts.map(({ armor }) => ({
        id: armor.i,
        uid: armor.u,
        rank: armor.rank,
        addExp: armor.getCurLvExpMax(),
        armor,
      })),
    ];
    if (this.fed?.isTop) for (const material of materials) material.grayType = 1;
    return materials;
  }

  protected override isFilled(): boolean {
    return super.isFilled() || this.isAtCap();
  }

  protected override toggle(material: ArmorMaterial): void {
    if (!this.fed?.isTop) super.toggle(material);
  }

  protected showFacts({ lv }: LevelPreview): void {
    const { armor } = this;
    if (!armor) return;
    const { row } = armor;
    const textAt = (level: number) => row && ArmorConfig.getAttrText(row, chartValue(row, level));
    // A step that is too small for one digit would look like none.
    const grows = lv > armor.sl;
    const digits = grows && textAt(lv) === textAt(armor.sl) ? 2 : 1;
    this.arrow.alpha = grows ? 1 : 0;
    this.nextAttr.look = grows ? 'b good' : '';
    this.nowAttr.updataStengData(armor.i, armor.sl, 0, digits);
    this.nextAttr.updataStengData(armor.i, lv, 0, digits);
  }

  protected send(): void {
    const chosen = this.chosenIn(this.listData);
    this.applyFunc(
      ArmorConst.ARMOR_STRENG_REQ,
      this.uid,
      terminated(itemCounts(chosen), ';'),
      terminated(uidsOf(chosen), ','),
    );
  }
}
