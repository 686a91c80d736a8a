import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import type { Pair } from '../cells/pairs.ts';
import { DataIdKind } from '../items/DataIdKind.ts';
import { ItemConfig } from '../items/ItemConfig.ts';
import { CommIconRender } from '../items/icons/CommIconRender.ts';
import { tapGroup } from '../nodes.ts';
import { showPrizes } from './showPrizes.ts';

const gap = 5;

const RewardSlotsSkin = skin(
  {},
  tapGroup(
    'restBtn',
    { visible: false },
    image({ source: 'ui/slot-free', ...whole }),
    label('restLb', { ...whole, look: 'c h' }),
  ),
);

type Reward = Readonly<Pair> & { readonly eq?: object };

/** Rewards side by side, as high as their room. Where not all fit, the last place says how many are left, and shows them. */
class RewardSlots extends withSkin(Component, RewardSlotsSkin) {
  private readonly icons: CommIconRender[] = [];
  private rewards: readonly Reward[] = [];

  protected override childrenCreated(): void {
    this.restBtn.on('tap', () => showPrizes(this.rewards));
  }

  /** `eq`: the server's record of a piece of gear. */
  show(rewards: readonly Reward[]): void {
    this.make();
    this.rewards = rewards;
    const side = Number(this.wishedHeight);
    const places = Math.floor((Number(this.wishedWidth) + gap) / (side + gap));
    const isFull = rewards.length > places;
    const shown = isFull ? rewards.slice(0, places - 1) : rewards;
    const place = (at: number) => ({ left: at * (side + gap), top: 0, width: side, height: side });
    for (const icon of this.icons.splice(shown.length)) icon.destroy();
    shown.forEach(({ k: id, v: c, eq }, at) => {
      this.icons[at] ??= this.add(new CommIconRender());
      const icon = assign(this.icons[at], place(at));
      const { item, serverVo } = icon.data ?? {};
      // Rows are filled at every notice of their model, and mostly with the same.
      if (item?.id !== id || item.c !== c || serverVo !== eq)
        icon.data = {
          item: { id, c },
          showNum: ItemConfig.getDataIdKind(id) !== DataIdKind.BUFF,
          showLeftIcon: true,
          serverVo: eq,
        };
    });
    assign(this.restBtn, { visible: isFull, ...place(places - 1) });
    this.restLb.text = `+${rewards.length - shown.length}`;
  }
}

/** `rewardSlots('listGrp', { at: [14, 46, 400, 76] })` in the layout of a row, `this.listGrp.show(rewards)` in its class. */
export const rewardSlots = leaf(RewardSlots);
