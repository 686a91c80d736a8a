import { button, commonDlg } from '#common/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { HomeConst } from '#modules/home/home/HomeConst.ts';
import type { DotMsgTwoRes } from '../../world/records/DotMsgTwoRes.ts';
import { lordCard } from './LordCard.ts';

const PlayerCityInfoViewMeSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'commonDlg',
    { dlgHeight: 690 },
    lordCard('card', {}),
    windowButtons(button('backCityBtn', { colour: 'gold', label: tr(3863) })),
  ),
);

/** The player's own card. */
export class PlayerCityInfoMeView extends viewOf(PlayerCityInfoViewMeSkin) {
  protected override childrenCreated(): void {
    this.backCityBtn.on('tap', () => {
      App.ViewManager.closeView(this);
      App.ViewManager.goHome();
      this.applyControllerFunc(ControllerConst.Home, HomeConst.changeCityOrWorld, 0);
    });
  }

  override open(card: DotMsgTwoRes): void {
    super.open();
    this.commonDlg.title = card.n;
    this.card.show(card);
  }
}
