import { lightUp } from '#common/growth/growth.ts';
import { formatCount, formatLevel } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { MazeConst } from '../MazeConst.ts';
import { MazeUtil } from '../MazeUtil.ts';
import { MazeAvatarSkin } from './MazeAvatarSkin.ts';

/** What the panels need of the screen that they cover in part. */
export interface PanelHolder {
  setBottomVisible(visible: boolean): void;
}

/** The lord in the maze: his level, his taps, his skills. */
export class MazeAvatarView extends withSkin(Component, MazeAvatarSkin) {
  /** The level that was shown last. */
  private lv = -1;
  /** The skills' rows tell the time by themselves: only a level can open more of them. */
  private skillsAt = -1;

  constructor(private readonly holder: PanelHolder) {
    super();
    this.width = '100%';
    this.height = '100%';
  }

  protected override childrenCreated(): void {
    this.btnClose.on('tap', this.hide, this);
    this.oneBtn.on('tap', () => this.raise(1));
    this.tenBtn.on('tap', () => this.raise(10));
    const lord = modelOf(ControllerConst.Avatar)?.getAvatarInfo();
    if (lord) this.icon.setAvatarInfo(lord);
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
    const maze = modelOf(ControllerConst.Maze);
    if (!maze) return;
    const { lv = 0, atk = 0, p, skills } = maze;
    const need = maze.getAvartarUpNeed(1);
    this.infoLabel.text = `${modelOf(ControllerConst.Avatar)?.getAvatarInfo()?.n ?? ''}, ${formatLevel(lv)}`;
    this.hurtLabel.text = App.tr(6003, formatCount(atk));
    this.costLabel.markup = MazeUtil.priceText(p, need, formatCount(need));
    if (this.lv !== -1 && this.lv !== lv) {
      say(20171, App.tr(7713), lv);
      lightUp(this.icon);
    }
    this.lv = lv;
    const resting = skills.filter((skill) => skill.getCdLeft() > 0 || skill.getContinuedLeft() > 0).length;
    const state = lv * 100 + resting;
    if (this.skillsAt !== state) this.skillList.refreshList(skills);
    this.skillsAt = state;
  }

  /** The price is that of one level: how many the points suffice for is the server's answer. */
  private raise(times: number): void {
    const maze = modelOf(ControllerConst.Maze);
    if (maze && MazeUtil.checkPoints(maze.p, maze.getAvartarUpNeed(1)))
      App.ControllerManager.applyFunc(ControllerConst.Maze, MazeConst.MAZE_MASTER_UP_REQ, times);
  }
}
