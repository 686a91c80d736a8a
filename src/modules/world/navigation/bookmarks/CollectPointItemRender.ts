import { askFirst } from '#common/alerts/askFirst.ts';
import { tapGroup } from '#common/nodes.ts';
import type { Part } from '#engine/display/Part.ts';
import { highLine, highTitle, rowButton, rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { askWorld, jumpToTile } from '../../world/askWorld.ts';
import type { Bookmark } from '../../world/records/wire.ts';
import { WorldConst } from '../../world/WorldConst.ts';
import { CpCategory } from '../../world/WorldEnums.ts';

const medal = <const Name extends string>(name: Name, icon: string, x: number) =>
  tapGroup(
    name,
    { at: [x, 20, 56, 56] },
    image({ source: 'ui/medal-night', ...whole }),
    image({ source: icon, at: [11, 8, 34] }),
  );

const CollectPointItemSkin = skin(
  { width: 564, height: 96 },
  rowPanel('bg', {}),
  image('imgDi', { at: [10, 10, 80, 76] }),
  image('imgT', { at: [28, 14, 44] }),
  label('lbTab', { at: [10, 58, 80, 24], look: 'c x lit' }),
  highTitle('lbName', { left: 98, width: 240, look: 's b' }),
  highLine('lbPoint', { left: 98, width: 240, look: 's link' }),
  medal('btnShare', 'icon/share', 346),
  medal('btnDel', 'icon/trash', 406),
  rowButton('btnGo', { left: 468, width: 84, label: tr(21363) }),
);

type Look = readonly [picture: string, ground: string, name: number];

const enemy: Look = ['v1_img_diren_png', 'sc_img_drdi_png', 3161];
const looks: Partial<Record<CpCategory, Look>> = {
  [CpCategory.tab]: ['v1_img_biaoji_png', 'v1_bg_scdk_png', 3159],
  [CpCategory.friend]: ['v1_img_pengyou_png', 'sc_img_hydi_png', 3160],
};

interface Entry {
  readonly bookmark: Bookmark;
  share(tile: Point, button: Part): void;
}

export class CollectPointItemRender extends rowOf(CollectPointItemSkin)<Entry> {
  protected override childrenCreated(): void {
    this.btnShare.on('tap', () => this.data.share(this.data.bookmark, this.btnShare));
    this.btnDel.on('tap', () => {
      const { uuid } = this.data.bookmark;
      askFirst(App.tr(3172), () => askWorld(WorldConst.WORLD_DELCOLLETPOINT_REQ, uuid));
    });
    for (const part of [this.bg, this.btnGo]) part.on('tap', this.go, this);
  }

  private go(): void {
    jumpToTile(this.data.bookmark.x, this.data.bookmark.y);
    App.ViewManager.close(ViewConst.CollectPointMain);
  }

  protected override dataChanged(): void {
    const { x, y, ctype, name, lv } = this.data.bookmark;
    const [picture, ground, kind] = looks[ctype] ?? enemy;
    this.imgT.source = picture;
    this.imgDi.source = ground;
    this.lbTab.text = App.tr(kind);
    // System cities and the buildings of alliances have no level.
    this.lbName.text = name && lv > 0 ? App.tr(3168, name, lv) : name || App.tr(3167);
    this.lbPoint.text = App.tr(3171, x, y);
  }
}
