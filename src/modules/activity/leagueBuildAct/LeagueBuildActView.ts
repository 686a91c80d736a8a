import { formatPercent } from '#common/text/numbers.ts';
import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { LeagueUtil } from '#modules/league/league/LeagueUtil.ts';
import { promise, showPromise, signsOnField } from '../boosts/signsOnField.ts';

const LeagueBuildActSkin = skin(
  { width: '100%', height: '100%' },
  signsOnField(
    'stage/open',
    [image({ source: 'map/alliance-fort', centerX: 0, centerY: -60, width: 360, height: 311 })],
    promise('speedLb', {}),
  ),
);

const model = () => modelOf(ControllerConst.LeagueBuildAct);

/** The page of the event, from which a lord gets to his alliance's buildings. */
export class LeagueBuildActView extends viewOf(LeagueBuildActSkin) {
  protected override _resGroup = 'release_10065';

  protected override childrenCreated(): void {
    this.goBtn.on('tap', this.go, this);
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const event = model()?.actData;
    if (!event) return;
    showPromise(this, event);
    this.speedLb.text = App.tr(20248, formatPercent(event.speed));
    this.goBtn.label = App.tr(LeagueUtil.isHave() ? 20249 : 1027);
    this.goBtn.enabled = !event.isTimeUp();
  }

  private go(): void {
    App.ViewManager.close(ViewConst.ActivityMain);
    if (LeagueUtil.isHave()) App.ViewManager.open(ViewConst.LeagueBuild);
    else if (AvatarUtil.getIsSysOpen(SystemId.alliance)) App.ViewManager.open(ViewConst.LeagueJoin);
  }
}
