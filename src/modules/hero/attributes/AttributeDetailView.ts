import { commonList } from '#common/lists/nodes.ts';
import { commonDlg } from '#common/nodes.ts';
import { getAttrDecimalStr, getAttrValStr } from '#common/text/attributes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AttrConfig } from '#modules/equip/attributes/AttrConfig.ts';
import type { HeroData } from '../hero/records/HeroData.ts';

const AttributeDetailItemSkin = skin(
  { width: 524, height: 48 },
  frame('ui/panel-light'),
  image('iconImg', { at: [14, 8, 32, 32] }),
  label('nameLb', { at: [56, 0, 240, 48] }),
  label('valLb', { at: [296, 0, 110, 48], look: 'r b' }),
  label('exValLb', { at: [418, 0, 96, 48], look: 's good' }),
);

const finePercents: readonly number[] = [
  AttrIds.IGNORATK,
  AttrIds.IGNORTACT,
  AttrIds.ATKADD,
  AttrIds.TACTADD,
  AttrIds.CUREADD,
];

function written(id: number, own: number, added: number): readonly [own: string, added: string] {
  const { PERCENT } = AttrType;
  if (id === AttrIds.VIOLENTTRA) return [getAttrValStr(own, PERCENT), getAttrValStr(added, PERCENT)];
  if (finePercents.includes(id)) return [getAttrDecimalStr(own, PERCENT), getAttrDecimalStr(added, PERCENT)];
  return [getAttrValStr(own), `+${getAttrValStr(added)}`];
}

/** One attribute: the hero's own part of it, and what is added. */
class AttributeDetailItem extends rowOf(AttributeDetailItemSkin)<{ id: number; val: number; exVal: number }> {
  protected override dataChanged(): void {
    const { id, val, exVal } = this.data;
    this.iconImg.source = AttrConfig.getAttrIcon(id);
    this.nameLb.text = AttrConfig.getAttrName(id);
    [this.valLb.text, this.exValLb.text] = written(id, val, exVal);
  }
}

const AttributeDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    { title: tr(10149), dlgHeight: 860 },
    commonList('attrList', { row: AttributeDetailItem, gap: 4, left: 34, width: 524, top: 62, bottom: 52 }),
  ),
);

/** All attributes of a hero. */
export class AttributeDetailView extends viewOf(AttributeDetailSkin) {
  override open(hero: HeroData): void {
    super.open();
    this.attrList.refreshList(
      AttrConfig.getAttrIds().map((id) =>
        hero.isOwn
          ? { id, val: hero.getBaseAttrVal(id), exVal: hero.getExtraAttrVal(id) }
          : { id, val: hero.getAttrValById(id), exVal: 0 },
      ),
    );
  }
}
