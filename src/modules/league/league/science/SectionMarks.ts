import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { leaf } from '#engine/layout/node.ts';
import type { LeagueScienceVo } from '../records/LeagueScienceVo.ts';

/** From one mark to the next. */
const step = 33;
/** Where the middle of the first mark is. */
const middle = 14;

const lookOf = (at: number, section: number) =>
  at < section ? 'v1_img_jindu_png' : at === section ? 'v1_img_jindu2_png' : 'v1_img_jindukong_png';

/** The sections of a study's level: those that are done, the one that members donate to, and those to come. */
class SectionMarks extends Group {
  private readonly marks: Image[] = [];
  private readonly pointer = this.add(
    assign(new Image('v1_img_jiantou2_png'), { width: 9, rotation: -90, anchorX: '50%', anchorY: '50%', y: 28 }),
  );

  show(science: LeagueScienceVo): void {
    const { section } = science;
    const count = science.getCurMaxSection();
    while (this.marks.length < count) this.marks.push(this.add(new Image()));
    for (const [at, mark] of this.marks.entries()) {
      mark.visible = at < count;
      if (mark.visible) assign(mark, { source: lookOf(at, section), x: at * step });
    }
    // The last level of a finished study has no mark to point at.
    this.pointer.visible = section < count;
    this.pointer.x = section * step + middle;
  }
}

export const sectionMarks = leaf(SectionMarks);
