import { commonList } from '#common/lists/nodes.ts';
import { formatShare } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import type { LeagueController } from '../LeagueController.ts';
import { LeagueMissionItem } from './LeagueMissionItem.ts';

const captions = ['lm_font_yiji_png', 'lm_font_erji_png', 'lm_font_sanji_png', 'lm_font_siji_png', 'lm_font_wuji_png'];

interface LevelEntry {
  readonly level: number;
  readonly isChosen: boolean;
}

const LevelSkin = skin(
  { width: 104, height: 56 },
  image('groundImg', whole),
  image('captionImg', { centerX: 0, centerY: -2, height: 28 }),
);

/** A level of activity, whose benefits the player can read. */
class LevelItem extends rowOf(LevelSkin)<LevelEntry> {
  protected override dataChanged(): void {
    const { level, isChosen } = this.data;
    this.name = `level${level}`;
    this.groundImg.source = isChosen ? 'v1_img_jibieliang_png' : 'v1_img_jibiean_png';
    this.captionImg.source = captions[level - 1];
  }
}

const LeagueActTaskSkin = skin(
  { width: '100%', height: '100%' },
  group(
    { at: [38, 178, 564, 204] },
    frame('ui/panel-dark'),
    label('levelLb', { at: [18, 8, 300, 30], look: 'night b gilt' }),
    progressBar('bar', { at: [16, 42, 532, 26] }),
    rowGroup('levels', { row: LevelItem, at: [16, 78, 532, 56], flow: 'row', gap: 3 }),
    label('describeLb', { at: [18, 140, 528, 56], look: 'night s lines' }),
  ),
  commonList('list', { row: LeagueMissionItem, gap: 10, ...between(394, 0) }),
);

/** How active the alliance is, what that brings, and what members can do for it. */
export class LeagueActTaskView extends viewOf(LeagueActTaskSkin)<LeagueController> {
  protected override childrenCreated(): void {
    this.levels.on('itemTap', ({ item }: { readonly item: { readonly level: number } }) => this.choose(item.level));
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
    assign(this.bar, { maximum: need, value, label: formatShare(value, need) });
    this.list.refreshList(model.getLeagueTasks());
  }

  private choose(level: number): void {
    this.levels.data = captions.map((_, at) => ({ level: at + 1, isChosen: at + 1 === level }));
    this.describeLb.markup = LeagueConfig.getActiveDesc(level);
  }
}
