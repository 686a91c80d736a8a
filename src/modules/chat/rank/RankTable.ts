import { commonList } from '#common/lists/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { ItemRankView } from './ItemRankView.ts';
import { rankColumns } from './RankColumns.ts';
import type { RankEntry } from './RankPages.ts';
import { ranking } from './ranking.ts';

const RankTableSkin = skin(
  {},
  group(
    { left: 0, right: 0, top: 0, height: 36 },
    frame('ui/plate'),
    rankColumns('titles', { left: 4, right: 4, top: 0, bottom: 0, look: 'c x b night gilt' }),
  ),
  commonList('list', { row: ItemRankView, left: 0, right: 0, top: 48, bottom: 0 }),
  group(
    'noneGp',
    { left: 0, right: 0, top: 60, height: 300, visible: false },
    image({ source: 'empty/heroes', centerX: 0, top: 0, width: 400, height: 250 }),
    label({ left: 0, right: 0, top: 256, height: 36, look: 'h c', text: tr(7127) }),
  ),
);

/**
 * The headings and the rows of one ranking.
 *
 *     rankTable('table', { rankType: RankIds.ARENA, ...between(480) })   // in the layout
 *
 *     this.table.onMore = () => this.applyFunc(ArenaConst.ARENA_LOOK_RANK_REQ);
 *     this.table.show(entries);
 */
class RankTable extends withSkin(Component, RankTableSkin) {
  /** The player wants to see more: once for each drag, when the list has come to rest. */
  onMore: (() => unknown) | undefined;
  /** Only a pull past the end asks for more. */
  onlyAtEnd = false;

  set rankType(type: number) {
    this.make();
    this.titles.show(type, ({ title }) => title);
  }

  protected override childrenCreated(): void {
    const { list } = this;
    list.setListEndCallback(() => this.onMore?.());
    list.setIsCanCallback(false);
    list.setListMoveCallBack(() => list.setIsCanCallback(!this.onlyAtEnd || list.getIsBottom()));
  }

  /** Before the ranking `hasCome` nobody knows whether it is empty. */
  show(entries: readonly RankEntry[], hasCome = (ranking()?.tp ?? -1) !== -1): void {
    this.list.refreshList(entries);
    this.noneGp.visible = entries.length === 0 && hasCome;
  }
}

export const rankTable = leaf<RankTable, { rankType?: number; onlyAtEnd?: boolean }>(RankTable);
