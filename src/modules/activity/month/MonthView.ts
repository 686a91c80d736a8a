import { button } from '#common/nodes.ts';
import { PageArrows } from '#common/paging/PageArrows.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { between, rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup, scroller } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { eventHead } from '../activity/hub/nodes.ts';
import { showCardButton, useCard } from './card.ts';
import { MonthItem } from './MonthItem.ts';

const mostCards = 8;

const MonthSkin = skin(
  { width: '100%', height: '100%' },
  eventHead('head'),
  scroller(
    'cardScroller',
    { ...between(416, 0), flow: 'column', gap: 12 },
    group(
      'zzGrp',
      { width: 564, height: 148 },
      rowPanel({ source: 'ui/panel-chosen' }),
      image('zzImg', { at: [20, 26, 96] }),
      label('zzNameLb', { at: [136, 12, 270, 30], look: 'b' }),
      label('zzDes1Lb', { at: [136, 44, 270, 46], look: 's muted lines', mostLines: 2 }),
      line(
        { left: 136, width: 270, top: 92, height: 28, align: 'start' },
        label('zzDes2Lb', { look: 's' }),
        image({ source: 'v1_img_yuanbao_png', width: 24 }),
      ),
      label('zzTimeLb', { at: [416, 28, 132, 26], look: 'c s muted', text: tr(20262) }),
      button('zzBtn', { at: [416, 62, 132, 56] }),
    ),
    rowGroup('cards', { row: MonthItem, width: 564, flow: 'tile', columns: 3, gap: 12, rowWidth: 180, rowHeight: 332 }),
  ),
);

const record = () => modelOf(ControllerConst.Month)?.actData;

/** The page of the event: the card without an end, and below it those that last some days. */
export class MonthView extends viewOf(MonthSkin) {
  protected override _resGroup = 'release_10005';

  protected override childrenCreated(): void {
    new PageArrows(this.cardScroller);
    this.zzBtn.on('tap', () => {
      const card = record()?.zzCard;
      if (card) useCard(card);
    });
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const event = record();
    if (!event) return;
    const { zzCard, confs } = event;
    this.head.show(event, App.tr(7746));
    this.zzGrp.visible = !!zzCard;
    if (zzCard) {
      this.zzImg.source = zzCard.icon;
      this.zzNameLb.text = zzCard.name;
      this.zzDes1Lb.markup = zzCard.des1;
      this.zzDes2Lb.text = zzCard.des2;
      showCardButton(this.zzBtn, zzCard);
    }
    this.cards.data = confs.slice(0, mostCards);
  }
}
