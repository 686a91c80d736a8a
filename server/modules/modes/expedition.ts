/*
 * Leads a lord through a chain of stages in which losses last from fight to fight. A challenge
 * builds both armies from the full line-ups and what is stored of earlier losses, fights, and
 * writes the new losses back. Victory moves the stage on and forgets the old enemy; defeat keeps
 * what is left of him. The stages depend on the region of the lord's level. A shop with its own
 * refreshes and a list of reports go with it, and neither is touched when the lord begins again.
 */
import { assign } from '#engine/assign.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import { monsterScore } from '#modules/hero/monsters/NpcRules.ts';
import type { MonsterRow, NpcFigures, NpcGroupRow } from '#modules/hero/monsters/rows.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import type { ReportRecord } from '#modules/mail/records/wire.ts';
import type { ExpediteVo, ExpeditionState } from '#modules/modes/expedition/messages.ts';
import { expeditionStages } from '#resource/tables/src/ids/expedition.ts';
import { sample } from '../../core/drops.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { pairs } from '../../core/Tables.ts';
import { share } from '../chat/board.ts';
import type { Army } from '../fight/battle/Army.ts';
import { fight } from '../fight/battle/fight.ts';
import { lordArmy } from '../fight/battle/lordArmy.ts';
import { monsterArmy } from '../fight/battle/monsters.ts';
import { rulesOf } from '../hero/Hero.ts';
import { heroes } from '../hero/heroes.ts';
import { usualLineUp } from '../hero/usualLineUp.ts';
import { fightRecord, resultReport, sideOfArmy, sideOfLord, toldToOthers } from '../mail/fights.ts';

interface Expedition {
  /** Counts from 0; as many as there are stages when all are won. */
  stage: number;
  /** By hero: the share of his troops that is left. */
  readonly shares: Map<number, number>;
  /** By position: what the last fight has left of the enemy. */
  readonly foes: Map<number, number>;
  /**
   * Hero by position, from the last fight, won or lost.
   */
  lineUp: Record<number, number>;
  /**
   * Today's restarts, checked against the VIP allowance.
   */
  resets: number;
  /**
   * Today's refreshes, and so the place of the next price in the list.
   */
  refreshes: number;
  /**
   * `k` is the id in expedite_goods, `v` how many the lord has bought of this offer.
   */
  wares: Reward[];
  /** The newest first. */
  reports: ReportRecord[];
  /**
   * A new beginning does not set it back, so report ids do not repeat.
   */
  lastId: number;
}

/** Where lords of some standing are at first: whoever has everything may soon win the last stage. */
const begun: Readonly<Record<Lord['situation'], number>> = { new: 0, mid: 3, poor: 3, rich: 12 };

/** A chain of stages. Nobody's troops come back between its fights, neither the lord's nor the enemy's. */
export const expedition: GameModule<Expedition> = {
  goals: { expedition: 'counted' },

  // The stage counts from 0, so a lord who begins at 3 has won stages 0 to 2. The empty maps mean
  // that nobody has lost troops yet.
  state: (lord) => ({
    stage: begun[lord.situation],
    shares: new Map(),
    foes: new Map(),
    // He has won the stages before with it.
    lineUp: begun[lord.situation] > 0 ? Object.fromEntries(pairs(usualLineUp(lord))) : {},
    resets: 0,
    refreshes: 0,
    wares: newWares(lord),
    reports: [],
    lastId: 0,
  }),

  requests: handlers({
    EXPEDITE_LOAD_REQ: (lord) => stateOf(lord),

    EXPEDITE_CHALLENGE_REQ(lord, { hids }) {
      const state = lord.of(expedition);
      // When all stages are won, the index points behind the last row and the challenge is
      // refused.
      const row = stagesOf(lord)[state.stage] ?? refuse(Reason.alreadyDone);
      const army = lordArmy(lord, hids);
      // A hero who has not fought yet has no entry and counts as whole.
      const shareOf = (hero: number) => state.shares.get(hero) ?? 1;
      if (army.units.some(({ hid }) => shareOf(hid) === 0)) refuse(Reason.heroDead);
      // Rounded up, so a hero with any share left brings at least one soldier: half of 301 makes
      // 151.
      const weakened = {
        ...army,
        units: army.units.map((unit) => ({ ...unit, trp: Math.ceil(unit.trp * shareOf(unit.hid)) })),
      };
      const foe = foeOf(lord);
      // Fallen units stay in `foe`, which the report describes, but do not take part in the fight.
      const standing = { ...foe, units: foe.units.filter(({ trp }) => trp > 0) };
      const [, ground] = expeditionStages[state.stage] ?? [];
      const outcome = fight(lord.realm, weakened, standing, { ground });

      // Divided by the full troops, not by the weakened ones, so that shares do not shrink twice:
      // 400 left of a full 1000 is 0.4, whatever he started this fight with. Units are matched by
      // their place in the list, so `weakened` must keep the order of `army`. Heroes who stayed at
      // home keep their share.
      for (const [at, { hid, trp }] of army.units.entries())
        state.shares.set(hid, Math.min(1, (outcome.attacker.units[at]?.left ?? 0) / trp));
      state.lineUp = Object.fromEntries(army.units.map(({ pos, hid }) => [pos, hid]));
      // After a victory the map must be emptied, or the next enemy would take over these losses by
      // position. After a defeat only the units that fought are written; those that fell earlier
      // keep their 0.
      if (outcome.won) {
        lord.did('expedition');
        state.stage += 1;
        state.foes.clear();
      } else for (const { pos, left } of outcome.defender.units) state.foes.set(pos, left);
      const side = { ...sideOfArmy(foe), lv: lord.tables.number('npc_groups', foe.group ?? 0, 'level') };
      // The id stands after the spread, so the lord's own counter decides it.
      const report = {
        ...resultReport(lord, RpTargetType.PASSGENERAL, outcome, side),
        id: ++state.lastId,
        f: [fightRecord(lord, outcome, sideOfLord(lord), side)],
      };
      // The new report goes in front, and the oldest fall off beyond the limit.
      state.reports = [report, ...state.reports].slice(0, lord.tables.setting('expedite_init', 'recordCount'));
      // Read after the changes, so `c` already shows the next enemy, or what is left of this one.
      // The wares are left out, as a fight does not change them.
      const { item: _, ...changes } = stateOf(lord);
      return {
        ...changes,
        rep: outcome.report,
        rpt: [report],
        ...(outcome.won && { ob: lord.open(row.drop) }),
      };
    },

    EXPEDITE_REBEGIN_REQ(lord) {
      const state = lord.of(expedition);
      // With an allowance of 1, the first restart passes and the second is refused until the new
      // day.
      if (state.resets >= lord.tables.number('avatar_vip', lord.record.v, 'expedreset')) refuse(Reason.noTriesLeft);
      state.resets += 1;
      begin(state);
      const { item: _, b: __, ...changes } = stateOf(lord);
      return changes;
    },

    /** The client has the newest ones already. */
    EXPEDITE_REPORT_REQ: (lord, { c }) => ({ rpt: lord.of(expedition).reports.slice(c) }),

    EXPEDITE_SHARE_REQ(lord, { cid, mid }) {
      // Only reports still in the list can be shared.
      const report = lord.of(expedition).reports.find(({ id }) => id === mid) ?? refuse(Reason.unknown);
      share(lord, cid, SharedKind.report, [lord.record.n, report.tn ?? ''], { rpt: toldToOthers(lord, report) });
    },

    EXPEDITE_BUY_REQ(lord, { id }) {
      // Only what is in the present offer can be bought, even if the table knows the good.
      const ware = lord.of(expedition).wares.find(({ k }) => k === id) ?? refuse(Reason.soldOut);
      const good = lord.tables.row('expedite_goods', id) ?? refuse(Reason.unknown);
      if (ware.v >= good.buymax) refuse(Reason.soldOut);
      lord.pay(good.cost);
      ware.v += 1;
      // A copy, because the ware itself goes on counting with later purchases.
      return { item: [{ ...ware }], ob: lord.gain(good.id) };
    },

    EXPEDITE_REFRESH_REQ(lord) {
      const state = lord.of(expedition);
      const prices = lord.tables.pairs('expedite_init', 'refCost', 'value');
      // The last price repeats: with two prices, the third refresh costs as much as the second.
      lord.pay([prices[state.refreshes] ?? prices.at(-1) ?? [0, 0]]);
      state.refreshes += 1;
      // The new offer counts from 0, so a good that was bought up can be had again if it is drawn.
      state.wares = newWares(lord);
      return { rf: state.refreshes, item: state.wares };
    },
  }),

  /** Other enemies wait for him. */
  newLevel(lord, before) {
    // Levels within the same region keep the same stages, so nothing is sent.
    if (regionFor(lord, before) !== regionFor(lord)) lord.push('EXPEDITE_UP_PUSH', stateOf(lord));
  },

  newDay(lord) {
    // Stage, shares and foes stay: an expedition goes on over midnight.
    assign(lord.of(expedition), { resets: 0, refreshes: 0, wares: newWares(lord) });
    lord.push('EXPEDITE_UP_PUSH', stateOf(lord));
  },
};

function begin(state: Expedition): void {
  state.stage = 0;
  state.shares.clear();
  state.foes.clear();
}

function newWares(lord: Lord): Reward[] {
  // The object's keys keep a place once, however many rows name it.
  const goods = Object.keys(Object.fromEntries(lord.tables.rows('expedite_goods').map(({ place }) => [place, place])));
  const offer = sample(goods.map(Number), lord.tables.setting('expedite_init', 'goodsNum'), lord.realm.chance);
  return offer.map((k) => ({ k, v: 0 }));
}

function regionFor({ tables, record }: Lord, lordLevel = record.lv): number {
  const region = tables.rows('expedite_region').find(({ level }) => {
    // Both ends belong to the region: `30,39` covers 30 and 39.
    const [from = 0, to = 0] = level.split(',').map(Number);
    return from <= lordLevel && lordLevel <= to;
  });
  // Without a match this is NaN, which equals no region, so stagesOf finds nothing.
  return Number(region?.id);
}

/** The stages for the lord's level, in their order. */
const stagesOf = (lord: Lord) =>
  lord.tables.rows('expedite_outpost').filter(({ region }) => region === regionFor(lord));

/** The enemy of the stage, or of the last one when all are won, with the troops that he has left. */
function foeOf(lord: Lord): Army {
  const { stage, foes } = lord.of(expedition);
  const stages = stagesOf(lord);
  const army = monsterArmy(lord.tables, (stages[stage] ?? stages.at(-1))?.monsters);
  // A stored 0 must stay 0, hence `??`: with `||` a fallen unit would come back whole.
  return { ...army, units: army.units.map((unit) => ({ ...unit, trp: foes.get(unit.pos) ?? unit.trp })) };
}

function stageOf(lord: Lord): ExpediteVo {
  const { tables } = lord;
  const { stage } = lord.of(expedition);
  const foe = foeOf(lord);
  // The same group at full strength, to compare with what is left.
  const whole = monsterArmy(tables, foe.group ?? 0);
  const group = tables.row('npc_groups', foe.group ?? 0) as unknown as NpcGroupRow;
  const h = foe.units.map(({ pos, hid, lvl = 1, trp, addon }, at) => {
    const [monster, ratio] = [tables.row('npc_base', hid), tables.row('npc_ratio', lvl)];
    const score = monsterScore(
      rulesOf(tables),
      group,
      monster as unknown as MonsterRow,
      ratio as unknown as NpcFigures,
    );
    // A unit of 1000 with 250 left is told as `b` 250 and `mb` 1000. Both armies come from one
    // group, so the same place is the same unit.
    const mb = whole.units[at]?.trp ?? trp;
    return [pos, { id: hid, isNpc: 1, lv: lvl, b: trp, mb, s: Math.ceil(score), ...(addon && { addon }) }];
  });
  // `cid` counts from 1 and stops at the last stage: with all 15 of 15 won it is 15, not 16.
  return {
    cid: Math.min(stage + 1, stagesOf(lord).length),
    info: { isNpc: 1, id: foe.group ?? 0, icon: 0, wid: 0, name: foe.name, vipLv: 0 },
    h: Object.fromEntries(h),
  };
}

function stateOf(lord: Lord): ExpeditionState {
  const { stage, shares, lineUp, resets, refreshes, wares } = lord.of(expedition);
  // The lord's present heroes are listed, not only those with an entry in `shares`; the others are
  // told as 1.
  const own = [...lord.of(heroes).own.keys()];
  return {
    ip: Number(stage >= stagesOf(lord).length),
    rb: resets,
    arr: lineUp,
    c: stageOf(lord),
    rf: refreshes,
    b: Object.fromEntries(own.map((hero) => [String(hero), shares.get(hero) ?? 1])),
    item: wares,
  };
}
