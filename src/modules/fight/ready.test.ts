import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { testReady } from '#tests/support/deeds/testReady.ts';
import { heroById, isAway } from './embattle/data/army.ts';
import { type Order, powerTip } from './embattle/kinds/BattleKind.ts';
import { joinRally } from './embattle/kinds/march.ts';
import { gatheringOf } from './embattle/screen/gathering.ts';

/** Power of the lord's army, or what it can carry. */
let power = 0;
const has = (myPower: number) => () => {
  power = myPower;
};
const hears =
  (tip: number, enemyPower: number, attacks = 1) =>
  () =>
    powerTip({ myPower: power, enemyPower, attacks, canFill: false }) === TipsConfig.getHelpContent(tip);

let left = 0;
const leavesIn = (milliseconds: number) => () => {
  left = milliseconds;
};
/** Whether an army whose way takes a minute joins the rally without a question. */
function joinsUnasked(): boolean {
  App.ViewManager.close(ViewConst.CommonAlert);
  const cityWar = { getCd: () => left };
  joinRally({ record: { cityWar }, placed: [], moveTime: 60, saveCommonBattleArray: () => {} } as unknown as Order);
  return !App.ViewManager.isOpen(ViewConst.CommonAlert);
}

const guanYu = 20005;
const him = () => Object.assign(heroById(guanYu) as HeroData, { w: 1 });
let serving: Readonly<Record<number, unknown>> = {};
const serves = (hero: number) => () => {
  serving = { [hero]: 1 };
};

/** Five loads for one silver, of which the site yields one a second. */
function gathersOne(): boolean {
  const site = { type: Resources.silver, crop: 3600 } as Parameters<typeof gatheringOf>[0];
  const { amount, seconds } = gatheringOf(site, power);
  return amount === 1 && seconds === 1;
}

testReady('mid', {
  'hear that he is the stronger': [hears(30, 1000), {}, has(1000), has(999)],
  'hear that he is a match': [hears(31, 1000), {}, has(750), has(749), has(1000)],
  'hear that he is a match for great armies': [hears(31, 70_000), {}, has(49_000), has(48_999), has(66_500)],
  'hear that ten attacks end with a defeat': [hears(76, 1000, 10), {}, has(5000), has(749)],
  'hear so before a scout, too': [hears(76, 0, 10), {}, has(5000)],
  'lead a hero who is out with this very army': [
    () => !isAway(him(), { isExceptOut: true, canHeros: serving }),
    {},
    serves(guanYu),
    serves(0),
  ],
  'gather one silver': [gathersOne, {}, has(5), has(4), has(10)],
  'join a rally that waits just long enough': [joinsUnasked, {}, leavesIn(60_000), leavesIn(59_999)],
});
