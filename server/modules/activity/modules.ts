import type { AnyModule } from '../../core/GameModule.ts';
import { activity } from './activity.ts';
import { leagueBuildAct, leagueHornour, leagueStrength, unionAct } from './allianceContests.ts';
import { answer } from './answer.ts';
import { archeryAct } from './archeryAct.ts';
import { armyExploreAct } from './armyExploreAct.ts';
import { avatarUpgAct } from './avatarUpgAct.ts';
import { battleRank } from './battleRank.ts';
import { blessShareAct } from './blessShareAct.ts';
import { boss } from './boss/boss.ts';
import { campBattle } from './campBattle.ts';
import { centralPlains } from './centralPlains/centralPlains.ts';
import {
  channelFollow,
  channelRealName,
  channelShare,
  follow,
  newcomer,
  phoneGift,
  pinned,
  profileShown,
  qqShare,
  savedGame,
} from './channelGifts.ts';
import { coinTreasure } from './coinTreasure.ts';
import { consumeRebate } from './consumeRebate.ts';
import { dailyClock } from './dailyClock.ts';
import { dailyDiscountAct } from './dailyDiscountAct.ts';
import { dayPay } from './dayPay.ts';
import { donateReturn } from './donateReturn.ts';
import { eatChicken } from './eatChicken.ts';
import { eliminateGame } from './eliminateGame.ts';
import { featAct } from './featAct.ts';
import { firstCharge } from './firstCharge.ts';
import { firstGift } from './firstGift.ts';
import { gatherAct } from './gatherAct.ts';
import { armorDrillAct, armorFoster, featherFoster, fosterAct } from './gearSales.ts';
import { getTreasureAct } from './getTreasureAct.ts';
import { bulletin, giftCodes } from './giftCodes.ts';
import { dcpGift, lupGift, palaceGift } from './giftPacks.ts';
import { heroTrain, intendAct, limitDelivery, palaceUpg, sevenDay } from './goalLists.ts';
import { growFund } from './growFund.ts';
import { heroPacks, heroPacksForMoney } from './heroPacks.ts';
import { heroRebornAct } from './heroRebornAct.ts';
import { bounty } from './hunts/bounty.ts';
import { dongZhuo } from './hunts/dongZhuo.ts';
import { nanman } from './hunts/nanman.ts';
import { snowman, snowmanLoad } from './hunts/snowman.ts';
import { zhangJiao } from './hunts/zhangJiao.ts';
import { loginAct } from './loginAct.ts';
import { loginFund } from './loginFund.ts';
import { memberDailyGift, memberGift, memberGrowth } from './memberGifts.ts';
import { month } from './month.ts';
import { moonCakeAct } from './moonCakeAct.ts';
import { morraAct } from './morraAct.ts';
import { nationalDayAct } from './nationalDayAct.ts';
import { peddler } from './offers.ts';
import { marketAct, payStore, sale } from './packShops.ts';
import { personalQuiz } from './personalQuiz.ts';
import { rebateAct } from './rebateAct.ts';
import { rechargeRebate } from './rechargeRebate.ts';
import { rechargeSign } from './rechargeSign.ts';
import { timeLimitRec, timeLimitRec2, timeLimitRec3 } from './recruitEvents.ts';
import { redBag } from './redBag.ts';
import { shareAct } from './shareAct.ts';
import { consumeSlot, richSlot, superSlot } from './slots.ts';
import { strengthRank } from './strengthRank.ts';
import { supplyAct, tacticsAct } from './timedOffers.ts';
import { totalRecharge } from './totalRecharge.ts';
import { travelCountry } from './travelCountry.ts';
import { warOrder } from './warOrder.ts';
import { consumeRotate, rechargeRotate, turnTable } from './wheels.ts';
import { wish } from './wish.ts';

export const activityModules: readonly AnyModule[] = [
  answer,
  personalQuiz,
  avatarUpgAct,
  dailyClock,
  donateReturn,
  eatChicken,
  firstCharge,
  firstGift,
  heroPacks,
  heroPacksForMoney,
  loginAct,
  armorDrillAct,
  armorFoster,
  blessShareAct,
  coinTreasure,
  consumeRebate,
  dailyDiscountAct,
  dayPay,
  featAct,
  dongZhuo,
  zhangJiao,
  nanman,
  snowman,
  snowmanLoad,
  bounty,
  gatherAct,
  battleRank,
  strengthRank,
  leagueHornour,
  leagueStrength,
  leagueBuildAct,
  unionAct,
  campBattle,
  limitDelivery,
  intendAct,
  heroTrain,
  palaceUpg,
  sevenDay,
  heroRebornAct,
  featherFoster,
  fosterAct,
  growFund,
  loginFund,
  marketAct,
  month,
  payStore,
  rebateAct,
  rechargeRebate,
  rechargeSign,
  redBag,
  sale,
  totalRecharge,
  warOrder,
  wish,
  archeryAct,
  eliminateGame,
  getTreasureAct,
  moonCakeAct,
  morraAct,
  nationalDayAct,
  supplyAct,
  tacticsAct,
  shareAct,
  follow,
  profileShown,
  channelShare,
  channelFollow,
  channelRealName,
  pinned,
  qqShare,
  savedGame,
  phoneGift,
  giftCodes,
  bulletin,
  newcomer,
  memberGift,
  memberGrowth,
  memberDailyGift,
  palaceGift,
  lupGift,
  dcpGift,
  turnTable,
  consumeRotate,
  rechargeRotate,
  superSlot,
  richSlot,
  consumeSlot,
  timeLimitRec,
  timeLimitRec2,
  timeLimitRec3,
  travelCountry,
  armyExploreAct,
  peddler,
  boss,
  centralPlains,
  // Behind all events: it tells how they stand.
  activity,
];
