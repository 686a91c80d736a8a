import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import { FightKind } from '#modules/pvp/bloodWar/BloodWarConst.ts';
import type { ChallengeReportRecord, LineupRecord } from '#modules/pvp/bloodWar/messages.ts';
import { rankBandsOf } from '#modules/world/world/tables/rankBands.ts';
import type { RowOf, Setting } from '#resource/tables/src/ids/columns.ts';
import type { GameModule } from '../../../core/GameModule.ts';
import { handlers } from '../../../core/handlers.ts';
import type { Lord } from '../../../core/Lord.ts';
import { once } from '../../../core/once.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { pairs, sumOf, type Tables } from '../../../core/Tables.ts';
import { share } from '../../chat/board.ts';
import { Contest, weekAt } from '../../chat/Contest.ts';
import { zealOf } from '../../chat/crowd.ts';
import { crowdScores, rankScores } from '../../chat/rank.ts';
import type { Army } from '../../fight/battle/Army.ts';
import { fight } from '../../fight/battle/fight.ts';
import { lordArmy } from '../../fight/battle/lordArmy.ts';
import { monsterArmy } from '../../fight/battle/monsters.ts';
import { liftedBy } from '../../hero/sheet.ts';
import { holding, keepReplay } from '../../mail/mailbox.ts';
import { fightersTold } from '../fighters.ts';
import { luckOf } from '../goods.ts';
import { dropOldReports } from '../reports.ts';
import { postPrize, seasons } from '../seasons.ts';

interface Run {
  chapter: number;
  /** Row of `challenge_base`. */
  stage: number;
  /** Stars that it has brought, those that are left, and its score. */
  ms: number;
  s: number;
  itl: number;
  /** Bonuses on offer, and those that are bought, by attribute. */
  shop: number[];
  adda: Map<number, number>;
  gains: [number, number][];
}

interface BloodWar {
  /** Runs used today. */
  c: number;
  /** Chapter that shows first. */
  lci: number;
  run: Run | undefined;
  /** The score that counts for the ranking. */
  mitl: number;
  /** By chapter: the best stage that was cleared, and how many. */
  pass: Map<number, number>;
  mp: Map<number, number>;
  reports: ChallengeReportRecord[];
}

const [settings, stages] = ['challenge_init', 'challenge_base'] as const;
const setting = ({ tables }: Lord, name: Setting<typeof settings>) => tables.setting(settings, name);
const listOf = (map: ReadonlyMap<number, number>): Reward[] => [...map].map(([k, v]) => ({ k, v }));
const stageOf = ({ tables }: Lord, id: number): RowOf<'challenge_base'> =>
  tables.row(stages, id) ?? refuse(Reason.unknown);

/** Groups of a stage from the easiest on; a boss stands alone. */
const groupsOf = (stage: RowOf<'challenge_base'>): number[] => stage.monsters.split(';').map(Number);
/** How many heroes may fight each of them. */
const heroesOf = (stage: RowOf<'challenge_base'>): number[] => stage.heronum.split(';').map(Number);

function lineupTold(lord: Lord, group: number, hn: number): LineupRecord {
  const { units } = monsterArmy(lord.tables, group);
  const id = Number(lord.tables.row('npc_groups', group)?.front);
  return { id, gid: group, hn, ms: units.map(({ pos: k, hid: v }) => ({ k, v })) };
}

/** Beside which of a stage's fights a chest stands: its spoils come twice. A boss has none. */
const treasureOf = ({ id, boss }: RowOf<'challenge_base'>): number => (boss === 1 ? 0 : (id % 3) + 1);

function stageTold(lord: Lord, id: number) {
  const stage = stageOf(lord, id);
  const lineups = groupsOf(stage).map((group, at) => lineupTold(lord, group, heroesOf(stage)[at] ?? 0));
  const isBoss = stage.boss === 1;
  const osList = Object.fromEntries(lineups.map((lineup, at) => [isBoss ? FightKind.boss : at + 1, lineup]));
  return { id, osList, treasure: treasureOf(stage), boss: Number(isBoss) };
}

function told(lord: Lord) {
  const { c, lci, run, mitl, pass, mp } = lord.of(bloodWar);
  const common = { c, lci, mitl, pass: listOf(pass), mp: listOf(mp) };
  if (!run) return { ...common, cp: 0, shop: [], adda: [] };
  const { chapter: cp, ms, s, itl, shop, adda, stage } = run;
  return { ...common, cp, ms, s, itl, shop, adda: listOf(adda), cinfo: stageTold(lord, stage) };
}

/** One for the victory, and one for each of the limits of fallen heroes that he has kept. */
function starsFor({ tables }: Lord, fallen: number): number {
  const limits = pairs(tables.text(settings, 'reduceStar', 'value'));
  return 1 + limits.filter(([most]) => fallen <= most).length;
}

/** A shop never keeps a lord who can't pay from going on: it offers what his stars buy, or does not open. */
function offer(lord: Lord, run: Run): number[] {
  if (!stageOf(lord, run.stage).shop) return [];
  const affordable = lord.tables.rows('challenge_shop').filter(({ price }) => price <= run.s);
  const luck = luckOf(lord, run.stage);
  while (affordable.length > 3) affordable.splice(Math.floor(luck() * affordable.length), 1);
  return affordable.map(({ id }) => id);
}

const stageAfter = (lord: Lord, { chapter, stage }: Run): number | undefined => {
  const next = lord.tables
    .rows(stages)
    .find(({ chapterid, order }) => chapterid === chapter && order === stageOf(lord, stage).order + 1);
  return next?.id;
};

/** Counts a stage as cleared, and goes on to the next one. False: that was the last one. */
function goOn(lord: Lord, run: Run): boolean {
  const state = lord.of(bloodWar);
  // The best of the week counts at once: the screen shows both scores.
  state.mitl = Math.max(state.mitl, run.itl);
  const order = stageOf(lord, run.stage).order;
  state.pass.set(run.chapter, Math.max(order, state.pass.get(run.chapter) ?? 0));
  state.mp.set(run.chapter, Math.max(order, state.mp.get(run.chapter) ?? 0));
  const next = stageAfter(lord, run);
  if (next === undefined) return false;
  run.stage = next;
  run.shop = offer(lord, run);
  return true;
}

/** The lord's place brings its reward by letter; then all begin at 0 again. */
function closeSeason(lord: Lord, place: number): void {
  const bands = rankBandsOf(lord.tables.text(settings, 'pointRankAwards', 'value'));
  const band = bands.find(({ rank1, rank2 }) => rank1 <= place && place <= rank2);
  if (band)
    postPrize(
      lord,
      24,
      String(place),
      band.items.map(({ k, v }): [number, number] => [k, v]),
    );
  lord.of(bloodWar).mitl = 0;
  lord.push('CHALLENGE_UPDATE_PUSH', { mitl: 0 });
}

/** Heroes go with the troops that the bonuses of the run add. */
export function armyOf(lord: Lord, { adda: bonus }: Pick<Run, 'adda'>, hids: string): Army {
  const army = lordArmy(lord, hids);
  return {
    ...army,
    units: army.units.map((unit) => ({
      ...unit,
      trp: unit.trp + Math.floor(unit.trp * (bonus.get(AttrIds.TROOPS) ?? 0)),
      attributes: Object.fromEntries(
        Object.entries(unit.attributes).map(([id, value]) => [
          id,
          liftedBy(Number(id), value, bonus.get(Number(id)) ?? 0),
        ]),
      ),
    })),
  };
}

rankScores[RankIds.WarRank] = (lord) => lord.of(bloodWar).mitl;

/** From this level on a lord can win all hard fights of the first chapter. */
const master = 48;
/** The score of a run without a fault, which is the same in each chapter. */
const bestRun = once((tables: Tables) =>
  tables
    .rows(stages)
    .filter(({ chapterid }) => chapterid === 1)
    .reduce((sum, { order }) => sum + 3 * tables.setting(settings, 'hardStarRate') * (5 + order), 0),
);
crowdScores[RankIds.WarRank] = ({ tables }, { id, level }) =>
  Math.floor(bestRun(tables) * Math.min(1, level / master) ** 2.2 * zealOf(id));
seasons.bloodWar = new Contest({ ranks: [RankIds.WarRank], termAt: weekAt, ended: closeSeason });

/** The blood war: a chapter's stages one after the other. A defeat ends the run. */
export const bloodWar: GameModule<BloodWar> = {
  state(lord) {
    const isVeteran = lord.situation === 'mid' || lord.situation === 'rich';
    // He has been through the first chapter, so that he can sweep it.
    const known = new Map(isVeteran ? [[1, 12]] : []);
    const c = lord.situation === 'poor' ? setting(lord, 'playTimes') : 0;
    const common = { c, lci: 1, run: undefined, mitl: isVeteran ? 828 : 0 };
    return { ...common, pass: known, mp: new Map(known), reports: [] };
  },

  goals: { bloodWar: 'counted' },

  settle: (lord) => dropOldReports(lord, lord.of(bloodWar).reports),

  newDay(lord) {
    // On his first day a lord has what his situation left him.
    if (lord.playedOn > 0) lord.of(bloodWar).c = 0;
    lord.push('CHALLENGE_UPDATE_PUSH', { c: lord.of(bloodWar).c });
  },

  requests: handlers({
    CHALLENGE_LOAD_REQ: (lord) => ({ ...told(lord), reports: lord.of(bloodWar).reports }),

    CHALLENGE_CHOOSE_REQ(lord, { chapter }) {
      const state = lord.of(bloodWar);
      const row = lord.tables.row('challenge_chapter', chapter) ?? refuse(Reason.unknown);
      if (state.run) refuse(Reason.alreadyDone);
      if (state.c >= setting(lord, 'playTimes')) refuse(Reason.noTriesLeft);
      if (lord.record.lv < row.openlv) refuse(Reason.lordLevel);
      const first = lord.tables.rows(stages).find(({ chapterid }) => chapterid === chapter);
      const run = { chapter, stage: Number(first?.id), ms: 0, s: 0, itl: 0, shop: [], adda: new Map(), gains: [] };
      assign(state, { run, lci: chapter, c: state.c + 1 });
      return told(lord);
    },

    CHALLENGE_FIGHT_REQ(lord, { type, hids }) {
      const state = lord.of(bloodWar);
      const run = state.run ?? refuse(Reason.notOpen);
      if (run.shop.length > 0) refuse(Reason.bonusFirst);
      const stage = stageOf(lord, run.stage);
      const isBoss = stage.boss === 1;
      const at = isBoss ? 0 : type - 1;
      const group = groupsOf(stage)[at];
      if (!group || isBoss !== (type === FightKind.boss)) refuse(Reason.unknown);
      const [own, foe] = [armyOf(lord, run, hids), monsterArmy(lord.tables, group)];
      if (own.units.length > (heroesOf(stage)[at] ?? 0)) refuse(Reason.unknown);
      const outcome = fight(lord.realm, own, foe);
      const rates = ['easyStarRate', 'mediumStarRate', 'hardStarRate', 'hardStarRate'] as const;
      const rate = setting(lord, rates[type - 1]);
      const lit = outcome.won ? starsFor(lord, outcome.attacker.fallen) : 0;
      const [star, itl] = [lit * rate, lit * rate * (5 + stage.order)];
      const ob = outcome.won ? lord.open(stage.drop, type === treasureOf(stage) ? 2 : 1) : [];
      assign(run, { ms: run.ms + star, s: run.s + star, itl: run.itl + itl });
      run.gains.push(...ob.map(({ k, v }): [number, number] => [k, v]));

      const { n: name, lv: level, icon, wig: wid, v: vipLv } = lord.record;
      const report = {
        rid: keepReplay(lord, outcome.report),
        win: Number(outcome.won),
        ot: clock.date(),
        read: 0,
        star,
        itl,
        cid: run.chapter,
        order: stage.order,
        ob,
        af: fightersTold(own, outcome.attacker),
        df: fightersTold(foe, outcome.defender),
        avo: { name, level, icon, wid, vipLv },
        gid: group,
      };
      state.reports.unshift(holding(report, outcome.report));
      const reply = { rp: outcome.report, rs: lit, ob, reports: [report] };
      if (outcome.won) {
        lord.did('bloodWar');
        if (goOn(lord, run)) return { ...reply, ...told(lord) };
        state.run = undefined;
        return {
          ...reply,
          ...told(lord),
          ob1: lord.open(lord.tables.number('challenge_chapter', run.chapter, 'drop')),
        };
      }
      state.run = undefined;
      return { ...reply, ...told(lord), close: { ob: sumOf(run.gains).map(([k, v]) => ({ k, v })), itl: run.itl } };
    },

    CHALLENGE_SHOP_BUY_REQ(lord, { itemId }) {
      const run = lord.of(bloodWar).run ?? refuse(Reason.notOpen);
      if (!run.shop.includes(itemId)) refuse(Reason.soldOut);
      const { price, attribute, addvalue } = lord.tables.row('challenge_shop', itemId) ?? refuse(Reason.unknown);
      if (run.s < price) refuse(Reason.items);
      run.s -= price;
      run.adda.set(attribute, (run.adda.get(attribute) ?? 0) + addvalue);
      run.shop = [];
      return told(lord);
    },

    /** Stages up to some before the best one are won without a fight. The sweep halts where bonuses are for sale. */
    CHALLENGE_SWEEP_REQ(lord) {
      const state = lord.of(bloodWar);
      const run = state.run ?? refuse(Reason.notOpen);
      if (run.shop.length > 0) refuse(Reason.bonusFirst);
      const target = (state.pass.get(run.chapter) ?? 0) - setting(lord, 'sweepNum');
      const cleared = () => stageOf(lord, run.stage).order - 1;
      if (cleared() >= target) refuse(Reason.notReached);
      const gained: [number, number][] = [];
      while (cleared() < target && run.shop.length === 0) {
        const stage = stageOf(lord, run.stage);
        const star = 3 * setting(lord, 'mediumStarRate');
        gained.push(...lord.open(stage.drop).map(({ k, v }): [number, number] => [k, v]));
        assign(run, { ms: run.ms + star, s: run.s + star, itl: run.itl + star * (5 + stage.order) });
        lord.did('bloodWar');
        goOn(lord, run);
      }
      run.gains.push(...gained);
      return { ...told(lord), ob: sumOf(gained).map(([k, v]) => ({ k, v })) };
    },

    CHALLENGE_READ_REPORT_REQ(lord, { reportId }) {
      const report = lord.of(bloodWar).reports.find(({ rid }) => rid === reportId) ?? refuse(Reason.tooLate);
      report.read = 1;
    },
    CHALLENGE_SHARE_REPORT_REQ(lord, { rid, channel }) {
      const cvo = lord.of(bloodWar).reports.find((report) => report.rid === rid) ?? refuse(Reason.tooLate);
      const enemy = lord.tables.text('npc_groups', cvo.gid ?? 0, 'name');
      share(lord, channel, SharedKind.report, [cvo.avo?.name ?? '', enemy], { cvo });
    },
  }),
};
