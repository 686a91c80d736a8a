/*
 * Keeps a pit of fights per alliance, in which players' saved teams and armies put together for
 * made-up members meet. Requests and the timed settle both end in battle, which picks the two
 * armies, fights, keeps the result under a new number and pushes it to the alliance; the report
 * requests read from that kept list. A player's defence is stored as a choice of heroes and troops
 * and built into an army again when it is needed, whereas a made-up army stays in the pit until
 * its member leaves.
 */
import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import type { BattleReport } from '#modules/fight/fight/messages.ts';
import type { ArenaFightRecord, ArenaSideRecord, CastRecord } from '#modules/league/league/records/wire.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import type { ReportRecord } from '#modules/mail/records/wire.ts';
import { Grounds } from '#resource/tables/src/ids/battle.ts';
import { oneOf } from '../../core/drops.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { share } from '../chat/board.ts';
import type { Army, ArmyOutcome } from '../fight/battle/Army.ts';
import { fight } from '../fight/battle/fight.ts';
import { madeUpArmy } from '../fight/battle/lineUps.ts';
import { lordArmy } from '../fight/battle/lordArmy.ts';
import { fightRecord, sideOfArmy, sideOfLord, templateOf } from '../mail/fights.ts';
import { lineUpOf } from '../pvp/arena/holders.ts';
import { powerOfHeroes } from '../pvp/fighters.ts';
import { worldOf } from '../world/surroundings.ts';
import { earn, Task } from './activity.ts';
import type { Member } from './League.ts';
import { checkMember, leagueOf, ownMember } from './membership.ts';
import { perLeague } from './perLeague.ts';
import { isAround, noteDeed } from './presence.ts';

/** Heroes by position, 0 for an empty one, and the troops of those who stand: without end for who leads all that he can. */
interface Team {
  readonly heroes: readonly number[];
  /**
   * Packed, not by position: the first number belongs to the first hero who stands. With heroes at
   * 1 and 4, f1 goes with ft1 and f4 with ft2.
   */
  readonly troops: readonly number[];
}

interface Fought {
  readonly record: ArenaFightRecord;
  readonly report: ReportRecord;
  readonly replay: BattleReport;
}

/** How many of the members whom the server has made up defend. */
const defenders = 12;
/** Level of made-up members' heroes, as a share of their own level. */
const lag = 0.72;
/** Seconds between two fights that others begin; after a provocation it takes less. */
const [pause, provoked] = [150, 6];
/**
 * Fights that a pit keeps; one more drops the oldest.
 */
const longest = 40;

const keptPit = perLeague(() => ({
  /** Armies of members whom the server has made up. */
  armies: new Map<number, Army>(),
  fights: [] as Fought[],
  lastId: 0,
  nextAt: 0,
}));

/** Members come and go, and an alliance begins with its founder alone: whoever is there takes the free places. */
function pitOf(lord: Lord) {
  const pit = keptPit(lord);
  const { armies } = pit;
  const { members } = checkMember(lord).league;
  for (const id of armies.keys()) if (!members.has(id)) armies.delete(id);
  const free = defenders - armies.size;
  if (free === 0) return pit;
  const others = [...members.values()].filter(({ id, person }) => !armies.has(id) && !person().lord);
  // Spreads the choice over the whole list instead of taking its first members. With 50 candidates
  // for 12 places the step is 4: places 0, 4 and so on up to 48 are 13, and the slice keeps 12.
  // With 5 candidates the quotient is 0, so the step is held at 1 and all five defend.
  const step = Math.max(1, Math.floor(others.length / free));
  for (const { id, person } of others.filter((_, at) => at % step === 0).slice(0, free)) {
    const { name, head, level } = person();
    const heroes = Math.max(1, Math.round(level * lag));
    armies.set(id, madeUpArmy(lord.tables, lineUpOf(lord, id), heroes, { id, name, head, level }));
  }
  return pit;
}

const cellOf = ({ heroes }: Pick<Team, 'heroes'>) =>
  heroes.flatMap((hero, at) => (hero ? `${at + 1}:${hero}` : [])).join(';');
/**
 * The filter comes before the numbering, because troops are counted by standing heroes. Heroes [7,
 * 0, 0, 9, 0, 0] with troops [500, 1000] give 7:500;9:1000, and a missing number becomes 0.
 */
const troopsOf = ({ heroes, troops }: Team) =>
  heroes
    .filter(Boolean)
    .map((hero, at) => `${hero}:${troops[at] ?? 0}`)
    .join(';');
const armyOf = (lord: Lord, team: Team): Army => lordArmy(lord, cellOf(team), troopsOf(team));

function readTeam(body: object): Team {
  const number = (key: string) => Number(Reflect.get(body, key)) || 0;
  const places = [1, 2, 3, 4, 5, 6];
  return { heroes: places.map((at) => number(`f${at}`)), troops: places.map((at) => number(`ft${at}`)) };
}

/** The army that defends a member: a player's may have changed since he set it up. */
function defenceOf(lord: Lord, member: Member): Army {
  const player = member.person().lord;
  // A player's army is built from his own Lord, so heroes who have grown defend with what they can
  // do now. Without a team he is refused below, as pitOf makes up armies only for members who have
  // no Lord.
  const team = player?.of(arena);
  if (player && team?.heroes.some(Boolean)) return armyOf(player, team);
  return pitOf(lord).armies.get(member.id) ?? refuse(Reason.nothingThere);
}

function castOf(lord: Lord, member: Member): CastRecord {
  const { id, person } = member;
  const { name: nm, level: lv, head: ic, frame: wi, lord: player } = person();
  // A player without a team is told with power 0; asking defenceOf for him would refuse the whole
  // list.
  const isEmpty = player && !player.of(arena).heroes.some(Boolean);
  const sc = isEmpty ? 0 : powerOfHeroes(lord.tables, defenceOf(lord, member));
  return { aid: id, nm, lv, ic, wi, sc, ...(player === lord && { myself: 1 }) };
}

/** All who defend, the weakest last, and the player's own team. */
function castsOf(lord: Lord) {
  const { league } = checkMember(lord);
  const { armies } = pitOf(lord);
  const members = [...league.members.values()].filter(({ id, person }) => {
    const player = person().lord;
    // The lord himself is listed even before he has a team, other players only with one, and
    // made-up members only if they hold a place in the pit.
    return player ? player === lord || player.of(arena).heroes.some(Boolean) : armies.has(id);
  });
  const own = lord.of(arena);
  const units = own.heroes.some(Boolean) ? armyOf(lord, own).units : [];
  // Leads from the army's units back to the positions: heroes [7, 0, 0, 9, 0, 0] yield troops such
  // as [500, 0, 0, 1000, 0, 0]. The numbers come from the built army, where an endless one has
  // become what the hero leads today.
  const led = new Map(units.map(({ hid, trp }) => [hid, trp]));
  return {
    cs: members.map((member) => castOf(lord, member)).sort((a, b) => (b.sc ?? 0) - (a.sc ?? 0)),
    tm: [...own.heroes],
    tmt: own.heroes.map((hero) => led.get(hero) ?? 0),
  };
}

function sideTold({ id, job, person }: Member, { left, troops }: ArmyOutcome): ArenaSideRecord {
  const { name: n, level: lv, vip: vipLv, head: ic, frame: wig } = person();
  // Share of the troops that are left, 750 of 1000 as 0.75; an army without troops gives 0 instead
  // of a division by zero.
  return { id, n, of: job, lv, vipLv, ic, wig, troops: troops > 0 ? left / troops : 0 };
}

/** Two members fight, and all hear of it. */
function battle(lord: Lord, attacker: Member, defender: Member, own?: Army): Fought {
  const { league } = checkMember(lord);
  const pit = pitOf(lord);
  // The argument own is the team sent for this one fight; without it the attacker uses the army
  // that defends him.
  const [army, defence] = [own ?? defenceOf(lord, attacker), defenceOf(lord, defender)];
  const outcome = fight(lord.realm, army, defence, { ground: Grounds.arena });
  const uid = ++pit.lastId;
  const win = Number(outcome.won);
  const side = (member: Member, of: Army) => {
    const player = member.person().lord;
    return player ? sideOfLord(player) : sideOfArmy(of);
  };
  const [off, def] = [side(attacker, army), side(defender, defence)];
  const fought: Fought = {
    record: {
      uid,
      t: clock.date(),
      win,
      atk: sideTold(attacker, outcome.attacker),
      def: sideTold(defender, outcome.defender),
    },
    report: {
      id: uid,
      ty: RpTargetType.LEAGUEARENA,
      tid: templateOf(RpTargetType.LEAGUEARENA, win ? 'won' : 'lost'),
      fill: [army.name, defence.name],
      tn: defence.name,
      sn: army.name,
      st: clock.date(),
      isuc: win,
      blo: 1,
      f: [fightRecord(lord, outcome, off, def)],
    },
    replay: outcome.report,
  };
  pit.fights.push(fought);
  // The 41st fight drops the first, and the push then carries its uid, 1, in rl and rlm. Up to 40
  // fights both stay out of the message.
  const rl = pit.fights.length > longest ? [pit.fights.shift()?.record.uid ?? 0] : [];
  league.push('LEAGUE_REPORT_UPDATE_PUSH', { nl: fought.record, ...(rl.length > 0 && { rl, rlm: rl }) });
  return fought;
}

const isPart = (lord: Lord, { record: { atk, def } }: Fought) => [atk.id, def.id].includes(lord.record.id);

/** Somebody challenges the lord if he defends, or else another member. */
function attack(lord: Lord, mustBeHim = false): void {
  const { armies } = pitOf(lord);
  const members = checkMember(lord).league.members;
  const others = [...armies.keys()].flatMap((id) => members.get(id) ?? []);
  const attacker = oneOf(others.filter(isAround), lord.realm.chance);
  const hasDefence = lord.of(arena).heroes.some(Boolean);
  // After a provocation no chance is drawn. Otherwise a lord with a team is the target when the
  // draw is below 0.6, and a draw of 0.7 sends the attacker to a made-up member.
  const target =
    hasDefence && (mustBeHim || lord.realm.chance() < 0.6) ? ownMember(lord) : oneOf(others, lord.realm.chance);
  // The attacker may have been drawn as his own target, or nobody may be around: then there is no
  // fight.
  if (!attacker || !target || attacker === target) return;
  noteDeed(attacker.person());
  battle(lord, attacker, target);
}

const find = (lord: Lord, uid: number): Fought =>
  pitOf(lord).fights.find(({ record }) => record.uid === uid) ?? refuse(Reason.tooLate);

/** Members of one alliance fight each other, without losses. */
export const arena: GameModule<Team> = {
  state: () => ({ heroes: [], troops: [] }),

  requests: handlers({
    LEAGUE_LOAD_CAST_REQ(lord) {
      // So that there is something to read when he looks at the results.
      if (pitOf(lord).fights.length === 0) for (const turn of [1, 2, 3]) lord.later(400 * turn, () => attack(lord));
      return castsOf(lord);
    },

    LEAGUE_SET_CAST_REQ(lord, body) {
      checkMember(lord);
      const { heroes, troops } = readTeam(body);
      // Refuses heroes who are not his.
      const { units } = lordArmy(lord, cellOf({ heroes }));
      // Only a number that the player has chosen stays: heroes who lead all that they can do so on the day of the battle.
      const kept = units.map(({ trp }, at) => (troops[at] >= trp ? Number.POSITIVE_INFINITY : troops[at]));
      // heroes keeps all six positions, troops only the standing ones. If a hero can lead 5000, a
      // wish for 5000 or more is stored without end, and one for 1000 as 1000.
      assign(lord.of(arena), { heroes, troops: kept });
      return castsOf(lord);
    },

    LEAGUE_PROVOKE_REQ(lord) {
      checkMember(lord);
      if (!lord.of(arena).heroes.some(Boolean)) refuse(Reason.notReached);
      // The lord may have left his alliance by the time this runs, and attack needs a membership;
      // hence the question first.
      worldOf(lord).agenda.after(provoked, () => leagueOf(lord) && attack(lord, true));
      return {};
    },

    LEAGUE_VIEW_CAST_REQ(lord, { did }) {
      const { league } = checkMember(lord);
      const { units } = defenceOf(lord, league.members.get(did) ?? refuse(Reason.notAMember));
      const power = (unit: (typeof units)[number]) => powerOfHeroes(lord.tables, { name: '', head: 0, units: [unit] });
      return {
        ft: units.map((unit) => ({
          pos: unit.pos,
          hid: unit.hid,
          lv: unit.lvl ?? 1,
          st: unit.star ?? 0,
          so: unit.trp,
          sc: power(unit),
          ...(unit.addon && { addon: { fea: unit.addon.fea } }),
        })),
      };
    },

    LEAGUE_ARENA_FIGHT_REQ(lord, { did, ...body }) {
      const { league, member } = checkMember(lord);
      const target = league.members.get(did) ?? refuse(Reason.notAMember);
      if (target === member) refuse(Reason.unknown);
      // The sent team serves this fight alone and isn't stored, so the defence that was set up
      // stays as it is.
      const { replay } = battle(lord, member, target, armyOf(lord, readTeam(body)));
      earn(lord, Task.challenge);
      return { rf: replay };
    },

    LEAGUE_LOAD_REPORT_REQ(lord) {
      const fights = leagueOf(lord) ? pitOf(lord).fights : [];
      return {
        lr: fights.map(({ record }) => record),
        mr: fights.filter((each) => isPart(lord, each)).map(({ record }) => record),
      };
    },
    LEAGUE_VIEW_REPORT_REQ(lord, { uid }) {
      const { record, report: msg, replay: rf } = find(lord, uid);
      // Overrides the kept 1: blo is 0 for a lord who was the defender and 1 for other readers.
      // Spreading makes a copy, so the kept report doesn't change.
      return { msg: { ...msg, blo: Number(record.def.id !== lord.record.id) }, rf };
    },
    LEAGUE_SHARE_REPORT_REQ(lord, { uid, ch }) {
      const { report: rpt, record } = find(lord, Number(uid));
      share(lord, ch, SharedKind.report, [record.atk.n ?? '', record.def.n ?? ''], { rpt });
    },
  }),

  settle(lord) {
    if (!lord.send || !leagueOf(lord) || !lord.of(arena).heroes.some(Boolean)) return;
    const pit = pitOf(lord);
    if (pit.nextAt > lord.now) return;
    // The first settle only sets the time: at 1000 it notes 1040 and nobody fights. A settle at
    // 1040 or later brings one attack and counts the next 150 seconds from its own time, so a long
    // gap isn't made up for with several fights.
    const isFirst = pit.nextAt === 0;
    pit.nextAt = lord.now + (isFirst ? 40 : pause);
    if (!isFirst) attack(lord);
  },
};
