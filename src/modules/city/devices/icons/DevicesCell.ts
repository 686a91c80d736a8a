/*
 * List cell that shows either a spare device or a stack of pieces, by keeping two icons in the
 * same place and making one visible.
 */
import { commIcon } from '#common/items/nodes.ts';
import { boardName, shelfPlace } from '#common/lists/shelves.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { ItemCount } from '#modules/items/bag/messages.ts';
import { DevicesVo } from '../DevicesVo.ts';
import { DevicesIconBase } from './DevicesIconBase.ts';

const DevicesCellSkin = shelfPlace(
  group(whole, leaf(DevicesIconBase)('deviceIcon', whole), commIcon('pieceIcon', whole)),
);

/** A spare device or its pieces in a list, which hears the taps. */
export class DevicesCell extends rowOf(DevicesCellSkin)<DevicesVo | ItemCount> {
  override touchEnabled = true;
  /**
   * Keeps taps from reaching the device icon, whose own handler could otherwise open the detail
   * view.
   */
  override touchChildren = false;

  protected override dataChanged(): void {
    const { data } = this;
    const isDevice = data instanceof DevicesVo;
    this.deviceIcon.visible = isDevice;
    this.pieceIcon.visible = !isDevice;
    // The icon turns its name on when built; here the cell's own nameLb carries it.
    this.deviceIcon.showName(false);
    if (isDevice) this.deviceIcon.data = { vo: data };
    else this.pieceIcon.data = { item: data, showNum: true, showLeftIcon: true };
    // A device is named by its table row, tid, as its uuid tells only which one it is; pieces go
    // by item id.
    this.nameLb.textFlow = boardName(isDevice ? data.tid : data.id);
  }
}
