import { namedIcon } from '#common/items/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { ItemCount } from '#modules/items/bag/messages.ts';
import { wornText } from '../../widgets/wornText.ts';
import { FeatherVo } from '../records/FeatherVo.ts';
import type { SoulVo } from '../records/SoulVo.ts';
import { featherIcon } from './FeatherIconBase.ts';

export interface StoreCell {
  readonly vo: FeatherVo | SoulVo | ItemCount;
  readonly hideEff?: boolean;
  readonly callBack?: () => unknown;
}

const FeatherStoreItemSkin = skin(
  { width: 132, height: 200 },
  frame('ui/panel-light'),
  featherIcon('icon', { at: [6, 12, 120, 136] }),
  namedIcon('itemIcon', { at: [6, 12, 120, 136], showNum: true, canTouch: true }),
  label('stateLb', { at: [6, 150, 120, 46], look: 'c x muted lines', mostLines: 2 }),
);

/** "Worn by Guan Yu", for a soul with the name of its wings; empty in the depot. */
export function wearerText(thing: FeatherVo | SoulVo): string {
  if (thing instanceof FeatherVo) return wornText(thing.w);
  const wing = modelOf(ControllerConst.Feather)?.getFeatherVoByUid(thing.w);
  return wing ? App.tr('镶嵌于{0}', wing.name) : '';
}

/** Wings, a soul or a stack of items that feed souls, with who wears it. */
class FeatherStoreItem extends rowOf(FeatherStoreItemSkin)<StoreCell> {
  protected override dataChanged(): void {
    const { vo, hideEff, callBack } = this.data;
    const isItem = 'c' in vo;
    this.itemIcon.visible = isItem;
    this.icon.visible = !isItem;
    this.stateLb.text = isItem ? '' : wearerText(vo);
    if (isItem) {
      this.itemIcon.update(vo.id, vo.c, hideEff);
      return;
    }
    this.icon.update(vo, hideEff);
    this.icon.showName();
    this.icon.setCallback(callBack);
  }
}

export const storeCell = leaf<FeatherStoreItem, { touchChildren?: boolean }>(FeatherStoreItem);
