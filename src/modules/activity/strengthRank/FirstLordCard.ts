import { IconViewType } from '#common/heads/IconViewType.ts';
import { avatarIcon } from '#common/heads/nodes.ts';
import { button } from '#common/nodes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { StrengthRankActVo } from './StrengthRankActVo.ts';

const FirstLordSkin = skin(
  { width: 564, height: 84 },
  rowPanel({ source: 'ui/panel-chosen' }),
  image({ source: 'v1_img_dengji1_png', at: [14, 17, 50, 50] }),
  avatarIcon('head', { at: [76, 12, 60, 60] }),
  label('nameLb', { at: [150, 12, 220, 30], look: 'b' }),
  label('powerLb', { at: [150, 42, 220, 28], look: 's muted' }),
  button('growBtn', { colour: 'blue', label: tr(12019), at: [386, 14, 166, 56] }),
);

/** Who leads the ranking, and how one becomes as strong as he is. */
export class FirstLordCard extends withSkin(Component, FirstLordSkin) {
  protected override childrenCreated(): void {
    this.growBtn.on('tap', () => App.ViewManager.open(ViewConst.GuideYouPlay));
  }

  show({ icId, firName, firScore }: StrengthRankActVo): void {
    this.make();
    this.head.update(Number(icId), undefined, IconViewType.ROLE);
    this.nameLb.text = firName;
    this.powerLb.text = App.tr(12015, formatStock(firScore));
  }
}
