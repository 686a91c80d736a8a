import { _ccStr } from '#common/look/colours.ts';
import { filled, readable, toHtmlStr } from '#common/text/templates.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { ArmorSuitRow } from '../armorRules.ts';

const ArmorSuitEffectItemSkin = skin(
  { width: 456, height: 50 },
  image('starImg', { at: [0, 4, 24, 24] }),
  label('descLb', { at: [34, 4, 422, 44], look: 'night s lines', mostLines: 2 }),
);

/** A suit of charts, lit if it is the active one. */
export class ArmorSuitEffectItem extends rowOf(ArmorSuitEffectItemSkin)<{
  readonly conf: ArmorSuitRow;
  readonly vo: { readonly id: number; readonly hasNum: number };
}> {
  protected override dataChanged(): void {
    const { conf, vo } = this.data;
    this.starImg.source = vo.id ? 'v1_img_xxl_png' : 'v1_img_xx_png';
    this.descLb.textFlow = readable(toHtmlStr(filled(conf.desc, [vo.hasNum]), vo.id ? '0xfff0c8' : _ccStr.gray));
  }
}
