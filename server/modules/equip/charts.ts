/*
 * Keeps a lord's charts and answers his requests to wear, move, strengthen and share them and to
 * buy more room. A chart's `pos` is the only record of who wears it, so every wearing request just
 * changes that field and replies with the sets of all positions. Strengthening passes through
 * `feed`, which tells the points gained and the pieces eaten, and then `grow`, which turns the
 * points into levels under a cap that follows the lord's level. `positionGear` reads the same
 * stock to give the attributes of one position.
 */
import { toNumbers } from '#common/cells/pairs.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import { sum } from '#common/text/decimals.ts';
import type { AttrType } from '#framework/ids/AttrType.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import { positions } from '#modules/equip/armor/ArmorConst.ts';
import { type ArmorRow, type ArmorSuitRow, chartValue, suitOf } from '#modules/equip/armor/armorRules.ts';
import type { ArmorRecord, ArmorState } from '#modules/equip/armor/messages.ts';
import type { Ladder } from '#modules/equip/strengthen/levelRules.ts';
import { Resources } from '#resource/tables/src/ids/index.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { pairs } from '../../core/Tables.ts';
import { effectsOf } from '../activity/events.ts';
import { armorFoster } from '../activity/gearSales.ts';
import { share } from '../chat/board.ts';
import { feed, grow, worthOf } from './feeding.ts';
import { piecesOf, Stock } from './Stock.ts';
import { startingCharts } from './starting.ts';

/** `pos`: the position that wears it, 0 for none. */
type Chart = ArmorRecord & { pos: number };

interface Library {
  readonly stock: Stock<Chart>;
  /** How often more room was bought. */
  bought: number;
}

/** The charts of the formation's six positions. */
export const charts: GameModule<Library> = {
  // The starting progress is spread last, so it overrides the zeros of a new chart.
  state(lord) {
    const stock = new Stock<Chart>('c');
    for (const progress of startingCharts(lord)) stock.add({ ...newChart(lord, progress.i), ...progress });
    return { stock, bought: 0 };
  },

  requests: handlers({
    ARMOR_LOAD_REQ: (lord) => ({ as: stockOf(lord).all, cap: lord.of(charts).bought, ...wornSets(lord) }),

    ARMOR_UPCAPACITY_REQ(lord) {
      // `bought` is also the index of the next step in the price list: 0 reads the first. Past the
      // last step the request is refused before anything is paid.
      const state = lord.of(charts);
      const [, price] =
        lord.tables.pairs('armor_init', 'storeMap', 'value')[state.bought] ?? refuse(Reason.highestLevel);
      lord.pay([[Resources.coin, price]]);
      return { cap: ++state.bought };
    },

    ARMOR_TAKE_OFF_REQ(lord, { pos, loc }) {
      // A `loc` of 0 takes off all charts of the position. `chartsAt` returns a fresh array, so
      // clearing `pos` inside the loop skips none.
      for (const chart of chartsAt(lord, pos)) if (!loc || slotOf(lord, chart) === loc) chart.pos = 0;
      return wornSets(lord);
    },

    ARMOR_PUT_ON_REQ(lord, { pos, loc, uid }) {
      const chart = stockOf(lord).get(uid);
      checkPosition(pos);
      // The slot comes from the chart's own table row; the one that the client names only has to
      // agree with it.
      if (slotOf(lord, chart) !== loc) refuse(Reason.unknown);
      if (!isOpen(lord, loc)) refuse(Reason.lordLevel);
      wear(lord, chart, pos);
      return wornSets(lord);
    },

    ARMOR_PUT_ONAll_REQ(lord, { pos }) {
      checkPosition(pos);
      // Candidates are the charts worn here and those worn nowhere, so the other positions lose
      // nothing. The value is negated to put the strongest first.
      const bestFirst = sortedBy([...chartsAt(lord, pos), ...chartsAt(lord, 0)], (chart) => -valueAt(lord, chart));
      for (const slot of positions) {
        const best = bestFirst.find((chart) => slotOf(lord, chart) === slot);
        // A slot that is shut, or for which there is no chart, stays as it was.
        if (best && isOpen(lord, slot)) wear(lord, best, pos);
      }
      return wornSets(lord);
    },

    ARMOR_MOVE_REQ(lord, { pos1, pos2 }) {
      for (const pos of [pos1, pos2]) checkPosition(pos);
      // Both lists are taken before any chart moves. If the second were read after the first loop,
      // it would include the charts just moved to `pos2` and send them straight back.
      const [first, second] = [chartsAt(lord, pos1), chartsAt(lord, pos2)];
      for (const chart of first) chart.pos = pos2;
      for (const chart of second) chart.pos = pos1;
      return wornSets(lord);
    },

    ARMOR_INTENSIFY_REQ(lord, { uid, iparam, aparam }) {
      const { tables } = lord;
      const fed = stockOf(lord).get(uid);
      const ladder = ladderOf(lord, fed);
      // Checked before `feed`, so that no material is used up on a chart that can't rise.
      if (fed.sl >= ladder.cap) refuse(Reason.highestLevel);
      const { exp, str, eaten } = feed(lord, {
        stock: stockOf(lord),
        fed,
        items: iparam,
        uids: aparam,
        price: tables.text('armor_init', 'needMoney', 'value'),
        share: effectsOf(lord, armorFoster)[0],
        expOfItem: ({ effecttype, param }) => (effecttype === PackEff.ArmorEXP ? Number(param) : undefined),
        expOfPiece(chart) {
          // A worn chart has no worth as material, and a request that offers one is refused.
          if (chart.pos) return undefined;
          const own = Number(rowOfChart(lord, chart).exp);
          return worthOf(chart, ladderOf(lord, chart), own, tables.setting('armor_init', 'strprob'));
        },
      });
      // The client hears which charts are gone by their uids alone.
      if (eaten.length > 0)
        lord.change(
          'rar',
          eaten.map(({ u }) => u),
        );
      // This changes `fed` itself, so it has to run before the reply reads `sl` and `exp`.
      grow(fed, exp, ladder);
      return { as: [{ u: fed.u, sl: fed.sl, exp: fed.exp }], str };
    },

    ARMOR_SHARE_REQ(lord, { uid, channel }) {
      const mvo = stockOf(lord).get(uid);
      share(lord, channel, SharedKind.armor, [lord.tables.text('armor_base', mvo.i, 'name')], { mvo });
    },
  }),

  /** Charts can't pass the lord's level. What they were fed beyond it counts once he rises. */
  newLevel(lord) {
    // The filter does work as well as choosing: each chart is grown by 0 points against the new
    // cap, and only those that gained a level are reported. The lord's record must hold his new
    // level by then.
    const risen = stockOf(lord).all.filter((chart) => {
      const before = chart.sl;
      grow(chart, 0, ladderOf(lord, chart));
      return chart.sl > before;
    });
    if (risen.length > 0) lord.change('uar', risen);
  },

  holds: [piecesOf([80_011, 80_998], 'armor_base', 'uar', (lord, id) => stockOf(lord).add(newChart(lord, id)))],

  /** A suit raises only the attributes of the charts that are worn there, as the client shows it. */
  positionGear(lord, position) {
    const worn = chartsAt(lord, position);
    const { vo, isTrue } = suitOf(worn, lord.tables.rows('armor_suit') as unknown as ArmorSuitRow[]);
    // Without a complete suit the map is empty and each chart gives its own value alone.
    const ofSuit = new Map(pairs(isTrue ? vo?.attr : ''));
    return worn.map((chart) => {
      const { attr, attrtype } = rowOfChart(lord, chart);
      // The suit's value is added to every worn chart with that attribute. One that no worn chart
      // has appears nowhere in the result.
      return { attr, value: sum(valueAt(lord, chart), ofSuit.get(attr) ?? 0), type: attrtype as AttrType };
    });
  },
};

const stockOf = (lord: Lord) => lord.of(charts).stock;
const chartsAt = (lord: Lord, position: number) => stockOf(lord).all.filter(({ pos }) => pos === position);
const rowOfChart = ({ tables }: Lord, { i }: Chart) => tables.row('armor_base', i) as unknown as ArmorRow;
const slotOf = (lord: Lord, chart: Chart) => rowOfChart(lord, chart).location;
const valueAt = (lord: Lord, chart: Chart) => chartValue(rowOfChart(lord, chart), chart.sl);

const newChart = ({ tables }: Lord, i: number) => ({
  i,
  sl: 0,
  exp: 0,
  qua: tables.number('armor_base', i, 'quality'),
  pos: 0,
});

/**
 * The list starts at slot 1, which is index 0. A slot without an entry needs level 0 and is open
 * to everyone.
 */
const isOpen = ({ tables, record }: Lord, slot: number) =>
  (toNumbers(tables.text('armor_init', 'openLv', 'value'))[slot - 1] ?? 0) <= record.lv;

/**
 * The points come from the column of the chart's quality, `exp3` for quality 3. The cap is the
 * lower of the lord's level and `lastLv`: at level 40 with a `lastLv` of 60 it is 40. It is worked
 * out anew on each call, so a stored ladder would go stale when he rises.
 */
const ladderOf = ({ tables, record }: Lord, { qua }: Chart): Ladder => ({
  need: (level) => tables.number('armor_level', level, `exp${qua}`),
  cap: Math.min(record.lv, tables.setting('armor_init', 'lastLv')),
});

/**
 * Position 0 must not pass, since it stands for the charts that nobody wears.
 */
function checkPosition(position: number): void {
  if (!positions.some((each) => each === position)) refuse(Reason.unknown);
}

function wear(lord: Lord, chart: Chart, position: number): void {
  // Keeps one chart per slot in a position. The chart itself may be among those cleared, so its
  // `pos` must be set afterwards.
  for (const other of chartsAt(lord, position)) if (slotOf(lord, other) === slotOf(lord, chart)) other.pos = 0;
  chart.pos = position;
}

/**
 * Positions without charts are listed too, with empty `locs`.
 */
const wornSets = (lord: Lord): ArmorState => ({
  onds: positions.map((pos) => ({
    pos,
    locs: chartsAt(lord, pos).map((chart) => ({ k: slotOf(lord, chart), v: chart.u })),
  })),
});
