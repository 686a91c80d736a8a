import { Component, withSkin } from '#engine/layout/Component.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { PanelHolder } from './MazeAvatarView.ts';
import { MazeHeroSkin } from './MazeHeroSkin.ts';

/** The heroes who fight in the maze. */
export class MazeHeroView extends withSkin(Component, MazeHeroSkin) {
  /** What the rows show: hits change none of it. */
  private shown = '';

  constructor(private readonly holder: PanelHolder) {
    super();
    this.width = '100%';
    this.height = '100%';
  }

  protected override childrenCreated(): void {
    this.btnClose.on('tap', this.hide, this);
  }

  show(): void {
    this.visible = true;
    this.updateViews();
  }

  private hide(): void {
    this.visible = false;
    this.holder.setBottomVisible(true);
  }

  updateViews(): void {
    const { heroes = [], p = 0 } = modelOf(ControllerConst.Maze) ?? {};
    const shown = JSON.stringify([p, heroes.map(({ id, lv, atk }) => [id, lv, atk])]);
    if (shown === this.shown) return;
    this.shown = shown;
    this.heroList.refreshList(heroes);
  }
}
