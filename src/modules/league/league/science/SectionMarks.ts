import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { leaf } from '#engine/layout/node.ts';
import { App } from '#framework/App.ts';
import type { LeagueScienceVo } from '../records/LeagueScienceVo.ts';

/** From one mark to the next. */
const step = 33;

const lookOf = (at: number, section: number) =>
  at < section ? 'v1_img_jindu_png' : at === section ? 'v1_img_jindu2_png' : 'v1_img_jindukong_png';

/** The sections of a study's level: those that are done, the one that members donate to, and those to come. */
class SectionMarks extends Group {
  private readonly marks: Image[] = [];

  show(science: LeagueScienceVo): void {
    const { section } = science;
    const count = science.getCurMaxSection();
    while (this.marks.length < count) this.marks.push(this.add(new Image()));
    for (const [at, mark] of this.marks.entries()) {
      mark.visible = at < count;
      if (mark.visible) assign(mark, { source: lookOf(at, section), x: at * step });
    }
  }
}

/** The level, and which of its sections members donate to. */
export function stepOf(science: LeagueScienceVo): string {
  const [level, count] = [App.tr(5308, science.level), science.getCurMaxSection()];
  // The last level of a finished study has no section left.
  if (science.section >= count) return level;
  const step = App.tr('第{0}步，共{1}步', science.section + 1, count);
  return `${level} · ${step}`;
}

export const sectionMarks = leaf(SectionMarks);
