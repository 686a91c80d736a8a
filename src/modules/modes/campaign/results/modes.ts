/** The modes whose fights end on the result screens. A new one adds its row. */
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GuideConst } from '#framework/ids/GuideConst.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf, modelOf } from '#framework/modelOf.ts';
import type { OpenedWith, ViewId } from '#framework/view/Screens.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { ReportMsg } from '#modules/mail/mail/records/ReportMsg.ts';
import { BloodWarConst } from '#modules/pvp/bloodWar/BloodWarConst.ts';
import type { FightResult } from './FightResult.ts';

interface Report {
  readonly view: ViewId;
  open(result: FightResult, battleType: number): void;
}

interface ResultMode {
  /** Opens the screen from which the fight came. */
  leadBack(result: FightResult, isWin: boolean): void;
  /** The success screen shows the spoils once more as it closes; the other modes do that themselves. */
  readonly showsSpoils?: true;
  /** Absent: the mail's. */
  readonly report?: Report;
}

function openUnlessOpen<Id extends ViewId>(view: Id, ...args: OpenedWith<Id>): void {
  if (!App.ViewManager.isOpen(view)) App.ViewManager.open(view, ...args);
}

const mailReport: Report = {
  view: ViewConst.MailReportAttkDetail,
  open({ rpm, rpt }, battleType) {
    if (rpm) App.ViewManager.open(this.view, new ReportMsg(rpm), rpt, battleType);
  },
};

const campaign: ResultMode = {
  showsSpoils: true,
  leadBack({ i: chapter }, isWin) {
    const controller = controllerOf(ControllerConst.Battle);
    const isLedElsewhere =
      App.SceneManager.getCurrScene() === SceneConsts.GUIDECHAPTER ||
      App.NewGuideManager?.getFingerId() === GuideConst.fight_close_btn ||
      controller?.openGiveHero;
    if (chapter && !(isWin && isLedElsewhere)) controller?.openChapterPostView(chapter);
  },
};

const modes: Readonly<Record<number, ResultMode>> = {
  [EmbattleType.PASSGENERAL]: {
    showsSpoils: true,
    leadBack: () => App.ViewManager.open(ViewConst.PassKillGeneralMain, ViewConst.PassGeneral, true),
    report: {
      view: ViewConst.MailReportAttkDetail,
      open() {
        const expedition = modelOf(ControllerConst.PassKillGeneral);
        const report = expedition?.getRptById(expedition.getLatestFightData()?.rpt?.[0]?.id);
        if (!expedition || !report) return;
        App.ViewManager.open(this.view, report, { fromResult: true });
        expedition.setCurOpenReport(report);
      },
    },
  },

  [EmbattleType.PrewarDrill]: { leadBack: () => openUnlessOpen(ViewConst.PrewarDrillView) },

  [EmbattleType.Altar]: {
    leadBack() {
      const altars = modelOf(ControllerConst.Altar);
      openUnlessOpen(ViewConst.AltarView, altars?.viewType, altars?.altarType);
    },
  },

  [EmbattleType.PIRATE]: {
    leadBack({ all }) {
      if (!all) openUnlessOpen(ViewConst.PirateView);
    },
  },

  [EmbattleType.BLOODWAR]: {
    leadBack({ challenge }, isWin) {
      openUnlessOpen(ViewConst.BloodWarMain);
      if (isWin) say(7866, challenge?.star ?? 0, challenge?.itl ?? 0);
    },
    report: {
      view: ViewConst.BloodWarReportDetail,
      open({ challenge }) {
        if (!challenge) return;
        controllerOf(ControllerConst.BloodWar)?.setCurOpenReport(challenge);
        App.ViewManager.open(ViewConst.BloodWarReportDetail, challenge);
        const read = { type: 1, reportId: challenge.rid };
        App.ControllerManager.applyFunc(ControllerConst.BloodWar, BloodWarConst.CHALLENGE_READ_REPORT_REQ, read);
      },
    },
  },

  [EmbattleType.BOSS]: { leadBack: () => openUnlessOpen(ViewConst.BossMain) },

  [EmbattleType.Teamwar]: {
    showsSpoils: true,
    leadBack: () => openUnlessOpen(ViewConst.TeamwarMainView),
    report: {
      view: ViewConst.TeamwarAtkDetailView,
      open() {
        App.ViewManager.open(this.view, modelOf(ControllerConst.Teamwar)?.getCurOpenReport());
      },
    },
  },
};

const others: ResultMode = { leadBack: campaign.leadBack };

/** By `EmbattleType`. */
export const modeOf = (battleType: number): ResultMode =>
  battleType === EmbattleType.DRAGON ? campaign : (modes[battleType] ?? others);

export const reportOf = (battleType: number): Report => modeOf(battleType).report ?? mailReport;
