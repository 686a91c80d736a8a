import { expect, test } from 'vitest';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { loads } from './loads.ts';
import { modules, spaceModules } from './modules.ts';

/**
 * Names of all modules that the game will have. Of the offers that wait for a free city, that of the first module comes up
 * first (`addOffer`). Made the other way round, the game had the same data after a login.
 */
const made = `
  Avatar Home World Fight Hero Build Set Battle Embattle Pack Equip Camp Common Mission Tnoly Mail Currency Storage
  Plot Buff Book Production League LeagueWelfare Shop LeagueTreasure Rank Social Ship Chat Maze Prison Hospital
  Answer Official CityWall WarHall LeagueHegemony PassKillGeneral Arena BloodWar KingBattle Boss RedPacket
  LeagueHCross CentralPlains Altar Activity TurnTable LimitDelivery Month Invade SevenDay PalaceUpg AvatarUpgAct
  StrengthRank DailyDiscountAct ShareAct GuideYouPlay OverView Devices GrowFund RedBag Giftrecharge EatChicken Sale
  DongZhuo ZhangJiao TotalRecharge GatherAct FirstCharge FeatAct HeroTrainAct ConsumeRebate RechargeRebate
  BattleRank DailyClock ConsumeRotate LoginAct MorraAct AttentionAct FirstGiftAct CollectGift TimeLimitRec
  TimeLimitRec2 RechargeSign RechargeRotate FosterAct BlessShareAct SuperSlot Authorization RichSlot ConsumeSlot
  DonateReturn ArmyExploreAct UnionAct GetTreasureAct LeagueHornour LeagueStrength Artifact WelfareBulletin
  HeroLimitBuyAct DayPay ArcheryAct TravelCountry Nanman Intend SupplyAct TacticsAct HeroRebornAct CoinTreasure
  CampBattle EliminateGame LoginFund LeagueBuildAct RebateAct PalaceGift Armor WarDrill ArmorDrillAct Boat Godsuit
  VRNQ_share VRNQ_follow VRNQ_real BindPhone MoonCakeAct MarketAct ArmorFoster FeatherFoster Feather TimeLimitRec3
  ImperialCourt QQproTopAct QQproShareAct NationalDayAct Snowman Wish PayStoreAct WarOrder Teamwar PhoneGift LupGift
  DcpGift
  QQKJGift QQKJUpgradeGift QQKJEverydayGift QQKJJunior
`;
/**
 * Whose data is asked for at a login; some have several requests. Events count their red dots as they load, from the levels
 * in the city and from the bag: asked for before `Build` and `Pack`, they would show too few.
 */
const loaded = `
  Login Set Build CityWall Mission Plot Tnoly Hero Hero Pack Book Equip Battle Mail Avatar Avatar Buff League League
  League League Shop World Activity World Boss World Social Ship Chat Prison Answer Answer Maze PassKillGeneral
  Arena LeagueHegemony LeagueHCross BloodWar Production Storage KingBattle LeagueTreasure Artifact Armor WarDrill
  Feather ImperialCourt CentralPlains Altar Boat Snowman Teamwar Godsuit
`;

test.each([
  ['modules are made', [...modules, ...spaceModules], 'made', made],
  ['their data is asked for', loads, 'loaded', loaded],
])('%s in an order that does not change with those that are added', (_what, entries, list, order) => {
  const names = new Map<number, string>(Object.entries(ControllerConst).map(([name, id]) => [id, name]));
  const present = entries.map(([module]) => names.get(module) ?? '');
  let at = -1;
  const misplaced = present.filter((name) => {
    const next = order
      .trim()
      .split(/\s+/)
      .indexOf(name, at + 1);
    if (next >= 0) at = next;
    return next < 0;
  });
  expect(misplaced, `Give it its place in \`${list}\`, the list of this test, or move its line`).toEqual([]);
});
