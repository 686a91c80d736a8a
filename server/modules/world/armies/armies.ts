/*
 * Turns a lord's order into an army on the march, and brings armies back when he changes sides. An
 * order is matched with its `Errand`, checked, paid for and wrapped in a `FieldArmy`, whose
 * arrival then hands control to the errand. All armies that are out sit in the `armies` map of the
 * lord's world, which limits how many may go and is what the alliance hooks walk through.
 */
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { marchFood } from '#modules/world/world/rules/marches.ts';
import type { MarchOrder } from '#modules/world/world/WorldConst.ts';
import { CityWarType } from '#modules/world/world/WorldConst.ts';
import { isOutward, TaskState } from '#modules/world/world/WorldEnums.ts';
import { Effects } from '#resource/tables/src/ids/buffs.ts';
import type { GameModule } from '../../../core/GameModule.ts';
import { handlers } from '../../../core/handlers.ts';
import type { Lord } from '../../../core/Lord.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { campErrands } from '../../activity/campBattle.ts';
import { bountyErrands } from '../../activity/hunts/bounty.ts';
import { dongZhuoErrands } from '../../activity/hunts/dongZhuo.ts';
import { nanmanErrands } from '../../activity/hunts/nanman.ts';
import { snowmanErrands } from '../../activity/hunts/snowman.ts';
import { zhangJiaoErrands } from '../../activity/hunts/zhangJiao.ts';
import { bonus } from '../../avatar/buff.ts';
import type { Army } from '../../fight/battle/Army.ts';
import { lordArmy } from '../../fight/battle/lordArmy.ts';
import { raised } from '../../fight/battle/raised.ts';
import { heroOf } from '../../hero/heroes.ts';
import { tableOf } from '../../league/buildings.ts';
import { joinRally } from '../../league/rallies/joinRally.ts';
import { comeUnderFire } from '../../league/towers.ts';
import type { Place } from '../land/Place.ts';
import { wayTime, worldSetting } from '../March.ts';
import { worldOf } from '../surroundings.ts';
import { besiege } from '../war/Siege.ts';
import { build, gatherTogether, guardFort, strikeFort, strikeFortTogether } from './alliance.ts';
import { type Errand, feeOf } from './Errand.ts';
import { FieldArmy } from './FieldArmy.ts';
import { gather } from './gather.ts';
import { guard } from './guard.ts';
import { hunt } from './hunt.ts';
import { isAlly, raid } from './raid.ts';
import { checkRally, gatherRally, stormChief, stormStockade } from './rally.ts';
import { soldiersOf, strengthOf, troopsIn } from './troops.ts';

/**
 * A type without an entry is refused as not open. Entries are looked up by the `type` of the
 * order, also later, when a lord joins an alliance.
 */
export const errands: Partial<Record<WorldTaskType, Errand>> = {
  [WorldTaskType.rebel]: hunt,
  [WorldTaskType.mine]: gather,
  [WorldTaskType.city]: raid,
  [WorldTaskType.garrison]: guard,
  [WorldTaskType.rebelboss]: stormChief,
  [WorldTaskType.camp]: stormStockade,
  [WorldTaskType.theworld]: besiege,
  ...dongZhuoErrands,
  ...zhangJiaoErrands,
  ...nanmanErrands,
  ...snowmanErrands,
  ...bountyErrands,
  ...campErrands,
  [WorldTaskType.leagueBuildCreate]: build,
  [WorldTaskType.leagueBuildGrassion]: guardFort,
  [WorldTaskType.leagueMineCollect]: gatherTogether,
  [WorldTaskType.leagueBuildAttack]: strikeFort,
  [WorldTaskType.leagueBuildTeamAttack]: strikeFortTogether,
};

/** What only members can send armies for, besides rallies. */
const forAlliance: ReadonlySet<WorldTaskType> = new Set([
  WorldTaskType.garrison,
  WorldTaskType.theworld,
  WorldTaskType.leagueBuildCreate,
  WorldTaskType.leagueBuildGrassion,
  WorldTaskType.leagueMineCollect,
  WorldTaskType.leagueDepotSave,
  WorldTaskType.leagueDepotGet,
]);

/** Cities can be raided by one army or by a rally; everything else in one of the two ways. */
const isForRallies = ({ cost }: Errand): boolean => cost.startsWith('encircle');

/** Whether the army sets out to guard its target. */
const isGarrison = (lord: Lord, { type }: MarchOrder, target: Place): boolean =>
  type === WorldTaskType.garrison ||
  type === WorldTaskType.leagueBuildGrassion ||
  (type === WorldTaskType.theworld && isAlly(lord, target));

/** Sends the lord's armies out. */
export const armies: GameModule = {
  goals: { rebels: 'counted', gather: 'counted', plunder: 'counted' },

  // Troops are paid away when an army leaves, so those in the field have to be counted here.
  power: (lord) =>
    strengthOf(
      lord,
      [...worldOf(lord).armies.values()].flatMap(({ army }) => troopsIn(lord, army)),
    ),

  /** Nobody tears down a fort of his own alliance. Whoever is still on his way there turns round when he comes. */
  joinsAlliance(lord) {
    for (const army of worldOf(lord).armies.values()) {
      // An army that still marches is left alone here, because `arrived` asks again whether the
      // target is an ally.
      const isAttacking = army.state === TaskState.garrison && errands[army.order.type]?.sparesAllies;
      if (isAttacking && isAlly(lord, army.target)) army.spareAlly();
    }
  },

  /** With all that they carry, and the price of what they have not done. */
  leavesAlliance(lord) {
    for (const army of worldOf(lord).armies.values()) {
      const { type, warType } = army.order;
      const isOutForIt = forAlliance.has(type) || warType === CityWarType.Combin;
      // An army that is already going back keeps its normal way home.
      if (!isOutForIt || army.state === TaskState.back) continue;
      // Who waits for a rally to set out has it back by itself.
      if (isOutward(army.state)) army.callOff();
      // This comes after `callOff`, since `comeHome` hands out the spoils, and a refund added
      // later would reach nobody. It also deletes the army from the map that is being walked,
      // which a `Map` iterator allows.
      army.comeHome();
    }
  },

  requests: handlers({
    // Whatever can refuse the order has to run before `lord.pay`, so that a refused order costs
    // nothing.
    CITY_CREATETASK_REQ(lord, order) {
      const { tables } = lord;
      const world = worldOf(lord);
      const errand = errands[order.type] ?? refuse(Reason.notOpen);
      const target = world.land.at(order);
      if (!target || ![errand.target].flat().includes(target.dot.t)) return refuse(Reason.nothingThere);
      // With `armyNum` 2 and a bonus of 1, a lord who has three armies out can't send a fourth.
      if (world.armies.size >= tables.setting('avatar_init', 'armyNum') + bonus(lord, Effects.marchQueues))
        refuse(Reason.armiesOut);
      const army = muster(lord, order);
      // Who joins another's rally leaves the path here: `joinRally` takes over the order, and the
      // price and march below are for armies of one's own.
      if (order.warType === CityWarType.Combin && order.acker === 0)
        return { mid: joinRally(lord, order, army, errand) };
      const times = timesOf(lord, errand, order);
      const isRally = order.warType === CityWarType.Combin;
      if (isRally) checkRally(lord, order);
      // Whether an errand is for rallies is read from its `cost`, so a `singleMonsterCost` errand
      // ordered as a rally is refused, and so is an `encircle` one ordered alone. `raid` is
      // exempt, as it can be done both ways.
      if (errand !== raid && isRally !== isForRallies(errand)) refuse(Reason.unknown);
      const speed =
        bonus(lord, Effects.marchSpeed) + (isGarrison(lord, order, target) ? bonus(lord, Effects.garrisonSpeed) : 0);
      // For one way; the grain is reckoned from it, and the army needs it again for the way home.
      const seconds = wayTime(lord, world.home, target.dot, speed);
      errand.check?.(lord, target, order);
      errand.checkArrival?.(lord, seconds);

      const food = errand.isFed
        ? 0
        : marchFood(worldSetting(lord), seconds, soldiersOf(army), bonus(lord, Effects.marchGrain));
      const fee = feeOf(lord, errand, isRally, food);
      // The price of all fights together: 5 orders for one fight make 50 for ten. `sent.fee` stays
      // the price of a single one.
      const paid = fee.map(([id, count]) => [id, count * times] as const);
      // The soldiers are taken along with the price; `comeHome` gives back those who are left.
      lord.pay([...paid, ...troopsIn(lord, army)]);

      const { n = '', al = 0, s = 0, tid = s } = target.dot;
      const row = tables.row(errand.table ?? tableOf[target.dot.t] ?? '', tid);
      // Without a row in a table, as for a player's city, the name and level come from the dot
      // itself.
      const named = row ? { tn: row.name, lv: Number(row.level ?? 0) } : { tn: n, lv: al };
      const sent = new FieldArmy(lord, order, target, army, seconds, named);
      sent.fee = fee;
      // Runs on arrival, when the target may have vanished or its owner become an ally. Both must
      // be ruled out before the towers fire, and the towers come before the errand, so that it
      // starts with the soldiers who are left.
      const arrived = () => {
        if (!world.land.places.has(target)) return sent.comeTooLate(paid);
        if (errand.sparesAllies && isAlly(lord, target)) return sent.spareAlly();
        comeUnderFire(sent);
        errand.arrive(sent);
      };
      if (isRally) gatherRally(sent, arrived);
      else sent.setOut(arrived);
      errand.sent?.(sent);
      return isRally ? {} : { mid: sent.march.id };
    },
  }),
};

/** Refuses heroes who are away or have no troops. */
function muster(lord: Lord, { hids, htrp, type, warType, acker }: MarchOrder): Army {
  // The errand for `theworld` counts as an attack on a city too, so it gets the same bonus.
  const isForCity = type === WorldTaskType.city || type === WorldTaskType.theworld;
  const isOwnRally = warType === CityWarType.Combin && acker === 1;
  const army = lordArmy(lord, hids, htrp ?? '');
  for (const { hid, trp } of army.units) {
    const { w, c, d } = heroOf(lord, hid);
    // `w` is set by `FieldArmy` while a hero is out. If several marks are set, being out is named
    // first, then captivity, then death.
    if (w || c || d) refuse(w ? Reason.heroOut : c ? Reason.heroCaptive : Reason.heroDead);
    if (trp < 1) refuse(Reason.troops);
  }
  // Both bonuses add up before the attack is raised: 0.1 for cities and 0.05 for an own rally give
  // 0.15.
  const more = (isForCity ? bonus(lord, Effects.cityAttack) : 0) + (isOwnRally ? bonus(lord, Effects.rallyAttack) : 0);
  return raised(army, 'attack', more);
}

/**
 * Accepts one fight or exactly ten, and one if the order says nothing. Ten need a repeatable
 * errand and a VIP level whose `rebelnum` isn't zero.
 */
function timesOf(lord: Lord, errand: Errand, { kn = 1 }: MarchOrder): number {
  if (kn === 1) return 1;
  if (kn !== 10 || !errand.isRepeatable) refuse(Reason.unknown);
  return lord.tables.number('avatar_vip', lord.record.v, 'rebelnum') ? kn : refuse(Reason.vipLevel);
}
