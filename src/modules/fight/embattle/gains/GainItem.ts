import { fingerAt } from '#common/guide.ts';
import type { BuffItemRow } from '#common/items/ItemRow.ts';
import { itemIcon } from '#common/items/nodes.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { timer } from '#engine/layout/furniture/blocks.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';

const GainItemSkin = skin(
  { width: 524, height: 96 },
  rowPanel({}),
  itemIcon('icon', { canTouch: false, showNum: false, at: [12, 12, 72, 72] }),
  group(
    'wordsGp',
    { left: 96, top: 8, bottom: 10, width: 372, flow: 'column' },
    label('nameLb', { height: 28, look: 'b' }),
    label('descLb', { width: 372, look: 's muted lines', mostLines: 2 }),
  ),
  timer('timeLb', { right: 14, top: 8, look: 's good b' }),
  image('nextImg', { source: 'ui/sign-next', at: [474, 46, 36, 36] }),
);

/** A boost, and how long it still works. */
export class GainItem extends rowOf(GainItemSkin)<BuffItemRow> {
  override touchEnabled = true;
  private readonly clock = new Ticker(this, (left) => {
    const runs = left > 0;
    this.timeLb.visible = runs;
    this.wordsGp.align = runs ? 'start' : 'center';
    this.nameLb.maxWidth = runs ? 220 : 372;
    this.nextImg.top = runs ? 46 : 30;
    this.timeLb.text = App.tr(3234, DateUtils.formatByType(1000 * left, 1));
  });

  protected override childrenCreated(): void {
    this.on('tap', () => App.SoundManager?.playEffect(SoundConst.button_effect));
  }

  protected override dataChanged(): void {
    const { id, name, desc = '' } = this.data;
    fingerAt(this, this.index === 0 && 'GainViewOne');
    this.icon.showData(this.data);
    this.nameLb.text = name;
    this.descLb.text = desc;
    this.clock.start(new Countdown((modelOf(ControllerConst.Buff)?.getBuffItemRemainCd(id) ?? 0) / 1000));
  }
}
