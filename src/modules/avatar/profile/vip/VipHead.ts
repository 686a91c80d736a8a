import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { AvatarConfig } from '../AvatarConfig.ts';
import type { AvatarInfo } from '../messages.ts';
import { VipHeadSkin } from './VipHeadSkin.ts';

/** The lord's VIP level, and how far it is to the next. */
export class VipHead extends withSkin(Component, VipHeadSkin) {
  show({ v, vp }: Pick<AvatarInfo, 'v' | 'vp'>): void {
    const highest = AvatarConfig.getMaxVip();
    const next = Math.min(v + 1, highest);
    const needed = AvatarConfig.getVipInfo(next)?.exp ?? 0;
    this.vipImg.source = AvatarConfig.getVipIcon(v);
    this.nextLb.text = v < highest ? App.tr(10374, formatCount(needed - vp), next) : App.tr(10375);
    assign(this.vipBar, {
      maximum: needed,
      value: vp,
      label: App.tr(10389, formatCount(vp), formatCount(needed)),
    });
  }
}
