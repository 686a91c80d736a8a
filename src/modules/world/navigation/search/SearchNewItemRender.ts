import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { avatarIcon } from '#common/heads/nodes.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { highLine, highTitle, rowButton, rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { SearchKind } from '#framework/ids/SearchKind.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { jumpToTile } from '../../world/askWorld.ts';
import { dotRowOf } from '../../world/mapObjects.ts';
import { WorldUtils } from '../../world/WorldUtils.ts';
import type { SearchDotVo } from './foundRows.ts';

const SearchNewItemSkin = skin(
  { width: 524, height: 96 },
  rowPanel('bgImg', {}),
  avatarIcon('npcIcon', { at: [12, 12, 72, 72] }),
  image('resImg', { at: [0, 10, 100, 76] }),
  highTitle('nameLb', { left: 102, width: 290 }),
  highLine('posLb', { left: 102, width: 130 }),
  highLine('timeLb', { left: 232, width: 160 }),
  rowButton('goBtn', { left: 400, width: 112, label: tr(21363) }),
);

export class SearchNewItemRender extends rowOf(SearchNewItemSkin)<SearchDotVo> {
  protected override childrenCreated(): void {
    for (const part of [this.bgImg, this.goBtn]) part.on('tap', this.go, this);
  }

  protected override dataChanged(): void {
    const { t, id, x, y, tab, seconds } = this.data;
    const row = dotRowOf(t, id);
    const isSite = tab === SearchKind.mind;
    fingerWaitsAt(this.bgImg, this.index === 0 && 'world_search_btn');
    this.resImg.visible = isSite;
    this.npcIcon.visible = !isSite;
    if (isSite) this.resImg.source = WorldUtils.getSearchData(row?.type ?? 0).source;
    else this.npcIcon.setNpcIconByNpcID(Number(row?.group));
    this.nameLb.text = App.tr(1038, row?.name ?? '', row?.level ?? '');
    this.posLb.text = App.tr(5184, x, y);
    this.timeLb.text = App.tr(3313, DateUtils.formatByType(1000 * seconds, 5));
  }

  private go(): void {
    const { x, y, tab } = this.data;
    fingerTapped('world_search_btn');
    jumpToTile(x, y, tab === SearchKind.mind ? ViewDotType.mine : ViewDotType.rebel);
  }
}
