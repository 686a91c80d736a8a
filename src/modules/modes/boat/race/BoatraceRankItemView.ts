/*
 * Draws one row of a ranking: a place, the names that share it and their time. The first three
 * places get a medal picture, later ones a number.
 */
import { DateUtils } from '#common/time/DateUtils.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';

const BoatraceRankItemSkin = skin(
  { width: 256, height: 44 },
  frame('ui/plate'),
  image('rankImg', { at: [6, 6, 32, 32] }),
  label('rankLabel', { at: [4, 0, 36, 44], look: 'c night s b' }),
  label('nameLabel', { at: [44, 4, 206, 22], look: 'night x' }),
  label('scoreLabel', { at: [44, 22, 206, 20], look: 'night x gilt' }),
);

/** Who shares a place, and with what time. */
interface BoatraceRankRow {
  /**
   * Counts from 1, as the medal pictures are numbered 1 to 3.
   */
  readonly r: number;
  /**
   * In seconds.
   */
  readonly t: number;
  readonly names: readonly string[];
}

export class BoatraceRankItemView extends rowOf(BoatraceRankItemSkin)<BoatraceRankRow> {
  protected override dataChanged(): void {
    const { r, t, names } = this.data;
    const hasMedal = r <= 3;
    // Picture and number are both set each time, one of them to empty, so that a row given new
    // data keeps nothing of the old: going from place 3 to 4 clears the medal and writes 4.
    this.rankImg.source = hasMedal ? `v1_font_dj${r}_png` : '';
    this.rankLabel.text = hasMedal ? '' : r;
    this.nameLabel.text = names.join(', ');
    // Seconds become milliseconds here: 131 is passed on as 131000.
    this.scoreLabel.text = DateUtils.formatByType(1000 * t, 5);
  }
}
