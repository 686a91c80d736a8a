import type { Drop } from '#common/items/drops.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { TurntableBody } from './messages.ts';

export class TurntableVo extends ActivityVo {
  /** Single spins that the lord has had, and how many of them are free. */
  t = 0;
  f = 0;
  one: Reward | undefined;
  ten: Reward | undefined;
  items: readonly Reward[] = [];

  override updateData(body: TurntableBody): void {
    super.updateData(body);
    this.t = body.t ?? this.t;
    this.f = body.f ?? this.f;
    this.one = body.one ?? this.one;
    this.ten = body.ten ?? this.ten;
    this.items = body.items ?? this.items;
  }

  /** What every spin brings besides. */
  getDrops(): readonly Drop[] {
    return ItemConfig.getDropById(Number.parseInt(String(this.otherParam), 10));
  }
}
