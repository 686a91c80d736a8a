import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { MoneyPackView } from '../offers/MoneyPackView.ts';
import type { ChapterPackRow } from './DcpGiftVo.ts';

export class DcpGiftView extends MoneyPackView<ChapterPackRow> {
  protected override _resGroup = 'release_dcpGift';
  protected readonly module = ControllerConst.DcpGift;
  protected readonly picture = 'v1_bg_zytglb_png';

  protected levelOf({ text }: ChapterPackRow): string {
    return App.tr(5533, text);
  }
}
