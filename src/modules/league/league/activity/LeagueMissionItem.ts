import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { assign } from '#engine/assign.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { rowBar, rowButton, rowDone, rowPanel, rowTitle } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import type { TaskCount } from '../records/wire.ts';

const LeagueMissionItemSkin = skin(
  { width: 564, height: 90 },
  rowPanel({}),
  image({ source: 'ui/medal-silk', at: [10, 11, 66] }),
  image('iconImg', { at: [22, 21, 42] }),
  rowTitle('nameLb', { at: [90, 8, 340, 32], leastScale: 0.8 }),
  rowBar('bar', { at: [90, 46, 250, 28], colour: 'gold' }),
  iconLabel('scoreLb', { at: [350, 46, 84, 28], icon: 'icon/flower', iconSize: 26, look: 'b good' }),
  rowButton('goBtn', { at: [442, 18, 110, 54], label: tr(5274) }),
  rowDone('fullLb', { at: [432, 18, 120, 54], text: tr(20551) }),
);

/** A task for which all members earn activity together. */
export class LeagueMissionItem extends rowOf(LeagueMissionItemSkin)<TaskCount> {
  protected override childrenCreated(): void {
    this.goBtn.on('tap', () => {
      const task = LeagueConfig.getLeagueMission(this.data.id);
      if (task) ShowUtils.jumpToDlg(task.linked);
    });
  }

  protected override dataChanged(): void {
    const { id, ti } = this.data;
    const task = LeagueConfig.getLeagueMission(id);
    if (!task) return;
    this.name = `task${id}`;
    this.iconImg.source = task.icon;
    this.nameLb.text = task.name;
    const isFull = ti >= task.times;
    assign(this.bar, { maximum: task.times, value: ti, label: App.tr(5109, Math.min(ti, task.times), task.times) });
    this.nameLb.look = isFull ? 'b muted' : 'b';
    this.goBtn.visible = !isFull;
    this.fullLb.visible = isFull;
    this.scoreLb.text = App.tr(5110, task.score);
  }
}
