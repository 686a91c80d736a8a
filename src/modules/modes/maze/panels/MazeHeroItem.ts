import { lightUp } from '#common/growth/growth.ts';
import { fingerAt } from '#common/guide.ts';
import { formatCount, formatLevel } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import { MazeConfig } from '../MazeConfig.ts';
import { MazeConst } from '../MazeConst.ts';
import { MazeUtil } from '../MazeUtil.ts';
import type { MazeFighterVo } from '../records/MazeFighterVo.ts';
import { MazeHeroItemSkin } from './MazeHeroItemSkin.ts';

/** A hero of the maze with his skills, and the way to his next levels. */
export class MazeHeroItem extends rowOf(MazeHeroItemSkin)<MazeFighterVo> {
  protected override childrenCreated(): void {
    this.oneBtn.on('tap', () => this.raise(1));
    this.tenBtn.on('tap', () => this.raise(10));
  }

  protected override dataChanged(): void {
    const { id, name, lv, atk, skillList } = this.data;
    const info = HeroConfig.getInfo(id);
    const need = MazeUtil.getHeroUpNeed(lv, 1);
    fingerAt(this.oneBtn, this.index === 0 && 'maze_herolvup_btn');
    this.infoLabel.text = `${name}, ${formatLevel(lv)}`;
    this.iconImg.rank = Math.max(0, (info?.quality ?? 1) - 1);
    this.iconImg.face = info?.icon ?? '';
    this.iconImg.grey = lv <= 0;
    this.suoGroup.visible = lv <= 0;
    this.joinLabel.text = lv <= 0 ? App.tr(6045, MazeConfig.hero[id]?.open ?? 0) : '';
    this.hurtLabel.text = App.tr(6034, formatCount(atk));
    this.costLabel.markup = MazeUtil.priceText(modelOf(ControllerConst.Maze)?.p ?? 0, need, formatCount(need));
    this.itemList.data = skillList;
    if (!this.data.isShowTips) return;
    this.data.isShowTips = false;
    say(20171, name, lv);
    lightUp(this.iconImg);
  }

  private raise(times: number): void {
    const { id, lv } = this.data;
    if (MazeUtil.checkPoints(modelOf(ControllerConst.Maze)?.p ?? 0, MazeUtil.getHeroUpNeed(lv, 1)))
      App.ControllerManager.applyFunc(ControllerConst.Maze, MazeConst.MAZE_HERO_UP_REQ, id, times);
  }
}
