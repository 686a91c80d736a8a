import { checkFirstGift } from '#common/jumps/checkFirstGift.ts';
import { button, tapGroup } from '#common/nodes.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { between, rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup, scroller } from '#engine/scroll/nodes.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { BlessShareActActivityItem, packPrice, showPack } from './BlessShareActActivityItem.ts';

const grid = { row: BlessShareActActivityItem, width: 564, flow: 'tile', gap: 12, columns: 3 } as const;
const size = { rowWidth: 180, rowHeight: 192 } as const;

const PacksSkin = skin(
  { width: '100%', height: '100%' },
  scroller(
    { ...between(480, 84), flow: 'column', gap: 8 },
    tapGroup(
      'largeGrp',
      { width: 564, height: 120 },
      rowPanel({ source: 'ui/panel-chosen' }),
      image('largeImg', { at: [26, 10, 100] }),
      label('largeNameLb', { at: [156, 0, 260, 120], look: 'h b' }),
      label('largePriceLb', { at: [416, 0, 130, 120], look: 'r h b' }),
    ),
    rowGroup('middleGrp', { ...grid, ...size }),
    rowGroup('smallGrp', { ...grid, ...size }),
  ),
  footer(
    84,
    label({ at: [24, 12, 336, 30], look: 'night s', text: tr(20147) }),
    label({ at: [24, 42, 336, 28], look: 'night s muted', text: tr(20148) }),
    footButtons(12, button('buyBtn', { colour: 'gold', label: tr(1408) })),
  ),
);

const record = () => modelOf(ControllerConst.BlessShareAct)?.actData;

/** What top-ups bring besides. */
export class BlessShareActActivityView extends viewOf(PacksSkin) {
  protected override childrenCreated(): void {
    this.buyBtn.on('tap', () => checkFirstGift());
    this.largeGrp.on('tap', () => {
      const pack = record()?.conf[0];
      if (pack) showPack(pack);
    });
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const event = record();
    if (!event) return;
    const [large, ...others] = event.conf;
    this.buyBtn.enabled = !event.isTimeUp();
    this.largeGrp.visible = !!large;
    if (large) {
      this.largeImg.source = large.icon;
      this.largeNameLb.text = large.pn;
      this.largePriceLb.text = packPrice(large);
    }
    this.middleGrp.data = others.slice(0, 3);
    this.smallGrp.data = others.slice(3);
  }
}
