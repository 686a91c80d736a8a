/*
 * Lists captured heroes as a grid of icons in a panel whose height is fixed once, in the
 * constructor. `scrollerFinish` is handed on to the list.
 */
import { commonList } from '#common/lists/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { type HeroCell, HeroIconView } from '#modules/hero/widgets/HeroIconView.ts';
import { rowOfFighter } from '../../../fights/Fighter.ts';
import type { FighterVo } from '../../../records/FighterVo.ts';

const inRow = 4;

const MailReportJailItemSkin = skin(
  { width: 564 },
  rowPanel({}),
  commonList('listGp', {
    row: HeroIconView,
    tileLayout: true,
    itemWidth: 100,
    itemHeight: 116,
    horizontalGap: 41,
    verticalGap: 4,
    left: 20,
    right: 20,
    top: 8,
    bottom: 8,
  }),
);

/** A captive is shown as his table knows him. */
function cellOf(fighter: FighterVo): HeroCell[] {
  // A fighter without a row gives an empty array, which `flatMap` drops from the list.
  const row = rowOfFighter(fighter);
  return row ? [{ ...row, id: fighter.getId(), level: fighter.getLv(), showName: true }] : [];
}

/** The heroes who were captured in a fight. */
export class MailReportJailItem extends withSkin(Component, MailReportJailItemSkin) {
  constructor(captives: readonly FighterVo[]) {
    super();
    this.make();
    // One row needs 116 + 8 + 8 = 132. From five captives on there are two: 2 * 116 + 4 + 16 =
    // 252.
    this.height = captives.length > inRow ? 252 : 132;
    this.listGp.refreshList(captives.flatMap(cellOf));
  }

  scrollerFinish(): void {
    this.listGp.scrollerFinish();
  }
}
