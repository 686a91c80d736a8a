import { fingerAt } from '#common/guide.ts';
import { formatCount } from '#common/text/numbers.ts';
import { rowBar, rowPanel, rowSlot } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import type { LeagueScienceVo } from '../records/LeagueScienceVo.ts';
import { sectionMarks, stepOf } from './SectionMarks.ts';

const LeagueTechnologyItemSkin = skin(
  { width: 564, height: 128 },
  rowPanel({}),
  rowSlot('iconSlot', { at: [14, 20, 88] }),
  label('nameLb', { at: [118, 12, 270, 28], look: 'b' }),
  label('levelLb', { at: [118, 44, 210, 26], look: 's muted' }),
  sectionMarks('marks', { at: [334, 48, 160, 30] }),
  rowBar('bar', { at: [118, 84, 420, 26] }),
  image('recommendImg', { source: 'icon/star', right: 16, top: 14, width: 44, height: 44 }),
);

/** Progress of a study; a complete one has no number. */
export const progressOf = (science: LeagueScienceVo): string =>
  App.tr(
    5309,
    science.getIsMaxLevel() ? 'MAX' : `${formatCount(science.exp)}/${formatCount(science.getNextLvNeedExp())}`,
  );

/** A study of the alliance, and how far it has come. */
export class LeagueTechItemView extends rowOf(LeagueTechnologyItemSkin)<LeagueScienceVo> {
  protected override dataChanged(): void {
    const science = this.data;
    const isDone = science.getIsMaxLevel();
    this.name = `science${science.id}`;
    fingerAt(this, this.index === 0 && 'league_tnolyfirst_btn');
    this.iconSlot.rank = science.quality - 1;
    this.iconSlot.icon = science.icon;
    this.nameLb.text = App.tr(5307, science.name);
    this.levelLb.text = stepOf(science);
    this.marks.show(science);
    this.bar.maximum = isDone ? 100 : science.getNextLvNeedExp();
    this.bar.value = isDone ? 100 : science.exp;
    this.bar.label = progressOf(science);
    this.recommendImg.visible = science.isRecommend;
  }
}
