import { StringUtils } from '#common/text/StringUtils.ts';
import { withinHour } from '#common/time/durations.ts';
import { formatTime } from '#common/time/format.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { worldModel } from '../../world/neighbours.ts';
import { SysCityWarState } from '../../world/WorldEnums.ts';
import type { WorldHud } from './WorldHud.ts';

/** So many seconds before the bounties begin, their sign shows. */
const announced = 60;

/** The signs of the war for the system cities and of the bounties, with their countdowns. */
export class EventEntries {
  private startSeconds = 0;
  private endSeconds = 0;

  constructor(private readonly hud: WorldHud) {}

  release(): void {
    App.TimerManager.removeAll(this);
  }

  // ---- the war ----

  updateCityWar(): void {
    this.everySecond(this.tickCityWar);
  }

  updateCityWarRed(): void {
    this.hud.cwoRedImg.visible = worldModel().getCwoEnterRed();
  }

  private tickCityWar(): void {
    const [model, { cwoGroup, cwoCdLb }] = [worldModel(), this.hud];
    const isOpen = AvatarUtil.getIsSysOpen(SystemId.cityWar, false);
    const isAnnounced = isOpen && model.getCityWarState() === SysCityWarState.preview;
    const runs = isOpen && !isAnnounced && model.getIsCityWarActOpen() && model.getIsCityWarOpen();
    cwoGroup.visible = isAnnounced || runs;
    if (runs) cwoCdLb.text = App.tr(3184, formatTime(model.getCityWarCd() / 1000));
    else {
      cwoCdLb.text = App.tr(isAnnounced ? 3482 : 3183);
      App.TimerManager.remove(this.tickCityWar, this);
    }
  }

  // ---- the bounties ----

  updateImperial(): void {
    const event = modelOf(ControllerConst.ImperialCourt)?.imperialcourtVo;
    if (!event || event.d) return;
    App.TimerManager.remove(this.tickStart, this);
    App.TimerManager.remove(this.tickEnd, this);
    this.startSeconds = event.getStartTime();
    this.endSeconds = event.getEndTime();
    if (this.startSeconds > 0) this.everySecond(this.tickStart);
    else if (this.endSeconds > 0) this.everySecond(this.tickEnd);
    else this.hud.imperialGp.visible = false;
  }

  /** At 0 it stays: only the event's own news tell that it has begun. */
  private tickStart(): void {
    const { imperialGp, imperialTimeLb, imperialRedImg } = this.hud;
    if (--this.startSeconds <= 0) App.TimerManager.remove(this.tickStart, this);
    imperialGp.visible = this.startSeconds <= announced;
    imperialRedImg.visible = false;
    imperialTimeLb.textFlow = StringUtils.formatTextFlow(App.tr(20654, App.tr(7023, withinHour(this.startSeconds))));
  }

  private tickEnd(): void {
    const { imperialGp, imperialTimeLb, imperialRedImg } = this.hud;
    imperialGp.visible = --this.endSeconds >= 0;
    if (!imperialGp.visible) {
      App.TimerManager.remove(this.tickEnd, this);
      return;
    }
    imperialRedImg.visible = !!modelOf(ControllerConst.ImperialCourt)?.getRedDot();
    imperialTimeLb.text = App.tr(3184, formatTime(this.endSeconds));
  }

  private everySecond(tick: () => void): void {
    App.TimerManager.doTimer(1000, 0, tick, this);
    tick.call(this);
  }
}
