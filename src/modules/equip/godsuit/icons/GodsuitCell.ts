import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { WearCellSkin } from '../../widgets/WearCellSkin.ts';
import type { GodsuitVo } from '../GodsuitVo.ts';
import { GodsuitIcon } from './GodsuitIcon.ts';

/** A spare piece in a list, which hears the taps. */
export class GodsuitCell extends rowOf(WearCellSkin(GodsuitIcon))<GodsuitVo> {
  override touchEnabled = true;
  override touchChildren = false;

  protected override dataChanged(): void {
    this.icon.data = this.data;
  }
}
