import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { showPromise } from '../boosts/signsOnField.ts';
import { DonateReturnSkin } from './DonateReturnSkin.ts';

const model = () => modelOf(ControllerConst.DonateReturn);
const isMember = () => !!modelOf(ControllerConst.League)?.getLeague();

/** The page of the event, from which a lord gets to his alliance's studies. */
export class DonateReturnView extends viewOf(DonateReturnSkin) {
  protected override _resGroup = 'release_10035';

  protected override childrenCreated(): void {
    this.goBtn.on('tap', this.go, this);
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const record = model()?.actData;
    if (!record) return;
    showPromise(this, record);
    this.goBtn.label = App.tr(isMember() ? 20170 : 1027);
    this.goBtn.enabled = record.getActivityLeftCD() > 0;
  }

  private go(): void {
    App.ViewManager.close(ViewConst.WelfareMain);
    if (isMember()) App.ViewManager.open(ViewConst.LeagueTechnology);
    else if (AvatarUtil.getIsSysOpen(SystemId.alliance)) App.ViewManager.open(ViewConst.LeagueJoin);
  }
}
