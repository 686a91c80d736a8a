import { getAttrGainStr } from '#common/text/attributes.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ConsumeRender, consumeGrid } from '../../strengthen/ConsumeRender.ts';
import type { LevelPreview } from '../../strengthen/levelRules.ts';
import type { Material } from '../../strengthen/materials.ts';
import { itemCounts, terminated, uidsOf, unitsOf } from '../../strengthen/materials.ts';
import type { Fed } from '../../strengthen/StrengthenView.ts';
import { StrengthenView } from '../../strengthen/StrengthenView.ts';
import { FeatherConfig } from '../FeatherConfig.ts';
import { FeatherConst, FeatherShowType, FeatherSortType } from '../FeatherConst.ts';
import { FeatherIconBase } from '../icons/FeatherIconBase.ts';
import { wearerText } from '../icons/FeatherStoreItem.ts';
import type { SoulVo } from '../records/SoulVo.ts';
import { soulAttribute } from '../wingLines.ts';

type SoulMaterial = Material & { readonly soul?: SoulVo };

/** A unit of an item, or a soul, among the materials. */
class FeatherEnhancedItem extends ConsumeRender<SoulMaterial, FeatherIconBase> {
  protected newIcon(): FeatherIconBase {
    return new FeatherIconBase();
  }

  protected showPiece(icon: FeatherIconBase): void {
    icon.update(this.data.soul);
    icon.showName();
  }
}

/** Feeds a soul with items and with the souls of the depot. */
export class FeatherEnhancedView extends StrengthenView<SoulMaterial> {
  protected readonly cells = { ...consumeGrid, render: FeatherEnhancedItem };
  protected readonly reply = ProtoType.FEATHER_SOUL_UPGRADE_RES;
  protected readonly capText = 4019;
  protected override readonly floatsWhenEmptied = true;

  private get soul(): SoulVo | undefined {
    return modelOf(ControllerConst.Feather)?.getSoulVoByUid(this.uid);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.dlg.title = App.tr(20721);
    this.pieceIcon.touchEnabled = true;
    this.pieceIcon.on('tap', () => this.soul && FeatherConfig.openDetailView(this.soul, FeatherShowType.see));
  }

  override open(uid: string): void {
    super.open();
    this.showPiece(uid);
  }

  protected findPiece(): Fed | undefined {
    const { soul } = this;
    if (!soul) return undefined;
    const { id, name, quality, rank, sl, exp } = soul;
    const ladder = FeatherConfig.getLadder(quality);
    const preview = (added: number): LevelPreview => {
      const { lv, showExp, isFullLv } = FeatherConfig.getProData(soul, added);
      return { lv, isFullLv, exp: isFullLv ? ladder.need(lv) : showExp, addExp: exp + added };
    };
    const costOf = (added: number) => {
      const { costID, costNum } = FeatherConfig.getEnhancedCost(added);
      return { id: costID, c: costNum };
    };
    return {
      id,
      name,
      quality,
      rank,
      level: sl,
      exp,
      wornText: wearerText(soul),
      ladder,
      isTop: FeatherConfig.isMaxLv(sl),
      preview,
      costOf,
    };
  }

  protected listMaterials(): SoulMaterial[] {
    const model = modelOf(ControllerConst.Feather);
    const souls = model?.sortFeather(model.getStoreSoulVos(), FeatherSortType.Enhanced) ?? [];
    return [
      ...unitsOf(modelOf(ControllerConst.Pack)?.getFeatherEXPItems() ?? []),
      ...souls
        .filter(({ uid }) => uid !== this.uid)
        .map((soul) => ({ id: soul.id, uid: soul.uid, rank: soul.rank, addExp: soul.offerExp, soul })),
    ];
  }

  protected showFacts({ lv }: LevelPreview): void {
    const { soul } = this;
    if (!soul) return;
    const gain =
      lv > soul.sl ? App.tr(1419, `  +${getAttrGainStr(soul.getGrowValue(lv - soul.sl), soul.attrType)}`) : '';
    this.addLb.visible = lv > soul.sl;
    this.attrs.show([[soul.attrId, soulAttribute(soul, gain)]]);
    assign(this.noteLb, { text: soul.desc, visible: true });
    this.selectBtn.label = App.tr(this.isFilled() ? 20751 : 20722);
  }

  protected send(): void {
    const chosen = this.chosenIn(this.listData);
    this.applyFunc(
      FeatherConst.FEATHER_SOUL_UPGRADE_REQ,
      this.uid,
      terminated(itemCounts(chosen), ';'),
      terminated(uidsOf(chosen), ','),
    );
  }
}
