import { formatCount } from '#common/text/numbers.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { letRest } from '#engine/input/rest.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { modelOfCity } from '../build/records/modelOfCity.ts';
import { SpeedType } from '../build/SpeedType.ts';
import { CampConst } from './CampConst.ts';
import type { CampRecruitTeamVo } from './CampRecruitTeamVo.ts';
import { CampTrainningItemSkin } from './CampTrainningItemSkin.ts';
import { e_camp_item } from './e_camp_item.ts';

const { ing, wait, finish, free, more } = e_camp_item;

/** A team of a barracks, with what can be done about it. */
export class CampTrainningItemRender extends rowOf(CampTrainningItemSkin)<CampRecruitTeamVo> {
  private readonly ticker = new Ticker(this, (left) => this.showTime(left));
  /** The team that stood here last. */
  private team: number | undefined;

  protected override childrenCreated(): void {
    this.speedupBtn.on('tap', this.speedUp, this);
    this.getBtn.on('tap', () => this.ask(CampConst.BUILD_GETTRAINEE_REQ));
    this.cancelBtn.on('tap', () => this.ask(CampConst.BUILD_TRAINING_CANCEL_REQ));
  }

  protected override dataChanged(): void {
    const { id, type, num, loc, openLimit, limitNum } = this.data;
    // A finger may be on its way to what was here, and nobody asks before a team is dismissed.
    if (id !== this.team) letRest(this.cancelBtn);
    this.team = id;
    const isTeam = type !== free && type !== more;
    this.frameView.setState(type, loc);
    this.tipsLable1.text = isTeam ? App.tr(5835, formatCount(num)) : '';
    this.tipsLable2.text = isTeam ? '' : type === free ? App.tr(5804) : App.tr(5807, openLimit, limitNum);
    this.tipsLable2.look = type === more ? 'muted' : '';
    this.speedupBtn.visible = this.cdLabel.visible = type === ing;
    this.cancelBtn.visible = this.waitLabel.visible = type === wait;
    this.getBtn.visible = type === finish;
    this.leftCdBar.visible = isTeam;
    this.leftCdBar.value = type === finish ? 100 : 0;
    this.ticker.start(type === ing ? new Countdown(this.data.getRecruitLeftTime()) : undefined);
  }

  private showTime(left: number): void {
    const { data } = this;
    const camp = modelOfCity().getSomeBuildByCell(data.loc);
    const total = camp ? data.getTotalTime(camp.level, camp.id) : 0;
    this.cdLabel.text = App.tr(5836, DateUtils.formatByType(1000 * left, 1));
    this.leftCdBar.value = total > 0 ? Math.ceil(((total - left) / total) * 100) : 100;
  }

  private speedUp(): void {
    const camp = modelOfCity().getBuildByCell(this.data.loc);
    const buildings = controllerOf(ControllerConst.Build);
    if (camp) buildings?.openSpeedUpView(camp, SpeedType.RECRUIT_SOLDIER);
  }

  private ask(request: number): void {
    App.ControllerManager.applyFunc(ControllerConst.Camp, request, this.data.loc, this.data.id);
  }
}
