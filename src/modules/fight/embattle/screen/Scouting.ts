import { product } from '#common/text/decimals.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { MailConst } from '#modules/mail/mail/MailConst.ts';
import type { ReportMsg } from '#modules/mail/records/ReportMsg.ts';
import type { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import { WorldConfig } from '#modules/world/world/WorldConfig.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import { scoutedArmy } from '../kinds/enemies.ts';
import type { EmbattleView } from './EmbattleView.ts';

/** Seconds for which a scout's report shows the enemy. */
const validity = (): number => Number.parseInt(WorldConfig.getInitValue('displayTime') ?? '0', 10);

/** Shows the enemy of a march as a scout has seen him, for as long as the report holds; else the way to a new one. */
export class Scouting {
  private target: ViewDotMsg | undefined;
  private readonly clock: Ticker;

  constructor(private readonly screen: EmbattleView) {
    const show = (left: number) => {
      screen.detectCdLb.text = App.tr(3224, DateUtils.formatByType(1000 * left, 1));
    };
    this.clock = new Ticker(screen, show, () => this.showEnemyDetect());
  }

  start(target: ViewDotMsg): void {
    this.target = target;
    this.screen.saveCdLb.text = App.tr(3226, validity() / 60);
    const key = target.getStartDotKey();
    const kept = modelOf(ControllerConst.Mail)?.getTempDetectReport(key, target.getType(), validity() * 1000);
    if (kept) {
      this.showEnemyByReportMsg(kept);
      return;
    }
    const asked = App.ControllerManager.applyFunc(
      ControllerConst.Mail,
      MailConst.MAIL_REPORT_SCOUTED_REQ,
      target.getX(),
      target.getY(),
    );
    // However the question ends without a report: refused, lost, or never sent.
    const offer = () => this.target === target && !this.screen.detectCdLb.visible && this.showEnemyDetect();
    if (asked) void asked.done().then(offer);
    else offer();
  }

  stop(): void {
    this.target = undefined;
    this.clock.stop();
  }

  /** Reports of other targets come here too. */
  answered(report: ReportMsg | undefined): void {
    if (report && report.getDotKey() === this.target?.getStartDotKey()) this.showEnemyByReportMsg(report);
  }

  ask(): void {
    if (!this.target) return;
    if (this.target.getProtectCd() > 0) say(3200);
    else WorldUtils.showDetectAlert(this.target, false);
  }

  private showEnemyByReportMsg(report: ReportMsg): void {
    const { screen } = this;
    const age = report.getAge() / 1000;
    if (age >= validity()) {
      this.showEnemyDetect();
      return;
    }
    const gain = report.getBuff() ?? 0;
    screen.addLb.visible = gain !== 0;
    screen.addLb.look = `night x ${gain > 0 ? 'bad' : 'good'}`;
    screen.addLb.markup = App.tr(gain >= 0 ? 7458 : 7459, `${Math.floor(product(gain, 100))}%`);
    screen.detectCdLb.visible = true;
    screen.showEnemy(scoutedArmy(report));
    this.clock.start(new Countdown(validity() - age));
  }

  private showEnemyDetect(): void {
    const { screen } = this;
    this.clock.stop();
    screen.detectCdLb.visible = screen.addLb.visible = false;
    screen.showEnemy(undefined, true);
  }
}
