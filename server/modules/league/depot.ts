/*
 * Lets members lay goods into the depot of their alliance and fetch them again, with porters who
 * need time on the road. Storing takes the goods from the lord when the porters set out and adds
 * them to his share of the common stock when they arrive; taking out lessens the share at once and
 * brings the goods later. The lord's own state holds just the load stored today and a mark that he
 * has something there, by which settle knows whom to send a letter once the depot is gone.
 */
import { product, sum } from '#common/text/decimals.ts';
import { assign } from '#engine/assign.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import { Effects } from '#resource/tables/src/ids/buffs.ts';
import type { Column } from '#resource/tables/src/ids/columns.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { balances, stow } from '../../core/balances.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import { type Amount, pairs } from '../../core/Tables.ts';
import { bonus } from '../avatar/buff.ts';
import type { Person } from '../chat/people.ts';
import { post } from '../mail/mailbox.ts';
import { FieldArmy } from '../world/armies/FieldArmy.ts';
import type { Place } from '../world/land/Place.ts';
import { wayTime } from '../world/March.ts';
import { worldOf } from '../world/surroundings.ts';
import { bringGoods } from '../world/visitors.ts';
import { buildingsOf } from './buildings.ts';
import { ownMember } from './membership.ts';
import { perLeague } from './perLeague.ts';
import { siteOf } from './sites.ts';

/** What is stored: wood, stone, iron, grain, silver. */
const kinds: readonly number[] = [Resources.wood, Resources.stone, Resources.iron, Resources.grain, Resources.silver];

interface Share {
  readonly person: () => Person;
  readonly goods: Map<number, number>;
}

/** Some members have used one that has always been there. */
const stockOf = perLeague((league, lord) => {
  const isOld = (place: Place) => place.dot.t === ViewDotType.depot && siteOf(lord, place).finishedAt === 0;
  const members = buildingsOf(lord).some((place) => place.dot.cpl === 1 && isOld(place)) ? league.madeUp() : [];
  // The first of them has 3500 wood, 2800 stone, 2100 iron, 1400 grain and 700 silver; the second
  // has twice that, the fourth four times.
  return new Map<number, Share>(
    members
      .slice(0, 4)
      .map(({ id, person }, at) => [
        id,
        { person, goods: new Map(kinds.map((kind, turn) => [kind, 700 * (at + 1) * (5 - turn)])) },
      ]),
  );
});

/** The depot of an alliance: armies take goods there and bring them back. */
export const depot: GameModule<{ today: number; hasStored: boolean }> = {
  state: () => ({ today: 0, hasStored: false }),
  newDay: (lord) => assign(lord.of(depot), { today: 0 }),

  leavesAlliance(lord) {
    const goods = fetchAll(lord);
    if (goods.length > 0) lord.push('WORLDTASK_OB_PUSH', { ob: stow(lord, lord.gain(goods)) });
  },

  /** What lies in a depot that was torn down comes by letter, also what was on its way there. */
  settle(lord) {
    // The mark is asked before the map is searched. fetchAll clears it, so the letter goes out
    // once; goods that arrive later set it again in add, and a later settle sends them.
    if (!lord.of(depot).hasStored || depotOf(lord)) return;
    const att = fetchAll(lord).map(([k, v]) => ({ k, v }));
    if (att.length > 0) post(lord, { mails: [{ ty: MailSenderType.SYSTEM, tid: 99, att }] });
  },

  requests: handlers({
    LEAGUE_DEPOT_LOOK_REQ: (lord) => told(lord),

    WORLD_LEAGUE_DEPOT_REQ(lord, { param, type }) {
      const goods = pairs(param);
      const ids = new Set(goods.map(([id]) => id));
      // Each kind may come only once, because store and take check every pair on its own: with 600
      // wood, two pairs of 400 would both pass and 800 would leave.
      if (goods.length === 0 || ids.size < goods.length || goods.some(([id]) => !kinds.includes(id)))
        refuse(Reason.unknown);
      for (const [, count] of goods) checkCount(count);
      // Has to come before store and take, which already move goods: a refusal here leaves
      // everything as it was.
      const place = depotOf(lord) ?? refuse(Reason.nothingThere);
      const saves = type === 16;
      if (saves) store(lord, goods);
      else take(lord, goods);

      const { home } = worldOf(lord);
      const seconds = wayTime(lord, home, place.dot, bonus(lord, Effects.marchSpeed));
      const order = {
        type: saves ? WorldTaskType.leagueDepotSave : WorldTaskType.leagueDepotGet,
        x: place.dot.x,
        y: place.dot.y,
        hids: '',
        htrp: '',
      };
      const tn = lord.tables.text('league_depot', place.dot.tid ?? 0, 'name');
      const porters = { name: lord.record.n, head: lord.record.icon, units: [] };
      const sent = new FieldArmy(lord, order, place, porters, seconds, { tn, lv: 0 });
      // What it carries. If it is called back on its way, that comes home with it.
      sent.spoils.push(...goods);
      sent.setOut(() => {
        // From here add or bringGoods carries the goods on; left in spoils they would also travel
        // home and count twice. The list goods is a separate one, so emptying spoils doesn't touch
        // it.
        sent.spoils.length = 0;
        if (saves) {
          for (const [id, count] of goods) add(lord, id, count);
          if (ownMember(lord)) lord.push('LEAGUE_DEPOT_UPDATE_PUSH', told(lord));
          sent.goHome();
        } else {
          sent.comeHome();
          bringGoods(lord, place.dot, goods, seconds);
        }
      });
      return { mid: sent.march.id };
    },
  }),
};

/** The depot of the lord's alliance, also one far from his city that he has found on the map. */
function depotOf(lord: Lord): Place | undefined {
  const { alliance, land } = worldOf(lord);
  // Without the test of lid, a lord who has no alliance would match a depot that carries none, as
  // undefined equals undefined.
  const isOpen = ({ dot: { t, cpl, lid } }: Place) =>
    t === ViewDotType.depot && cpl === 1 && !!lid && lid === alliance?.id;
  return [...buildingsOf(lord), ...land.places].find(isOpen);
}

/** Takes out all that he has there. */
function fetchAll(lord: Lord): Amount[] {
  // Copied before the share is deleted. take can leave kinds with 0 behind, and those are dropped
  // here.
  const goods = [...goodsOf(lord)].filter(([, count]) => count > 0);
  stockOf(lord).delete(lord.record.id);
  lord.of(depot).hasStored = false;
  return goods;
}

/**
 * A kind without a load in the table weighs 1 apiece: 100 of a kind with load 5 and 50 of one
 * without make 550.
 */
const loadIn = (lord: Lord, goods: readonly Amount[]): number =>
  goods.reduce((sum, [id, count]) => sum + count * (lord.tables.number('item_resource', id, 'load') || 1), 0);

/**
 * Hands out the kept map itself, which take changes in place. For a lord without a share the map
 * is new and belongs to nothing, so whatever is written to it is lost; add therefore puts a share
 * into the stock itself.
 */
const goodsOf = (lord: Lord): Map<number, number> => stockOf(lord).get(lord.record.id)?.goods ?? new Map();

function add(lord: Lord, id: number, count: number): void {
  const member = ownMember(lord);
  if (!member) return;
  const stock = stockOf(lord);
  const share = stock.get(member.id) ?? { person: member.person, goods: new Map() };
  share.goods.set(id, (share.goods.get(id) ?? 0) + count);
  stock.set(member.id, share);
  lord.of(depot).hasStored = true;
}

function store(lord: Lord, goods: readonly Amount[]): void {
  // 1000 in the table and a bonus of 0.25 allow 1250; fractions are cut off, and a load that meets
  // the limit exactly still passes.
  const limit = (column: Column<'league_depot'>, effect: number) =>
    Math.floor(product(Number(lord.tables.rows('league_depot')[0][column]), sum(1, bonus(lord, effect))));
  const load = loadIn(lord, goods);
  const state = lord.of(depot);
  if (state.today + load > limit('everydaydepot', Effects.depotDaily)) refuse(Reason.noTriesLeft);
  if (loadIn(lord, [...goodsOf(lord)]) + load > limit('totaldepot', Effects.depotRoom)) refuse(Reason.notReached);
  // What is protected at home stays there.
  if (goods.some(([id, count]) => count > lord.record[balances[id]])) refuse(Reason.resources);
  lord.pay(goods);
  state.today += load;
}

function take(lord: Lord, goods: readonly Amount[]): void {
  const own = goodsOf(lord);
  // All pairs are checked before the first is taken out, so a refusal doesn't leave half an order
  // done.
  if (goods.some(([id, count]) => count > (own.get(id) ?? 0))) refuse(Reason.resources);
  for (const [id, count] of goods) own.set(id, (own.get(id) ?? 0) - count);
  lord.push('LEAGUE_DEPOT_UPDATE_PUSH', told(lord));
}

function told(lord: Lord) {
  const mrs = [...stockOf(lord)].map(([aid, { person, goods }]) => {
    const { name, level: lv, head: ic, frame: wid, vip: vipLv } = person();
    return { aid, name, lv, ic, wid, vipLv, rs: [...goods].map(([k, v]) => ({ k, v })) };
  });
  return { mrs, mdr: lord.of(depot).today, tdr: loadIn(lord, [...goodsOf(lord)]) };
}
