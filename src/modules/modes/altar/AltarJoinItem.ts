import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AltarConfig } from './AltarConfig.ts';
import type { AltarType } from './AltarConst.ts';

const AltarJoinItemSkin = skin(
  { width: 564, height: 190 },
  group(
    { ...whole, clip: true, clipCorner: 8 },
    image('img', { ...whole }),
    fill('rectMask', { colour: '#0f1c24', alpha: 0.62, ...whole }),
    label('nameLab', { at: [24, 26, 300, 40], look: 'title', size: 28, align: 'left' }),
    label('lab', { at: [24, 70, 300, 92], look: 'lit lines', mostLines: 4 }),
  ),
);

/** An altar with the time for which it stays open, or with what it is about. */
export class AltarJoinItem extends rowOf(AltarJoinItemSkin)<AltarType> {
  private readonly clock = new Ticker(this, (left) => {
    this.rectMask.visible = left === 0;
    this.lab.markup =
      left > 0
        ? App.tr(20465, DateUtils.formatByType(1000 * left, 13))
        : (AltarConfig.getChapterData(this.data)?.desc ?? '');
  });

  protected override dataChanged(): void {
    const altar = AltarConfig.getChapterData(this.data);
    this.img.source = altar?.backpic ?? '';
    this.nameLab.text = altar?.name ?? '';
    this.clock.start(modelOf(ControllerConst.Altar)?.getTime(this.data) ?? new Countdown(0));
  }
}
