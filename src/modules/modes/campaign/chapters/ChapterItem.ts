import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { assign } from '#engine/assign.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { Finger } from '#framework/ids/GuideConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import type { ChapterVo } from '../records/ChapterVo.ts';
import { ChapterItemSkin } from './ChapterItemSkin.ts';
import { showChest } from './chest.ts';

const fingers: Readonly<Record<number, Finger | undefined>> = { 101: 'battle_normal_1', 201: 'battle_elite_1' };
const [dimmed, plain] = [0x7e7e7e, 0xffffff];

/** The card of a chapter. */
export class ChapterItem extends rowOf(ChapterItemSkin)<ChapterVo> {
  protected override childrenCreated(): void {
    this.contGrp.on('tap', this.enter, this);
  }

  /** Does nothing: the chapter's state tells whether it is locked. */
  protected override selectedChanged(): void {}

  protected override dataChanged(): void {
    const chapter = this.data;
    const { id, isLocked } = chapter;
    this.currentState = isLocked ? 'locked' : 'unlock';
    assign(this.bgImg, { source: `campaign/chapter-${id % 100}`, grey: isLocked, tint: isLocked ? dimmed : plain });
    this.currentGp.visible = !isLocked && !chapter.isPassedAll;
    this.chapterName.text = App.tr(isLocked ? 1530 : 1529, id % 100, chapter.name);
    this.starProLb.text = App.tr(1564, chapter.starNum, chapter.starLimit);
    this.redTip.visible = chapter.newOpened > 0;
    this.passImg.visible = chapter.isPassedAll;
    this.unlockTipLb.markup = isLocked ? chapter.getLockedTip() : '';
    showChest(this.boxImg, this.effectGp, chapter.getBoxState());
    fingerWaitsAt(this.contGrp, fingers[id]);
  }

  private enter(): void {
    const { id, isLocked } = this.data;
    if (isLocked) {
      App.ViewManager.open(ViewConst.GetItemGuideView, ItemIds.EXPERIENCE);
      return;
    }
    if (fingers[id]) fingerTapped(fingers[id]);
    controllerOf(ControllerConst.Battle)?.openChapterPostView(id);
  }
}
