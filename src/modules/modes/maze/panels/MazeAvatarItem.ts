import { SecondTick } from '#common/time/SecondTick.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { MazeConst } from '../MazeConst.ts';
import type { MazeSkillVo } from '../records/MazeSkillVo.ts';
import { MazeAvatarItemSkin } from './MazeAvatarItemSkin.ts';

/** A skill of the lord with what it does. */
export class MazeAvatarItem extends rowOf(MazeAvatarItemSkin)<MazeSkillVo> {
  private readonly clock = new SecondTick(this, () => this.tick());

  protected override childrenCreated(): void {
    this.useBtn.on('tap', () =>
      App.ControllerManager.applyFunc(ControllerConst.Maze, MazeConst.MAZE_SKILL_USE_REQ, this.data.id),
    );
  }

  protected override dataChanged(): void {
    const { name, icon, desc, openLv } = this.data;
    const isOpen = this.data.isOpen();
    this.nameLabel.text = name;
    this.iconImg.icon = icon;
    this.desLabel.text = desc;
    this.useBtn.visible = isOpen;
    this.limitLabel.visible = !isOpen;
    this.limitLabel.text = App.tr(6030, openLv);
    this.clock.start();
  }

  private tick(): void {
    const [works, rests] = [this.data.getContinuedLeft(), this.data.getCdLeft()];
    const isReady = works === 0 && rests === 0;
    this.useBtn.enabled = isReady;
    this.cdLabel.visible = !isReady && this.data.isOpen();
    this.cdLabel.look = works > 0 ? 's c good' : 's c bad';
    this.cdLabel.text = works > 0 ? App.tr(6009, `${works}s`) : App.tr(6031, `${rests}s`);
    if (isReady) this.clock.stop();
  }
}
