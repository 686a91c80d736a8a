import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { OpenRow } from '#modules/avatar/profile/config/rows.ts';
import { PreviewItemSkin } from './PreviewItemSkin.ts';

/** Names a system of the game, and leads to what there is to know about it. */
export class PreviewItem extends withSkin(Component, PreviewItemSkin) {
  private row: OpenRow | undefined;

  protected override childrenCreated(): void {
    this.itemGrp.on('tap', () => App.ViewManager.open(ViewConst.PreviewDetail, this.row));
  }

  /** With a `desc` the system is still closed, and the row says what opens it. */
  setItemData(row: OpenRow): void {
    this.row = row;
    this.iconImg.source = row.desc ? row.icon2 : row.icon;
    this.nameLb.text = row.name;
    this.tipGrp.visible = Boolean(row.desc);
    if (row.desc) this.tipLb.markup = row.desc;
  }
}
