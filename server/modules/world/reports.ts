import { formatCount } from '#common/text/numbers.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { MailReportType } from '#modules/mail/mail/MailConst.ts';
import type { ArmyRecord, FightRecord, ReportRecord, SideRecord, TrapVo } from '#modules/mail/records/wire.ts';
import type { DotRecord } from '#modules/world/world/records/wire.ts';
import type { TableWith } from '#resource/tables/src/ids/columns.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Tables } from '../../core/Tables.ts';
import type { Army, ArmyOutcome, Outcome } from '../fight/battle/Army.ts';
import { mannedPower } from '../fight/battle/lineUps.ts';
import {
  fighterOf,
  fightRecord,
  guardedCity,
  heldByGuest,
  sideOfArmy,
  sideOfLord,
  templateOf,
  trialOfCity,
} from '../mail/fights.ts';
import { post } from '../mail/mailbox.ts';
import { powerOfHeroes } from '../pvp/fighters.ts';
import { dotOf, homeOf } from './places.ts';
import { scoutedPower } from './scoutedPower.ts';
import { worldOf } from './surroundings.ts';

/** What has happened to a lord in the world. */
export interface WorldReport {
  readonly kind: 'attack' | 'defence' | 'gathering' | 'scouting';
  /** Where, as it was then. */
  readonly dot: DotRecord;
  /** The other side: whom he fought, or whom his scout saw. */
  readonly foe?: Army | undefined;
  /** The lord's own armies that his scout met there, each with what it has gathered. */
  readonly own?: readonly { readonly army: Army; readonly har: Reward[] }[];
  /** Where an attacker came from. */
  readonly from?: DotRecord;
  /** One after the other. In a defence he is their `defender`. */
  readonly battles?: readonly Outcome[];
  /** Against a boss: its troops who did not fight. */
  readonly reserve?: number;
  /** Allies who fought one of the battles in his place. */
  readonly guests?: readonly (Army | undefined)[];
  /** Its page lists the fights, also if there was only one. */
  readonly isRally?: boolean;
  /** What the traps of the wall have done before. */
  readonly traps?: TrapVo[];
  /** The hero whom the lord has taken. */
  readonly captive?: number | undefined;
  /** What he has brought home, or what his scout saw. */
  readonly gained?: readonly Reward[];
  readonly lost?: readonly Reward[];
  /** Seconds after which a scout has to look again. */
  readonly holds?: number | undefined;
  /** What the battle has done to the prosperity of the city. */
  readonly burnt?: number;
  /** It was a wave of the Invasion Trial. */
  readonly isTrial?: boolean;
}

type Report = Omit<ReportRecord, 'id'>;

/** Where the things on the map have their names, their levels and the price of a scout. */
export const tablesOfDots: Partial<Record<ViewDotType, TableWith<'name'>>> = {
  [ViewDotType.systemCity]: 'world_city',
  [ViewDotType.mine]: 'world_mine',
  [ViewDotType.rebel]: 'world_rebel',
  [ViewDotType.rebelBoss]: 'world_head',
  [ViewDotType.camp]: 'world_camp',
  [ViewDotType.threeCamp]: 'camp_npc',
  [ViewDotType.threeBoss]: 'camp_boss',
  [ViewDotType.fort]: 'league_fort',
  [ViewDotType.bartizan]: 'league_bartizan',
  [ViewDotType.leagueMine]: 'league_mine',
  [ViewDotType.depot]: 'league_depot',
  [ViewDotType.dz_rebel]: 'dongzhuo_npc',
  [ViewDotType.dongzhou]: 'dongzhuo_boss',
  [ViewDotType.zj_rebel]: 'zhangjiao_npc',
  [ViewDotType.zhangjiao]: 'zhangjiao_boss',
  [ViewDotType.nm_rebel]: 'tribes_npc',
  [ViewDotType.nanman]: 'tribes_boss',
  [ViewDotType.imperialCourt]: 'wanted_npc',
};

/** A lord with his tile, alliance and prosperity. */
const at = (side: SideRecord, { x, y, lid = 0, ln = '', pro = 0, pl = 0 }: DotRecord): SideRecord => ({
  ...side,
  pvo: { x, y },
  lid,
  ln,
  p: pro,
  pm: pl,
});

/** Merit for the troops of another lord, or of a city in the City War, that the lord's own army has beaten. */
export const meritFor = ({ lost }: Pick<ArmyOutcome, 'lost'>): number => Math.ceil(lost / 10);

/** What each battle brings him. Allies who fight in his place have the merit of theirs. */
const meritsOf = ({ kind, foe, battles = [], guests = [] }: WorldReport): number[] =>
  battles.map(({ attacker, defender }, at) =>
    foe?.id && !guests[at] ? meritFor(kind === 'defence' ? attacker : defender) : 0,
  );

/** Merit as reports list it among the gains. */
export const meritTold = (v: number): Reward[] => (v > 0 ? [{ k: Resources.merit, v }] : []);

/** Every end of a march, and every scout, comes through here. Gives the lord his merit, and the id of the report. */
export function fileReport(lord: Lord, event: WorldReport): number {
  for (const merit of meritsOf(event)) lord.gain([[Resources.merit, merit]]);
  return post(lord, { reports: [reportOf(lord, event)] })[0];
}

export function reportOf(lord: Lord, event: WorldReport): Report {
  const { kind, dot, battles = [], isRally, gained = [], lost = [] } = event;
  const sides = sidesOf(lord, event);
  const isDefence = kind === 'defence';
  const [sponsor, target] = isDefence ? [sides.other, sides.own] : [sides.own, sides.other];
  const ob = [...gained, ...meritTold(meritsOf(event).reduce((sum, merit) => sum + merit, 0))];
  return {
    rc: isDefence ? MailReportType.DEFENCE : kind === 'scouting' ? MailReportType.DETECT : MailReportType.ATTACK,
    ...endingOf(lord, event, sides.other),
    ty: dot.t,
    t: dot.tid ?? 0,
    tp: { x: dot.x, y: dot.y },
    tn: target.n ?? '',
    tlv: target.lv ?? 0,
    tic: target.ic ?? '',
    ln: target.ln ?? '',
    sn: sponsor.n ?? '',
    slv: (sponsor.isNpc ? 0 : sponsor.lv) ?? 0,
    sic: sponsor.ic ?? '',
    sln: sponsor.ln ?? '',
    ...(sponsor.pvo && { sp: sponsor.pvo }),
    blo: Number(!isDefence),
    h: Number(battles.length > 1 || !!isRally),
    f: fightsOf(lord, event, sides),
    ...(ob.length > 0 && { ob }),
    ...(lost.length > 0 && { lo: [...lost] }),
    ...(kind === 'gathering' && { havp: gained[0]?.v ?? 0 }),
    ...(kind === 'scouting' && scoutedIn(lord, event, sides)),
  };
}

interface Sides {
  readonly own: SideRecord;
  readonly other: SideRecord;
  /** The lord, or the ally who has fought that battle in his place. */
  readonly ownIn: (battle: number) => SideRecord;
}

function sidesOf(lord: Lord, { kind, dot, foe, from = dot, guests = [] }: WorldReport): Sides {
  // Who defends does so where it happens: at his wall, or on guard for his alliance.
  const tile = kind === 'defence' && { x: dot.x, y: dot.y };
  const own = at(sideOfLord(lord), { ...dotOf(lord, worldOf(lord).city), ...tile });
  // Also a lord who gathers or stands guard somewhere shows the prosperity of his own city.
  const seat = foe?.id && homeOf(lord, foe.id);
  const { pro = 0, pl = 0 } = seat ? dotOf(lord, seat) : from;
  const other = at({ ...nameOf(lord, dot), ...(foe && sideOfArmy(foe)) }, { ...from, pro, pl });
  const ownIn = (battle: number): SideRecord => {
    const guest = guests[battle];
    if (!guest) return own;
    const [home, { x, y }] = [homeOf(lord, guest.id ?? 0), own.pvo ?? dot];
    return at(sideOfArmy(guest), { ...(home && dotOf(lord, home)), t: dot.t, x, y });
  };
  return { own, other, ownIn };
}

/** Name and level of what stands there. */
function nameOf({ tables }: Lord, { t, tid = 0, n = '', al = 0 }: DotRecord) {
  const row = tables.row(tablesOfDots[t] ?? '', tid);
  return { n: row?.name ?? n, lv: Number(row?.level ?? al) };
}

/** Whether it was won, and the template that says so. */
function endingOf(lord: Lord, event: WorldReport, other: SideRecord): Pick<Report, 'tid' | 'fill' | 'isuc'> {
  const { kind, dot, battles = [], reserve, isTrial, guests = [] } = event;
  const isGuard = kind === 'defence' && dot.t === ViewDotType.playerCity && dot.qq !== lord.record.id;
  const isWon = battles.at(-1)?.won ?? true;
  const guest = kind === 'defence' && !isWon && guests[battles.length - 1];
  const victories = battles.filter(({ won }) => won).length;
  const { left = 0 } = battles.at(-1)?.defender ?? {};
  const isStanding = reserve !== undefined && left + reserve > 0;
  const ending = {
    attack: isStanding ? 'weakened' : isWon ? 'won' : victories > 0 ? 'partly' : 'lost',
    defence: isWon ? 'taken' : 'held',
    gathering: 'gathered',
    scouting: 'scouted',
  } as const;
  const fallen = battles.reduce((sum, { defender }) => sum + defender.lost, 0);
  const values = isStanding
    ? [fallen, left + reserve].map(formatCount)
    : [ending[kind] === 'partly' ? `${victories}` : nameOf(lord, dot).n];
  if (guest) return { tid: templateOf(heldByGuest, 'held'), fill: [other.n ?? '', guest.name ?? ''], isuc: 0 };
  return {
    tid: templateOf(isTrial ? trialOfCity : isGuard ? guardedCity : dot.t, ending[kind]),
    fill: [other.n ?? '', ...values],
    isuc: Number(isWon),
  };
}

function fightsOf(lord: Lord, event: WorldReport, { other, ownIn }: Sides): FightRecord[] {
  const { kind, battles = [], reserve, guests = [], traps = [], captive, burnt = 0 } = event;
  const merits = meritsOf(event);
  const isDefence = kind === 'defence';
  return battles.map((battle, at) => {
    const [attacker, defender] = isDefence ? [other, ownIn(at)] : [ownIn(at), other];
    return {
      ...withReserve(fightRecord(lord, battle, attacker, { ...defender, pc: -burnt }), reserve),
      ob: meritTold(merits[at]),
      ...(at === 0 && traps.length > 0 && { traps }),
      ...(captive &&
        !guests[at] && { jail: (battle.report.dus ?? []).filter(({ hid }) => hid === captive).map(fighterOf) }),
    };
  });
}

/** What a scout has seen: armies, and how far an alliance's building is. */
const scoutedIn = (lord: Lord, { dot, foe, own: met = [], holds }: WorldReport, { own, other }: Sides) => ({
  armys: [
    ...(foe ? [seenFoe(lord, other, foe)] : []),
    ...met.map(({ army, har }) => ({ ...seen(lord.tables, own, army), har })),
  ],
  ...(dot.pg !== undefined && { p: dot.pg }),
  ...(holds !== undefined && { ep: lifeOf(lord, holds) }),
});

/** Clients tell by the life that is left of a report for how long it still shows the enemy. */
function lifeOf({ tables }: Lord, holds: number): number {
  const [life, shown] = [tables.setting('mail_init', 'mailTime'), tables.setting('world_init', 'displayTime')];
  return 1000 * (life - Math.max(0, shown - holds));
}

/** The leaders of a boss's army share the troops that he keeps back. */
function withReserve(fight: FightRecord, reserve = 0): FightRecord {
  const { defeF = [] } = fight;
  const shareOf = (at: number) => Math.floor((reserve + at) / defeF.length);
  const told = defeF.map((one, at) => ({ ...one, tx: (one.tx ?? 0) + shareOf(at), to: (one.to ?? 0) + shareOf(at) }));
  return { ...fight, defeF: told };
}

/** An army that a scout finds, each hero with his power. */
const seen = (tables: Tables, side: SideRecord, army: Army): ArmyRecord => ({
  defe: side,
  fs: army.units.map((unit) => ({
    ...fighterOf(unit),
    sc: Math.floor(mannedPower(powerOfHeroes(tables, { ...army, units: [unit] }), unit)),
  })),
  ig: side.isNpc ?? 0,
});

/** The heroes of another lord share the power that his army has for the reader. */
function seenFoe(lord: Lord, side: SideRecord, foe: Army): ArmyRecord {
  const army = seen(lord.tables, side, foe);
  const { fs = [] } = army;
  const own = fs.reduce((sum, { sc = 0 }) => sum + sc, 0);
  const worth = foe.id && own > 0 ? scoutedPower(lord, foe, own) / own : 1;
  return { ...army, fs: fs.map((one) => ({ ...one, sc: Math.floor(worth * (one.sc ?? 0)) })) };
}
