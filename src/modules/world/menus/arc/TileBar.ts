import { tapGroup } from '#common/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ShareMenu } from '../../world/popups/ShareMenu.ts';

const medal = <const Name extends string>(name: Name, icon: string, x: number) =>
  tapGroup(
    name,
    { at: [x, 0, 60, 60] },
    image({ source: 'ui/medal-night', at: [4, 4, 52] }),
    image({ source: icon, at: [14, 12, 32] }),
  );

const TileBarSkin = skin(
  { width: 248, height: 60 },
  group({ at: [58, 14, 132, 32] }, frame('ui/plate'), label('posLb', { ...whole, look: 'c s night' })),
  medal('btnCollect', 'icon/star', 0),
  medal('btnShare', 'icon/share', 188),
);

/** The coordinates of a tile, between the buttons that bookmark and share it. */
class TileBar extends withSkin(Component, TileBarSkin) {
  private tile = { x: 0, y: 0, level: 0, name: '' };

  /** Called once, with the share menu of the menu that holds the bar. */
  connect(menu: ShareMenu): void {
    this.make();
    this.btnShare.on('tap', () => menu.showFor(this.tile, this.btnShare));
    this.btnCollect.on('tap', () => {
      const { x, y, level, name } = this.tile;
      App.ViewManager.open(ViewConst.CollectPointSel, x, y, level, name);
    });
  }

  show(x: number, y: number, level = 0, name = ''): void {
    this.tile = { x, y, level, name };
    this.posLb.text = `${x}.${y}`;
  }
}

export const tileBar = leaf<TileBar>(TileBar);
