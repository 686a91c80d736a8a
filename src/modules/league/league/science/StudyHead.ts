import { getAttrValStr } from '#common/text/attributes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { rowBar, rowSlot } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { BuffConfig } from '#modules/avatar/buff/BuffConfig.ts';
import type { LeagueScienceVo } from '../records/LeagueScienceVo.ts';
import { progressOf } from './LeagueTechItemView.ts';
import { sectionMarks, stepOf } from './SectionMarks.ts';

const StudyHeadSkin = skin(
  { width: 524, height: 216 },
  rowSlot('iconSlot', { at: [0, 0, 96] }),
  label('levelLb', { at: [116, 8, 250, 30], look: 'b' }),
  sectionMarks('marks', { at: [376, 14, 148, 30] }),
  rowBar('bar', { at: [116, 58, 408, 26] }),
  group(
    { at: [0, 110, 524, 106] },
    frame('ui/field'),
    label('descLb', { at: [20, 10, 484, 48], look: 's lines middle' }),
    label('nowLb', { at: [20, 62, 236, 34], look: 'b' }),
    label('nextLb', { at: [268, 62, 236, 34], look: 'r b good' }),
  ),
);

function effectOf(science: LeagueScienceVo, section: number): string {
  const buff = science.getBuffId(science.level, section);
  return getAttrValStr(BuffConfig.getBuffEffectValue(buff), BuffConfig.getBuffValTypeById(buff));
}

/** What a study is, how far it has come, and what it gives now and with the next section. */
class StudyHead extends withSkin(Component, StudyHeadSkin) {
  show(science: LeagueScienceVo): void {
    this.make();
    const isDone = science.getIsMaxLevel();
    this.iconSlot.rank = science.quality - 1;
    this.iconSlot.icon = science.icon;
    this.levelLb.text = stepOf(science);
    this.marks.show(science);
    this.bar.maximum = isDone ? 100 : science.getNextLvNeedExp();
    this.bar.value = isDone ? 100 : science.exp;
    this.bar.label = progressOf(science);
    this.descLb.markup = science.desc;
    this.nowLb.text = App.tr(5220, effectOf(science, science.section));
    this.nextLb.text = isDone ? '' : App.tr(5221, effectOf(science, science.section + 1));
  }
}

export const studyHead = leaf(StudyHead);
