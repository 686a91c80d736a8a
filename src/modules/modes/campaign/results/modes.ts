/** The modes whose fights end on the result screens. */
import { assign } from '#engine/assign.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GuideConst } from '#framework/ids/GuideConst.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf, modelOf } from '#framework/modelOf.ts';
import { reportMissing } from '#framework/reportMissing.ts';
import type { OpenedWith, ViewId } from '#framework/view/Screens.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { ReportMsg } from '#modules/mail/records/ReportMsg.ts';
import type { FightResult } from './FightResult.ts';

interface Report {
  readonly view: ViewId;
  open(result: FightResult, battleType: number): void;
}

interface ResultMode {
  /** Opens the screen from which the fight came. */
  leadBack(result: FightResult, isWin: boolean): void;
  /** Loads what that screen needs while the player reads his result. */
  prepare?(result: FightResult): void;
  /** What the success screen says. Absent: that the battle is won. */
  word?(): string;
  /** The success screen shows the spoils once more as it closes; the other modes do that themselves. */
  readonly showsSpoils?: true;
  /** Absent: the mail's. */
  readonly report?: Report;
}

const mailReport: Report = {
  view: ViewConst.MailReportAttkDetail,
  open({ rpm, rpt }, battleType) {
    if (rpm) App.ViewManager.open(this.view, new ReportMsg(rpm), rpt, battleType);
  },
};

const campaign: ResultMode = {
  showsSpoils: true,
  prepare({ i: chapter = 0 }) {
    const map = modelOf(ControllerConst.Battle)?.getChapterDataById(chapter)?.stageScene;
    if (map) void resources.loadAhead(map);
  },
  leadBack({ i: chapter }, isWin) {
    const controller = controllerOf(ControllerConst.Battle);
    const isLedElsewhere =
      App.SceneManager.getCurrScene() === SceneConsts.GUIDECHAPTER ||
      App.NewGuideManager?.getFingerId() === GuideConst.fight_close_btn ||
      controller?.openGiveHero;
    if (chapter && !(isWin && isLedElsewhere)) controller?.openChapterPostView(chapter);
  },
};

/** The result lies over the screen from which its fight came. That stays as it is, with what has come up there since. */
export function leadBackTo<Id extends ViewId>(view: Id, ...args: OpenedWith<Id>): void {
  if (!App.ViewManager.isOpen(view)) App.ViewManager.open(view, ...args);
}

type ResultModes = Readonly<Record<number, ResultMode>>;

const modes: Record<number, ResultMode> = { [EmbattleType.DRAGON]: campaign };

/** A mode says where its result leads back to, by its `EmbattleType`. */
export const addResultModes = (own: ResultModes): void => void assign(modes, own);

const others: ResultMode = { leadBack: campaign.leadBack };

/** The result screen of an `EmbattleType`. */
export const modeOf = (battleType: number): ResultMode =>
  modes[battleType] ?? reportMissing(`the result screen of battle type ${battleType}`) ?? others;

export const reportOf = (battleType: number): Report => modeOf(battleType).report ?? mailReport;
