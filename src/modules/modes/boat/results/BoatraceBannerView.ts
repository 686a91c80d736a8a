import { button, tapGroup } from '#common/nodes.ts';
import { assign } from '#engine/assign.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { WarHallConfig } from '../../warhall/WarHallConfig.ts';
import { WarPlayConst } from '../../warhall/WarHallConst.ts';
import type { DragonBoatController } from '../DragonBoatController.ts';

/** Right below the strip of news, and so small that it covers no button round the middle of the world map. */
const [top, width, height] = [184, 250, 96];

const BoatraceBannerViewSkin = skin(
  { width: '100%', height: '100%' },
  group(
    'bannerGp',
    { right: -width, top, width, height, touchEnabled: true },
    frame('ui/popup'),
    image('iconImg', { at: [9, 16, 64, 64] }),
    label('titleLb', { at: [78, 7, 114, 32], look: 'gilt h' }),
    button('goBtn', { colour: 'gold', label: tr(5149), at: [76, 40, 112, 48] }),
    tapGroup('cancelBtn', { at: [190, 0, 60, 60] }, image({ source: 'ui/sign-close', at: [10, 4, 44] })),
  ),
);

/** Milliseconds for which it stays. */
const stay = 30_000;
/** Milliseconds of its way in and out. */
const slide = 1500;

/** Tells wherever the lord is that a race has opened. Its layer keeps views open, so it hides by itself. */
export class BoatraceBannerView extends viewOf(BoatraceBannerViewSkin)<DragonBoatController> {
  protected override childrenCreated(): void {
    this.cancelBtn.on('tap', this.leave, this);
    this.goBtn.on('tap', () => {
      this.hide();
      App.ViewManager.open(ViewConst.BoatraceMainView);
    });
  }

  override open(): void {
    super.open();
    const { icon = '', name = '' } = WarHallConfig.getBaseData(WarPlayConst.Boat) ?? {};
    this.iconImg.source = icon;
    this.titleLb.text = name;
    this.bannerGp.visible = true;
    this.slideTo(0);
    App.TimerManager.doTimer(stay, 1, this.leave, this);
  }

  private leave(): void {
    App.TimerManager.remove(this.leave, this);
    this.slideTo(-width).call(this.hide, this);
  }

  private slideTo(right: number): Tween {
    Tween.remove(this.bannerGp);
    return Tween.get(this.bannerGp).to({ right }, slide);
  }

  private hide(): void {
    App.TimerManager.remove(this.leave, this);
    Tween.remove(this.bannerGp);
    assign(this.bannerGp, { right: -width, visible: false });
  }
}
