import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { MazeSkillSkin } from '../main/MazeSkillSkin.ts';
import type { MazeSkillVo } from '../records/MazeSkillVo.ts';

const scale = 0.6;

/** A skill of a hero. A tap tells what it does. */
export class MazeSkillRender extends rowOf(MazeSkillSkin)<MazeSkillVo> {
  protected override childrenCreated(): void {
    this.scale = scale;
    this.clickGp.on('tap', () => App.ViewManager.open(ViewConst.MazeInfo, this.data));
  }

  protected override dataChanged(): void {
    const isOpen = this.data.isOpen();
    this.icon.source = this.data.icon;
    this.nameLabel.visible = false;
    this.contGrp.grey = !isOpen;
    this.lvGrp.visible = !isOpen;
    this.desLabel.text = App.tr(6032, this.data.openLv);
    this.desLabel.size = 26;
  }
}
