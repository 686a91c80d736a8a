import { say } from '#common/tips/say.ts';
import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { promise, showPromise, signsOnField } from '../boosts/signsOnField.ts';

const ArmorDrillActSkin = skin(
  { width: '100%', height: '100%' },
  signsOnField(
    'stage/camp',
    [
      image({ source: 'icon/map', centerX: -90, centerY: -60, width: 150, height: 150 }),
      image({ source: 'icon/drum', centerX: 90, centerY: -40, width: 170, height: 170 }),
    ],
    promise({ text: tr(20426) }),
  ),
);

const record = () => modelOf(ControllerConst.ArmorDrillAct)?.actData;

/** The page of the event, from which a lord gets to the drill. */
export class ArmorDrillActView extends viewOf(ArmorDrillActSkin) {
  protected override _resGroup = 'release_10068';

  protected override childrenCreated(): void {
    this.goBtn.on('tap', this.go, this);
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const event = record();
    if (!event) return;
    showPromise(this, event);
    this.goBtn.enabled = !event.isTimeUp();
  }

  private go(): void {
    if (!AvatarUtil.getIsSysOpen(SystemId.warDrill)) {
      say(1574);
      return;
    }
    App.ViewManager.open(ViewConst.PrewarDrillView);
    for (const hub of [ViewConst.ActivityMain, ViewConst.WelfareMain]) App.ViewManager.close(hub);
  }
}
