import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { rowButton, rowPanel, rowSlot, rowTitle } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import type { TaskCount } from '../records/wire.ts';

const LeagueMissionItemSkin = skin(
  { width: 564, height: 96 },
  rowPanel({}),
  rowSlot('iconSlot'),
  rowTitle('nameLb', { at: [96, 20, 326, 28], leastScale: 0.8 }),
  label('timesLb', { at: [96, 50, 160, 24], look: 's muted' }),
  label('scoreLb', { at: [262, 50, 160, 24], look: 's good' }),
  rowButton('goBtn', { label: tr(5274) }),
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
    this.iconSlot.icon = task.icon;
    this.nameLb.text = task.name;
    this.timesLb.text = App.tr(5109, ti, task.times);
    this.scoreLb.text = App.tr(5110, task.score);
  }
}
