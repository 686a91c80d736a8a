import { product } from '#common/text/decimals.ts';
import { formatCount } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { AvatarUtil } from '../AvatarUtil.ts';
import type { DetailRow } from '../config/rows.ts';
import { AvatarDetailValueSkin } from './AvatarDetailSkin.ts';

const percentage = 1;

/** One of the lord's values. */
export class AvatarDetailValue extends rowOf(AvatarDetailValueSkin)<DetailRow> {
  protected override dataChanged(): void {
    const { id, name, showtype } = this.data;
    const value = AvatarUtil.getAvatarDetailVal(id);
    this.nameLb.text = name;
    this.valueLb.text =
      showtype === percentage ? `${StringUtils.cutOffNum(product(value, 100), 0.1)}%` : formatCount(Math.floor(value));
  }
}
