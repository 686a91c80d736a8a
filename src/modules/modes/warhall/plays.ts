import { filled } from '#common/text/templates.ts';
import type { Countdown } from '#common/time/Countdown.ts';
import { formatDate } from '#common/time/format.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst as Module } from '#framework/ids/ControllerConst.ts';
import type { Finger } from '#framework/ids/GuideConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { CentralPlainsState } from '#modules/activity/centralPlains/CentralPlainsConst.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { LeagueHState } from '#modules/league/hegemony/LeagueHConst.ts';
import { TeamwarConfig } from '../teamwar/TeamwarConfig.ts';
import type { Winners } from './messages.ts';
import { WarPlayConst } from './WarHallConst.ts';

interface Play {
  /** Called when the player goes there. */
  enter(): void;
  /** Whether something waits in the play. */
  dot?(): unknown;
  /** `dot` for the play's tab and for the city, where that differs. */
  tabDot?(): unknown;
  /** The play's time line by the template of its row, where it has something to fill in. */
  line?(template: string): string;
  /** Countdown until there are new tries. */
  rest?(): Countdown | undefined;
  /** False while there is no such event. */
  exists?(): boolean;
  /** The last winner, whom its description names. */
  readonly winner?: keyof Winners;
  readonly finger?: Finger;
  /** Notice of the channel to which players can subscribe. */
  readonly notice?: number;
}

const open = (view: ViewId) => () => void App.ViewManager.open(view);
/** The tap tells what the system needs if it is still closed. */
const openIf = (system: number, view: ViewId) => () => {
  if (AvatarUtil.getIsSysOpen(system)) App.ViewManager.open(view);
};

/** Nothing while the module has nothing to tell. */
const withValue = (value: () => number | string | undefined) => (template: string) =>
  value() === undefined ? '' : filled(template, [value()]);

const { notExist } = CentralPlainsState;
const plains = () => modelOf(Module.CentralPlains);
const crossWar = () => modelOf(Module.LeagueHCross);
const world = () => modelOf(Module.World);

function enterMaze(): void {
  if (!AvatarUtil.getIsSysOpen(SystemId.maze) || !App.readyNotify) return;
  modelOf(Module.Maze)?.setLoginState(0);
  App.ViewManager.open(ViewConst.Maze);
}

function enterAltars(): void {
  if (!AvatarUtil.getIsSysOpen(SystemId.altars)) return;
  assign(modelOf(Module.Altar) ?? {}, { isJoin: true });
  App.ViewManager.open(ViewConst.AltarView);
}

function enterRace(): void {
  if (!AvatarUtil.getIsSysOpen(SystemId.boatRace)) return;
  const wait = modelOf(Module.Boat)?.ncd ?? 0;
  if (wait > 0) say(20847, wait);
  else App.ViewManager.open(ViewConst.BoatraceMainView);
}

/** What the war hall knows of each play. Those whose module does not exist have no dot, and nothing opens. */
export const plays: Readonly<Record<number, Play | undefined>> = {
  [WarPlayConst.DAILY_ANSWER]: {
    enter: open(ViewConst.AnswerMain),
    dot: () => modelOf(Module.Answer)?.getRedNum2(),
    exists: () => modelOf(Module.Answer)?.s !== notExist,
    winner: 'xb',
    notice: 19,
  },
  [WarPlayConst.ARENA]: {
    enter: openIf(SystemId.arena, ViewConst.ArenaMain),
    dot: () => modelOf(Module.Arena)?.getWarHallRed(),
    line: withValue(() => modelOf(Module.Arena)?.c),
    winner: 'af',
  },
  [WarPlayConst.MAZE]: {
    enter: enterMaze,
    dot: () => modelOf(Module.Maze)?.getRedNum(),
    finger: 'maze_enter_btn',
  },
  [WarPlayConst.PASSGENERAL]: {
    enter: open(ViewConst.PassKillGeneralMain),
    dot: () => modelOf(Module.PassKillGeneral)?.getLeftResetNum(),
    line: withValue(() => modelOf(Module.PassKillGeneral)?.getLeftResetNum()),
    finger: 'passGeneral_enter_btn',
  },
  [WarPlayConst.LeagueHegemony]: {
    enter: open(ViewConst.LeagueHegemony),
    dot: () => modelOf(Module.LeagueHegemony)?.getRedNum(),
  },
  [WarPlayConst.SySCityWar]: {
    enter: open(ViewConst.SysCityWarActivity),
    dot: () => world()?.getCwoEnterRed(),
    tabDot: () => world()?.getIsCanPersonalRankAward() || world()?.getIsCanLeagueRankAward(),
  },
  [WarPlayConst.Invade]: {
    enter: open(ViewConst.InvadeActivity),
    dot: () => modelOf(Module.Invade)?.getIsCanGetRankAward() || modelOf(Module.Invade)?.getIsCanGetAward(),
  },
  [WarPlayConst.War]: {
    enter: open(ViewConst.BloodWarMain),
    dot: () => modelOf(Module.BloodWar)?.getRedNum(),
    line: withValue(() => modelOf(Module.BloodWar)?.getLefttime()),
    finger: 'bloodwar_enter_btn',
  },
  [WarPlayConst.KingBattle]: {
    enter: open(ViewConst.KingBattleMain),
    dot: () => modelOf(Module.KingBattle)?.getLeftFightNum(),
    line: withValue(() => {
      const end = modelOf(Module.KingBattle)?.getEndTime();
      return end && formatDate(end);
    }),
    winner: 'kf',
    finger: 'embattle_enter_btn',
  },
  [WarPlayConst.Boss]: {
    enter: openIf(SystemId.worldBoss, ViewConst.BossMain),
    dot: () => modelOf(Module.Boss)?.getRedNum(),
  },
  [WarPlayConst.DRILL]: {
    enter: openIf(SystemId.warDrill, ViewConst.PrewarDrillView),
    dot: () => modelOf(Module.WarDrill)?.dataVo?.rts,
    line: withValue(() => modelOf(Module.WarDrill)?.dataVo?.rts),
  },
  [WarPlayConst.ImperialCourt]: {
    enter: openIf(SystemId.bounty, ViewConst.ImperialCourtMainView),
    dot: () => modelOf(Module.ImperialCourt)?.getRedDot(),
    tabDot: () => false,
  },
  [WarPlayConst.LeagueHegemonyCross]: {
    enter: open(ViewConst.LeagueHegemonyCross),
    dot: () => crossWar()?.getRedNum(),
    exists: () => crossWar()?.s !== LeagueHState.notExist,
  },
  [WarPlayConst.CentralPlains]: {
    enter: open(ViewConst.CentralPlainsMainView),
    dot: () => plains()?.getRedNum(),
    exists: () => plains()?.s !== notExist,
  },
  [WarPlayConst.Altar]: { enter: enterAltars, dot: () => modelOf(Module.Altar)?.getRedNum() },
  [WarPlayConst.Boat]: { enter: enterRace, exists: () => modelOf(Module.Boat)?.st !== notExist },
  [WarPlayConst.Teamwar]: {
    enter: openIf(SystemId.teamWar, ViewConst.TeamwarMainView),
    dot: () => modelOf(Module.Teamwar)?.getRedNum(),
    line: () => App.tr(20947, modelOf(Module.Teamwar)?.count, TeamwarConfig.getInitValue('timeChallenge')),
    rest: () => modelOf(Module.Teamwar)?.rest,
    notice: 18,
  },
};
