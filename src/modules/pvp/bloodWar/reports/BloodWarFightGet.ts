import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import type { ChallengeFightRepotRes } from '../records/ChallengeFightRepotRes.ts';

const GetSkin = skin(
  { width: 564 },
  rowPanel({}),
  label('lbTotal', { at: [24, 10, 250, 32], look: 'b' }),
  label('lbJg', { at: [290, 10, 250, 32], look: 'r b' }),
  rowGroup('items', { row: CommIconRender, flow: 'row', gap: 12, rowWidth: 104, rowHeight: 126, centerX: 0, top: 48 }),
);

/** Score, stars and things that a fight has brought. */
export class BloodWarFightGet extends withSkin(Component, GetSkin) {
  constructor({ itl, star, ob }: ChallengeFightRepotRes) {
    super();
    this.make();
    this.height = ob.length > 0 ? 190 : 50;
    this.lbTotal.text = App.tr(7834, itl);
    this.lbJg.text = App.tr(7835, star);
    this.items.data = ob.map(({ k: id, v: c }) => ({ item: { id, c }, showNum: true, showName: true }));
  }
}
