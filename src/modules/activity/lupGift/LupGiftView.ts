import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { MoneyPackView } from '../offers/MoneyPackView.ts';
import type { LevelPackRow } from './LupGiftVo.ts';

export class LupGiftView extends MoneyPackView<LevelPackRow> {
  protected override _resGroup = 'release_lupGift';
  protected readonly module = ControllerConst.LupGift;
  protected readonly picture = 'v1_bg_zgsjlb_png';

  protected levelOf({ target }: LevelPackRow): string {
    return App.tr(21353, target);
  }
}
