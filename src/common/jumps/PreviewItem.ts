import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { OpenRow } from '#modules/avatar/profile/config/rows.ts';
import { PreviewItemSkin } from './PreviewItemSkin.ts';

/** What a preview shows of a system. */
export type PreviewRow = Pick<OpenRow, 'name' | 'icon'> & Partial<Pick<OpenRow, 'icon2' | 'desc' | 'open' | 'guide'>>;

/** Names a system of the game, and leads to what there is to know about it. */
export class PreviewItem extends withSkin(Component, PreviewItemSkin) {
  private row: PreviewRow | undefined;

  protected override childrenCreated(): void {
    this.itemGrp.on('tap', () => this.row && App.ViewManager.open(ViewConst.PreviewDetail, this.row));
  }

  /** With a `desc` the system is still closed, and the row says what opens it. */
  setItemData(row: PreviewRow): void {
    this.row = row;
    this.iconImg.source = row.desc ? row.icon2 : row.icon;
    this.nameLb.text = row.name;
    this.tipGrp.visible = Boolean(row.desc);
    if (row.desc) this.tipLb.markup = row.desc;
  }
}
