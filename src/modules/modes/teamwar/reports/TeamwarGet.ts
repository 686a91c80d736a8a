import { ItemConfig } from '#common/items/ItemConfig.ts';
import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { IconText } from '#common/items/widgets/IconText.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { starImage } from '../lobby/TeamwarChapterItem.ts';
import { TeamwarConfig } from '../TeamwarConfig.ts';
import type { TeamwarReportVo } from '../TeamwarReportVo.ts';

const TeamwarGetSkin = skin(
  { width: 564, flow: 'column', gap: 6, padding: 8 },
  rowGroup('itemGp', {
    width: 548,
    flow: 'tile',
    columns: 5,
    gap: 10,
    rowWidth: 100,
    rowHeight: 128,
    row: CommIconRender,
  }),
  group('starGp', { width: 548, flow: 'column', gap: 4 }),
);

/** What a team battle has brought, and which conditions of its stars were met. */
export class TeamwarGet extends withSkin(Component, TeamwarGetSkin) {
  constructor({ tid = 0, rps, stars }: TeamwarReportVo) {
    super();
    this.make();
    const conf = TeamwarConfig.getConfVo(tid);
    const keys = conf?.condition.split(';').map((condition) => Number(condition.split(',')[0])) ?? [];
    this.itemGp.data = ItemConfig.getDropsData2(rps?.ob, true, true);
    this.itemGp.visible = !!rps?.ob?.length;
    for (const [at, goal] of (conf?.desc.split(';') ?? []).entries()) {
      const isMet = stars[at]?.k === keys[at] && !!stars[at]?.v;
      const line = this.starGp.add(assign(new IconText(), { look: isMet ? 'b good' : 'muted' }));
      line.setIconText(starImage, goal);
      line.getIcon().grey = !isMet;
    }
  }
}
