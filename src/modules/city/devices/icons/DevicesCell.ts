import { commIcon } from '#common/items/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { ItemCount } from '#modules/items/bag/messages.ts';
import { DevicesVo } from '../DevicesVo.ts';
import { DevicesIconBase } from './DevicesIconBase.ts';

const DevicesCellSkin = skin(
  { width: 132, height: 176 },
  frame('ui/panel-light'),
  leaf(DevicesIconBase)('deviceIcon', { at: [6, 12, 120, 136] }),
  commIcon('pieceIcon', { at: [6, 12, 120, 136] }),
);

/** A spare device or its pieces in a list, which hears the taps. */
export class DevicesCell extends rowOf(DevicesCellSkin)<DevicesVo | ItemCount> {
  override touchEnabled = true;
  override touchChildren = false;

  protected override dataChanged(): void {
    const { data } = this;
    const isDevice = data instanceof DevicesVo;
    this.deviceIcon.visible = isDevice;
    this.pieceIcon.visible = !isDevice;
    if (isDevice) this.deviceIcon.data = { vo: data };
    else this.pieceIcon.data = { item: data, showName: true, showNum: true, showLeftIcon: true };
  }
}
