import { formatStock } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { lord } from '#modules/avatar/profile/config/tables.ts';
import { WorldConfig } from '#modules/world/world/WorldConfig.ts';
import { beat } from '../beat.ts';
import { ProsperityBarSkin } from './ProsperityBarSkin.ts';

/** How the city thrives. Enemies who sack it lower that, down to where it burns. */
export class ProsperityBar extends withSkin(Component, ProsperityBarSkin) {
  protected override childrenCreated(): void {
    this.on('tap', () => App.ViewManager.open(ViewConst.AvatarProsperityView));
  }

  refresh(): void {
    const { pro = 0, pm = 0 } = lord() ?? {};
    const burns = pro < Number(WorldConfig.getInitValue('firePercent')) * pm;
    assign(this.richBar, { maximum: pm, value: pro, colour: burns ? 'red' : 'lake' });
    this.lbRich.textFlow = StringUtils.formatTextFlow(App.tr(burns ? 1620 : 1626, formatStock(pro), formatStock(pm)));
    this.warn(pro < pm);
  }

  private warn(on: boolean): void {
    if (on === this.redImg.visible) return;
    this.redImg.visible = on;
    Tween.remove(this.redImg);
    if (on) Tween.get(this.redImg, { loop: true, interval: beat }).to({ alpha: 0.5 }, 750).to({ alpha: 1 }, 750);
  }

  override destroy(): void {
    Tween.remove(this.redImg);
    super.destroy();
  }
}
