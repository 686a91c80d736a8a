import { commonList } from '#common/lists/nodes.ts';
import { formatShare } from '#common/text/numbers.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { onStage } from '#engine/layout/furniture/blocks.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import type { LeagueController } from '../LeagueController.ts';
import { LeagueMissionItem } from './LeagueMissionItem.ts';

const [first, step, size, highest] = [30, 110, 64, 5];

interface LevelEntry {
  readonly level: number;
  readonly isReached: boolean;
  readonly isChosen: boolean;
}

const LevelSkin = skin(
  { width: size, height: size },
  image('glowImg', { source: 'ui/medal-glow', centerX: 0, centerY: 0, width: 98 }),
  image('groundImg', whole),
  label('levelLb', { ...whole, bottom: 2 }),
);

/** A level of activity, whose benefits the player can read. */
class LevelItem extends rowOf(LevelSkin)<LevelEntry> {
  protected override dataChanged(): void {
    const { level, isReached, isChosen } = this.data;
    this.name = `level${level}`;
    this.glowImg.visible = isChosen;
    this.groundImg.source = isReached ? 'ui/medal-gold' : 'ui/medal-night';
    this.levelLb.text = level;
    this.levelLb.look = isReached ? 'c b' : 'c b night muted';
  }
}

const LeagueActTaskSkin = skin(
  { width: '100%', height: '100%' },
  onStage(
    'stage/feast',
    { top: 176, height: 252 },
    fill({ colour: '#0f1c24', alpha: 0.5, ...whole }),
    label('levelLb', { at: [0, 6, 564, 40], look: 'c title' }),
    fill({ at: [first + size / 2, 87, step * (highest - 1), 14], colour: '#28434f' }),
    fill('wayFill', { at: [first + size / 2, 90, 0, 8], colour: '#e0a53c' }),
    rowGroup('levels', { row: LevelItem, at: [first, 62, 504, size], flow: 'row', gap: step - size }),
    iconLabel('scoreLb', { centerX: 0, top: 126, height: 28, icon: 'icon/flower', iconSize: 26, look: 'lit s' }),
    group(
      { at: [10, 158, 544, 84] },
      frame('ui/panel-dark'),
      label('describeLb', { left: 16, right: 16, centerY: 0, look: 'night s lines' }),
    ),
  ),
  commonList('list', { row: LeagueMissionItem, gap: 8, ...between(438, 0) }),
);

/** How active the alliance is, what that brings, and what members can do for it. */
export class LeagueActTaskView extends viewOf(LeagueActTaskSkin)<LeagueController> {
  private chosen = 1;

  protected override childrenCreated(): void {
    this.levels.on('itemTap', ({ item }: { readonly item: { readonly level: number } }) => this.choose(item.level));
  }

  override *drawAhead(): Generator<void> {
    this.choose(this.controller.model.getLeagueActLv());
    this.updateByModel();
    yield* this.list.fillAhead(this.controller.model.getLeagueTasks());
  }

  override open(): void {
    super.open();
    this.choose(this.controller.model.getLeagueActLv());
    this.list.scrollToTop();
    this.updateByModel();
  }

  override dataReloaded(): void {
    this.updateByModel();
  }

  override updateByModel(): void {
    const { model } = this.controller;
    const level = model.getLeagueActLv();
    const need = LeagueConfig.getNeedScoreByLv(level) ?? 0;
    const value = Math.min(need, Math.max(0, model.getLeagueActVal()));
    this.levelLb.text = App.tr(5108, level);
    this.scoreLb.text = formatShare(value, need);
    this.wayFill.width = step * Math.min(highest - 1, level - 1 + (need > 0 ? value / need : 0));
    this.showLevels();
    this.list.refreshList(model.getLeagueTasks());
  }

  private choose(level: number): void {
    this.chosen = level;
    this.showLevels();
    this.describeLb.markup = LeagueConfig.getActiveDesc(level);
  }

  private showLevels(): void {
    const reached = this.controller.model.getLeagueActLv();
    this.levels.data = Array.from({ length: highest }, (_, at) => ({
      level: at + 1,
      isReached: at < reached,
      isChosen: at + 1 === this.chosen,
    }));
  }
}
