import { button, popupDlg } from '#common/nodes.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { popupButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { DragonBoatConst } from '../DragonBoatConst.ts';
import type { DragonBoatController } from '../DragonBoatController.ts';
import type { RaceEnd } from '../messages.ts';

const BoatraceResultSkin = skin(
  { width: '100%', height: '100%' },
  popupDlg(
    'dlg',
    { title: tr(20863), dlgHeight: 400, closes: false },
    label('labTr6768', { at: [32, 92, 456, 36], look: 'night c b' }),
    label('labTime', { at: [32, 132, 456, 56], look: 'title', size: 36 }),
    label('labRank', { at: [32, 200, 456, 32], look: 'night c' }),
    label('labSRank', { at: [32, 236, 456, 32], look: 'night c' }),
    popupButtons(
      button('backBtn', { colour: 'blue', label: tr(5338) }),
      button('btnRestart', { colour: 'gold', label: tr(20881) }),
    ),
  ),
);

/** How the lord's race has ended. He can stay for the next one, or leave. */
export class BoatraceResultView extends viewOf(BoatraceResultSkin)<DragonBoatController> {
  protected override childrenCreated(): void {
    this.dlg.setCloseHandler(() => this.closeSelf());
    // A tap beside it would take him out of the race.
    this.dlg.rectBg.offAll(this.dlg);
    this.backBtn.on('tap', this.closeSelf, this);
    this.btnRestart.on('tap', () => {
      App.ViewManager.getOpenView(ViewConst.BoatraceView)?.sceneToStart();
      App.ViewManager.closeView(this);
    });
  }

  override open({ f = false, t = 0, pr = 0, sr = 0 }: RaceEnd): void {
    super.open();
    this.labTr6768.text = f ? App.tr(20860) : '';
    this.labTime.text = f ? DateUtils.formatByType(1000 * t, 5) : App.tr(20457);
    this.labTime.tint = f ? 0x75c01a : 0xc1a67b;
    this.labRank.text = f && pr > 0 ? App.tr(20861, pr) : '';
    this.labSRank.text = f && sr > 0 ? App.tr(20862, sr) : '';
    this.btnRestart.enabled = f;
  }

  private closeSelf(): void {
    App.ViewManager.closeView(this);
    App.ViewManager.close(ViewConst.BoatraceMainView);
    this.applyFunc(DragonBoatConst.BOAT_QUIT_REQ);
  }
}
