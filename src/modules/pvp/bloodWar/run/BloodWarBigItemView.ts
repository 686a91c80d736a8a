import { toNumbers } from '#common/cells/pairs.ts';
import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import type { CircleItem, CircleList } from '#common/lists/CircleList.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import { ChallengeConfig, type ChapterRow } from '../ChallengeConfig.ts';

export const chapterCard = { width: 413, height: 799 } as const;

const BloodWarBigItemSkin = skin(
  chapterCard,
  frame('ui/popup'),
  group(
    { at: [16, 16, 381, 400], clip: true, clipCorner: 8 },
    image('placeImg', whole),
    image({ source: 'ui/shade-foot', left: 0, right: 0, bottom: 0, height: 160 }),
    label('lbName', { left: 0, right: 0, bottom: 44, height: 46, look: 'title', size: 34 }),
    label('lbLevel', { left: 0, right: 0, bottom: 14, height: 28, look: 'lit c' }),
  ),
  label('lbPro', { at: [16, 428, 381, 34], look: 'c night b gilt' }),
  image({ source: 'ui/rule', at: [46, 464, 320, 16] }),
  label('lbTip', { at: [16, 484, 381, 28], look: 'c night s muted', text: tr(7812) }),
  rowGroup('dgItem', {
    row: CommIconRender,
    flow: 'tile',
    columns: 3,
    gap: 6,
    rowWidth: 112,
    rowHeight: 126,
    centerX: 0,
    top: 522,
  }),
  fill('maskImg', { colour: '#0f1c24', alpha: 0.6, ...whole }),
  group('clickGp', { ...whole, touchEnabled: true }),
);

/** The card of a chapter. */
export class BloodWarBigItemView extends withSkin(Component, BloodWarBigItemSkin) implements CircleItem {
  private chapter = 0;
  private cards: CircleList | undefined;

  protected override childrenCreated(): void {
    this.clickGp.on('tap', () => this.cards?.jumpToNearly(this.chapter));
  }

  show({ id, name, openlv, showdrop }: ChapterRow, cleared: number, cards: CircleList): void {
    this.make();
    this.chapter = id;
    this.cards = cards;
    this.placeImg.source = `mode/bloodWar-${id}`;
    this.lbName.text = App.tr(7810, name);
    this.lbLevel.text = App.tr(7811, openlv);
    this.lbPro.text = App.tr(7813, cleared, Object.keys(ChallengeConfig.getBaseDataByBigId(id)).length);
    this.dgItem.data = toNumbers(showdrop, ';').map((item) => ({ item: { id: item, c: 1 }, showName: true }));
    this.onSelect();
  }

  onSelect(): void {
    this.maskImg.visible = this.chapter !== this.cards?.getCurrentIndex();
  }
}
