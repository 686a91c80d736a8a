import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ActivityUtil } from '#modules/activity/activity/ActivityUtil.ts';
import { LeagueConst } from '#modules/league/league/LeagueConst.ts';
import { LeagueUtil } from '#modules/league/league/LeagueUtil.ts';
import { ChatConfig } from '../ChatConfig.ts';
import { ChatConst } from '../ChatConst.ts';
import type { ChatMsg } from '../messages.ts';

/** The template of an invitation into a boat's crew. */
export const crewInvitation = 98;

/** Screens of events, each with the module that tells whether its event runs. */
const events = {
  [ViewMapingIndex.firstCharge]: ControllerConst.FirstCharge,
  [ViewMapingIndex.TimeLimitRec]: ControllerConst.TimeLimitRec,
  [ViewMapingIndex.TimeLimitRec2]: ControllerConst.TimeLimitRec2,
  [ViewMapingIndex.SuperSlot]: ControllerConst.SuperSlot,
  [ViewMapingIndex.RichSlot]: ControllerConst.RichSlot,
  [ViewMapingIndex.ConsumeSlot]: ControllerConst.ConsumeSlot,
  [ViewMapingIndex.ArmyExplore]: ControllerConst.ArmyExploreAct,
  [ViewMapingIndex.NanmanJump]: ControllerConst.Nanman,
  [ViewMapingIndex.EliminateGame]: ControllerConst.EliminateGame,
  [ViewMapingIndex.limitTime3]: ControllerConst.TimeLimitRec3,
} as const;

function isRunning(screen: keyof typeof events): boolean {
  const event = modelOf(events[screen]);
  const isHidden = screen === ViewMapingIndex.firstCharge && ActivityUtil.getIsNoShowAct(ActivityIds.FIRST_CHARGE);
  return !isHidden && !!(event?.openState && event.isExist && event.actData);
}

/** The race's screen asks to join the captain as it opens. Not while the player may not race again. */
function joinCrew(screen: number, message: ChatMsg): void {
  const race = modelOf(ControllerConst.Boat);
  if (race?.ncd) {
    say(20847, race.ncd);
    return;
  }
  if (race) race.capId = message.s;
  jumpTo(screen, message);
  // Where there is no race, he must not join unasked when he looks at the next one.
  if (race) race.capId = undefined;
}

function jumpTo(screen: number, { f }: ChatMsg): void {
  if (screen === ViewMapingIndex.LeagueInfo) {
    App.ControllerManager.applyFunc(
      ControllerConst.League,
      LeagueConst.LEAGUE_VIEW_REQ,
      Number.parseInt(String(f?.[2]), 10),
    );
  } else if (screen in events && !isRunning(screen as keyof typeof events)) {
    say(screen === ViewMapingIndex.firstCharge ? 20138 : 20141);
  } else ShowUtils.jumpToDlg(screen);
}

function loadShared(kind: number, { c, id = 0 }: ChatMsg): void {
  const alliance = c === ChatChannel.LEAGUE ? LeagueUtil.getLeague()?.id : undefined;
  if (c === ChatChannel.LEAGUE && alliance === undefined) return;
  App.ControllerManager.applyFunc(ControllerConst.Chat, ChatConst.CHAT_SHARE_LOAD_REQ, kind, c, id, alliance);
}

/** A tap on a notice or a share: leads to its screen, or opens what it shows. */
export function followMessage(message: ChatMsg): void {
  const row = ChatConfig.templateOf(message);
  if (row?.jump) {
    if (row.id === crewInvitation) joinCrew(Number(row.jump), message);
    else jumpTo(Number(row.jump), message);
  } else if (row?.type) loadShared(row.type, message);
}
