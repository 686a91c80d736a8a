import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { ChapterBoxState } from '../BattleConst.ts';
import type { ChapterVo } from '../records/ChapterVo.ts';
import { showChest } from './chest.ts';
import { PostBoxSkin } from './PostBoxSkin.ts';

/** A star box below the post map, with the stars that open it. */
export class PostBoxView extends withSkin(Component, PostBoxSkin) {
  private onTap: (() => void) | undefined;

  protected override childrenCreated(): void {
    const resize = (scale: number) => () => assign<PostBoxView>(this, { scale });
    this.anchorX = '50%';
    this.anchorY = '50%';
    this.on('touchBegin', resize(0.95)).on('touchEnd', resize(1)).on('touchReleaseOutside', resize(1));
    this.on('tap', () => {
      App.SoundManager?.playEffect(SoundConst.button_effect);
      this.onTap?.();
    });
  }

  updateView(stars: number, chapter: ChapterVo, onTap: () => void): void {
    const shut = chapter.getBoxIsCanGet(stars) ? ChapterBoxState.CANGET : ChapterBoxState.NOTREACH;
    this.onTap = onTap;
    this.starLb.text = App.tr(1544, stars);
    showChest(this.boxImg, this.effectGp, chapter.getBoxHadGot(stars) ? ChapterBoxState.GOTTEN : shut);
  }
}
