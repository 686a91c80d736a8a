import { SectorProgress } from '#common/grids/SectorProgress.ts';
import { SecondTick } from '#common/time/SecondTick.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { MazeConst } from '../MazeConst.ts';
import type { MazeSkillVo } from '../records/MazeSkillVo.ts';
import { MazeSkillSkin } from './MazeSkillSkin.ts';

/** A skill of the lord at hand: ready, at work, at rest, or still locked. */
export class MazeSkillItem extends withSkin(Component, MazeSkillSkin) {
  private skill: MazeSkillVo | undefined;
  private sector: SectorProgress | undefined;
  private readonly clock = new SecondTick(this, () => this.tick());
  private isCounting = false;

  protected override childrenCreated(): void {
    this.clickGp.on('tap', this.use, this);
    // All of it is drawn smaller there.
    assign(this.nameLabel, { size: 23, left: -20, right: -20 });
  }

  setCurData(skill: MazeSkillVo): void {
    this.make();
    this.skill = skill;
    this.icon.source = skill.icon;
    this.nameLabel.text = skill.name;
    this.updateViews();
  }

  updateViews(): void {
    const { skill } = this;
    if (!skill) return;
    const isOpen = skill.isOpen();
    this.contGrp.grey = !isOpen;
    if (isOpen && (skill.getContinuedLeft() > 0 || skill.getCdLeft() > 0)) {
      if (this.isCounting) return;
      this.isCounting = true;
      this.clock.start();
      return;
    }
    this.lvGrp.visible = !isOpen;
    this.desLabel.look = 'night c bad';
    this.desLabel.text = App.tr(6042, skill.openLv);
    this.cdLabel.text = '';
  }

  private tick(): void {
    const { skill } = this;
    if (!skill) return;
    const [works, rests] = [skill.getContinuedLeft(), skill.getCdLeft()];
    this.lvGrp.visible = works > 0;
    this.desLabel.look = 'night c good';
    this.desLabel.text = `${works}s`;
    this.cdLabel.text = works > 0 || rests === 0 ? '' : `${rests}s`;
    this.sector ??= this.contGrp.add(new SectorProgress());
    this.sector.visible = works === 0 && rests > 0;
    this.sector.setProgress(100 - Math.ceil((rests / skill.maxCd) * 100));
    if (works > 0 || rests > 0) return;
    this.clock.stop();
    this.isCounting = false;
    App.ControllerManager.applyFunc(ControllerConst.Maze, MazeConst.MAZE_SKILL_EXPIRE_REQ, skill.id);
  }

  private use(): void {
    const { skill } = this;
    if (skill?.isOpen() && skill.getCdLeft() === 0)
      App.ControllerManager.applyFunc(ControllerConst.Maze, MazeConst.MAZE_SKILL_USE_REQ, skill.id);
  }
}
