import { GridPanelView } from '#common/grids/GridPanelView.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import type { DetailRow } from '../config/rows.ts';
import type { AvatarDetails } from '../details.ts';
import { AvatarDetailItemSkin, heights } from './AvatarDetailSkin.ts';
import { AvatarDetailValue } from './AvatarDetailValue.ts';

/** A section of the lord's values. A tap on its head shows them, and another one hides them. */
export class AvatarDetailItem extends withSkin(Component, AvatarDetailItemSkin) {
  private details: AvatarDetails | undefined;
  private grid: GridPanelView<DetailRow> | undefined;
  private toggled: (() => unknown) | undefined;

  protected override childrenCreated(): void {
    this.headGrp.on('tap', this.toggle, this);
  }

  setData(details: AvatarDetails): void {
    this.make();
    this.details = details;
    this.titleLb.text = details.title;
    this.unfold();
  }

  /** Called whenever the section has grown or shrunk. */
  setOpenCallBack(toggled: () => unknown, owner?: unknown): void {
    this.toggled = toggled.bind(owner);
  }

  private toggle(): void {
    if (!this.details) return;
    this.details.open = !this.details.open;
    App.SoundManager?.playEffect(SoundConst.button_effect);
    this.unfold();
    this.toggled?.();
  }

  private unfold(): void {
    this.arrowImg.rotation = this.details?.open ? 90 : 0;
    if (this.details?.open) this.showLines(this.details.list);
    else this.hideLines();
  }

  private showLines(lines: readonly DetailRow[]): void {
    this.grid ??= new GridPanelView<DetailRow>({
      itemRenderer: AvatarDetailValue,
      colCnt: 1,
      itemWidth: 564,
      itemHeight: heights.line,
    });
    this.add(assign(this.grid, { top: heights.head }));
    this.grid.updateList(lines);
    this.height = heights.head + heights.line * lines.length;
    this.linesImg.visible = true;
  }

  private hideLines(): void {
    this.grid?.removeFromParent();
    this.linesImg.visible = false;
    this.height = heights.head;
  }

  override destroy(): void {
    this.grid?.destroy();
    super.destroy();
  }
}
