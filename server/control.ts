/*
 * Carries out one call on the running game server: the JSON text is parsed, its `call` picks one
 * function from a table, and what that returns goes back as JSON text. Some calls go to the server
 * itself, to read requests, script replies, push or spoil messages; the others act on `game.lord`
 * through the modules' own functions. The fields are shared by all calls, and each takes just
 * those that it needs.
 */
import type { CentralPlainsState } from '#modules/activity/centralPlains/CentralPlainsConst.ts';
import type { LeagueHState } from '#modules/league/hegemony/LeagueHConst.ts';
import type { FaultKind, ScriptedReply } from './core/Control.ts';
import type { GameServer } from './core/GameServer.ts';
import { beginQuiz } from './modules/activity/answer.ts';
import { bossVisits } from './modules/activity/boss/boss.ts';
import { setPlainsPhase } from './modules/activity/centralPlains/centralPlains.ts';
import { offers } from './modules/activity/offers.ts';
import { phases } from './modules/activity/phases.ts';
import type { Times } from './modules/activity/runs.ts';
import { setWarPhase, type WarName } from './modules/league/wars/wars.ts';
import { openBoatRace } from './modules/modes/boatRace/boatRace.ts';
import { endSeason, type seasons } from './modules/pvp/seasons.ts';
import { visits } from './modules/world/visitors.ts';

interface Call {
  call:
    | 'lord'
    | 'requests'
    | 'answer'
    | 'push'
    | 'fault'
    | 'visit'
    | 'event'
    | 'offer'
    | 'season'
    | 'war'
    | 'quiz'
    | 'boss'
    | 'race'
    | 'plains';
  name?: string;
  reply?: ScriptedReply;
  body?: unknown;
  /** Of an event: its id, and its times in seconds. */
  id?: number;
  times?: Partial<Times>;
  /**
   * For a push only: the state of a scripted reply stands inside `reply`.
   */
  state?: number;
  kind?: FaultKind;
  value?: number;
}

/** What the served page asks of the server for its tests: a call as JSON, answered as JSON. */
export function control(game: GameServer, text: string): string {
  const { call, name = '', reply, body, state, kind = 'drop', value, id = 0, times } = JSON.parse(text) as Call;
  const calls: Record<Call['call'], () => unknown> = {
    // The items become a plain object first, since JSON would write a Map as {}.
    lord: () => ({ record: game.lord.record, items: Object.fromEntries(game.lord.items) }),
    requests: () => game.requests(name),
    answer: () => game.answer(name, reply),
    push: () => game.push(name, body, state),
    visit: () => Object.entries(visits).find(([visit]) => visit === name)?.[1](game.lord, value),
    offer: () => offers[name as keyof typeof offers](game.lord),
    event: () => phases[name as keyof typeof phases](game.lord, id, times),
    quiz: () => beginQuiz(game.lord, value),
    plains: () => setPlainsPhase(game.lord, (value ?? 0) as CentralPlainsState),
    boss: () => bossVisits[name as keyof typeof bossVisits](game.lord, value),
    race: () => openBoatRace(game.lord, value),
    season: () => endSeason(game.lord, name as keyof typeof seasons),
    war: () => setWarPhase(game.lord, name as WarName, (value ?? 0) as LeagueHState),
    // An empty name must become undefined, or the fault would wait for message 0 instead of the
    // next request. So kind 'delay' with value 500 and no name holds that request's answer back
    // for half a second.
    fault() {
      game.fault(kind, name || undefined, value);
    },
  };
  // Without null, a call that returns nothing would give undefined here instead of a text.
  return JSON.stringify(calls[call]() ?? null);
}
