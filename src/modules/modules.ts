/*
 * Lists the controllers of the game as pairs of id and class, and has the type checker look for
 * ids that were left out. Nothing is created here; the lists are only data for the code that makes
 * the modules. The order of the entries in `modules` carries meaning, so a new controller belongs
 * below those it looks up while it is being made, wherever its import stands. `satisfies` checks
 * each pair against `ModuleEntry` without widening it, which keeps the exact ids for the types at
 * the end. Those types subtract the listed ids from the keys of `Modules`.
 */
import { CommonController } from '#common/CommonController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { Complete } from '#framework/kit/Complete.ts';
import type { ModuleEntry, Modules } from '#framework/Modules.ts';
import { ActivityController } from './activity/activity/ActivityController.ts';
import { AnswerController } from './activity/answer/AnswerController.ts';
import { ArcheryActController } from './activity/archery/ArcheryActController.ts';
import { ArmorDrillActController } from './activity/armorDrillAct/ArmorDrillActController.ts';
import { ArmorFosterController } from './activity/armorFoster/ArmorFosterController.ts';
import { ArmyExploreActController } from './activity/armyExplore/ArmyExploreActController.ts';
import { AttentionActController } from './activity/attentionAct/AttentionActController.ts';
import { AuthorizationController } from './activity/authorization/AuthorizationController.ts';
import { AvatarUpgActController } from './activity/avatarUpgAct/AvatarUpgActController.ts';
import { BattleRankController } from './activity/battleRank/BattleRankController.ts';
import { BindPhoneController } from './activity/bindPhone/BindPhoneController.ts';
import { BlessShareActController } from './activity/blessShareAct/BlessShareActController.ts';
import { BossController } from './activity/boss/BossController.ts';
import { CampBattleController } from './activity/campBattle/CampBattleController.ts';
import { CentralPlainsController } from './activity/centralPlains/CentralPlainsController.ts';
import { CoinTreasureController } from './activity/coinTreasure/CoinTreasureController.ts';
import { CollectGiftController } from './activity/collectGift/CollectGiftController.ts';
import { ConsumeRebateController } from './activity/consumeRebate/ConsumeRebateController.ts';
import { ConsumeRotateController } from './activity/consumeRotate/ConsumeRotateController.ts';
import { ConsumeSlotController } from './activity/consumeSlot/ConsumeSlotController.ts';
import { DailyClockController } from './activity/dailyClock/DailyClockController.ts';
import { DailyDiscountActController } from './activity/dailyDiscountAct/DailyDiscountActController.ts';
import { DayPayController } from './activity/dayPay/DayPayController.ts';
import { DcpGiftController } from './activity/dcpGift/DcpGiftController.ts';
import { DonateReturnController } from './activity/donateReturn/DonateReturnController.ts';
import { DongZhuoController } from './activity/dongZhuo/DongZhuoController.ts';
import { EatChickenController } from './activity/eatChicken/EatChickenController.ts';
import { EliminateGameController } from './activity/eliminateGame/EliminateGameController.ts';
import { FeatActController } from './activity/featAct/FeatActController.ts';
import { FeatherFosterController } from './activity/featherFoster/FeatherFosterController.ts';
import { FirstChargeController } from './activity/firstCharge/FirstChargeController.ts';
import { FirstGiftController } from './activity/firstGift/FirstGiftController.ts';
import { FosterController } from './activity/fosterAct/FosterController.ts';
import { GatherActController } from './activity/gatherAct/GatherActController.ts';
import { GetTreasureActController } from './activity/getTreasure/GetTreasureActController.ts';
import { GiftrechargeController } from './activity/giftCode/GiftrechargeController.ts';
import { GrowFundController } from './activity/growFund/GrowFundController.ts';
import { HeroLimitBuyActController } from './activity/heroLimitBuy/HeroLimitBuyActController.ts';
import { HeroRebornActController } from './activity/heroRebornAct/HeroRebornActController.ts';
import { HeroTrainController } from './activity/heroTrain/HeroTrainController.ts';
import { ImperialCourtController } from './activity/imperialCourt/ImperialCourtController.ts';
import { IntendActController } from './activity/intendAct/IntendActController.ts';
import { LeagueBuildActController } from './activity/leagueBuildAct/LeagueBuildActController.ts';
import { LeagueHornourController } from './activity/leagueHornour/LeagueHornourController.ts';
import { LeagueStrengthController } from './activity/leagueStrength/LeagueStrengthController.ts';
import { LimitDeliveryController } from './activity/limitDelivery/LimitDeliveryController.ts';
import { LoginActController } from './activity/loginAct/LoginActController.ts';
import { LoginFundController } from './activity/loginFund/LoginFundController.ts';
import { LupGiftController } from './activity/lupGift/LupGiftController.ts';
import { MarketActController } from './activity/marketAct/MarketActController.ts';
import { MonthController } from './activity/month/MonthController.ts';
import { MoonCakeActController } from './activity/moonCake/MoonCakeActController.ts';
import { MorraController } from './activity/morra/MorraController.ts';
import { NanmanController } from './activity/nanman/NanmanController.ts';
import { NationalDayActController } from './activity/nationalDay/NationalDayActController.ts';
import { PalaceGiftController } from './activity/palaceGift/PalaceGiftController.ts';
import { PalaceUpgController } from './activity/palaceUpg/PalaceUpgController.ts';
import { PayStoreController } from './activity/payStore/PayStoreController.ts';
import { PhoneGiftController } from './activity/phoneGift/PhoneGiftController.ts';
import {
  QQKJEverydayGiftController,
  QQKJGiftController,
  QQKJUpgradeGiftController,
} from './activity/qqkjGift/controllers.ts';
import { QQproShareActController } from './activity/qqShare/QQproShareActController.ts';
import { RebateController } from './activity/rebateAct/RebateController.ts';
import { RechargeRebateController } from './activity/rechargeRebate/RechargeRebateController.ts';
import { RechargeRotateController } from './activity/rechargeRotate/RechargeRotateController.ts';
import { RechargeSignController } from './activity/rechargeSign/RechargeSignController.ts';
import { RedBagController } from './activity/redBag/RedBagController.ts';
import { RichSlotController } from './activity/richSlot/RichSlotController.ts';
import { SaleController } from './activity/sale/SaleController.ts';
import { SevenDayController } from './activity/sevenDay/SevenDayController.ts';
import { ShareActController } from './activity/shareAct/ShareActController.ts';
import {
  QQKJJuniorGiftController,
  QQproTopActController,
  VRNQFollowActController,
  VRNQRealActController,
  VRNQShareActController,
} from './activity/singleClaims/controllers.ts';
import { SnowmanController } from './activity/snowman/SnowmanController.ts';
import { StrengthRankActController } from './activity/strengthRank/StrengthRankActController.ts';
import { SuperSlotController } from './activity/superSlot/SuperSlotController.ts';
import { SupplyActController } from './activity/supplyAct/SupplyActController.ts';
import { TacticsActController } from './activity/tacticsAct/TacticsActController.ts';
import { TimeLimitRecController } from './activity/timeLimitRec/TimeLimitRecController.ts';
import { TimeLimitRec2Controller } from './activity/timeLimitRec2/TimeLimitRec2Controller.ts';
import { TimeLimitRec3Controller } from './activity/timeLimitRec3/TimeLimitRec3Controller.ts';
import { TotalRechargeController } from './activity/totalRecharge/TotalRechargeController.ts';
import { TravelCountryController } from './activity/travelCountry/TravelCountryController.ts';
import { TurntableController } from './activity/turnTable/TurntableController.ts';
import { UnionController } from './activity/unionAct/UnionController.ts';
import { WarOrderController } from './activity/warOrder/WarOrderController.ts';
import { WelfareBulletinController } from './activity/welfareBulletin/WelfareBulletinController.ts';
import { WishController } from './activity/wish/WishController.ts';
import { ZhangJiaoController } from './activity/zhangJiao/ZhangJiaoController.ts';
import { BuffController } from './avatar/buff/BuffController.ts';
import { CurrencyController } from './avatar/currency/CurrencyController.ts';
import { AvatarController } from './avatar/profile/AvatarController.ts';
import { BuildController } from './build/build/BuildController.ts';
import { CampController } from './build/camp/CampController.ts';
import { HospitalController } from './build/hospital/HospitalController.ts';
import { ChatController } from './chat/chat/ChatController.ts';
import { RankController } from './chat/rank/RankController.ts';
import { RedPacketController } from './chat/redPacket/RedPacketController.ts';
import { SetController } from './chat/settings/SetController.ts';
import { SocialController } from './chat/social/SocialController.ts';
import { DevicesController } from './city/devices/DevicesController.ts';
import { OfficialController } from './city/offices/OfficialController.ts';
import { PrisonController } from './city/prison/PrisonController.ts';
import { ProductionController } from './city/production/ProductionController.ts';
import { ShipController } from './city/ship/ShipController.ts';
import { StorageController } from './city/storage/StorageController.ts';
import { CityWallController } from './city/wall/CityWallController.ts';
import { ArmorController } from './equip/armor/ArmorController.ts';
import { ArtifactController } from './equip/artifact/ArtifactController.ts';
import { BookController } from './equip/book/BookController.ts';
import { EquipController } from './equip/equip/EquipController.ts';
import { FeatherController } from './equip/feather/FeatherController.ts';
import { GodsuitController } from './equip/godsuit/GodsuitController.ts';
import { EmbattleController } from './fight/embattle/EmbattleController.ts';
import { FightController } from './fight/fight/FightController.ts';
import { HeroController } from './hero/HeroController.ts';
import { HomeController } from './home/home/HomeController.ts';
import { TnolyController } from './home/research/TnolyController.ts';
import { PackController } from './items/bag/PackController.ts';
import { ShopController } from './items/shop/ShopController.ts';
import { LeagueHCrossController } from './league/crossHegemony/LeagueHCrossController.ts';
import { LeagueHController } from './league/hegemony/LeagueHController.ts';
import { InvadeController } from './league/invade/InvadeController.ts';
import { LeagueController } from './league/league/LeagueController.ts';
import { LeagueTreasureController } from './league/treasure/LeagueTreasureController.ts';
import { LeagueWelfareController } from './league/welfare/LeagueWelfareController.ts';
import { MailController } from './mail/mail/MailController.ts';
import { GuideYouPlayController } from './mission/howToPlay/GuideYouPlayController.ts';
import { MissionController } from './mission/mission/MissionController.ts';
import { OverViewController } from './mission/overview/OverViewController.ts';
import { PlotController } from './mission/plot/PlotController.ts';
import { AltarController } from './modes/altar/AltarController.ts';
import { DragonBoatController } from './modes/boat/DragonBoatController.ts';
import { BattleController } from './modes/campaign/BattleController.ts';
import { PrewarDrillController } from './modes/drill/PrewarDrillController.ts';
import { PassGeneralController } from './modes/expedition/PassGeneralController.ts';
import { MazeController } from './modes/maze/MazeController.ts';
import { TeamwarController } from './modes/teamwar/TeamwarController.ts';
import { WarHallController } from './modes/warhall/WarHallController.ts';
import { ArenaController } from './pvp/arena/ArenaController.ts';
import { BloodWarController } from './pvp/bloodWar/BloodWarController.ts';
import { KingBattleController } from './pvp/duel/KingBattleController.ts';
import { WorldController } from './world/main/WorldController.ts';

/** All modules, in the order in which they are made: a controller finds those before it, and none after it. */
export const modules = [
  [ControllerConst.Avatar, AvatarController],
  [ControllerConst.Home, HomeController],
  [ControllerConst.World, WorldController],
  [ControllerConst.Fight, FightController],
  [ControllerConst.Hero, HeroController],
  [ControllerConst.Build, BuildController],
  [ControllerConst.Set, SetController],
  [ControllerConst.Battle, BattleController],
  [ControllerConst.Embattle, EmbattleController],
  [ControllerConst.Pack, PackController],
  [ControllerConst.Equip, EquipController],
  [ControllerConst.Camp, CampController],
  [ControllerConst.Common, CommonController],
  [ControllerConst.Mission, MissionController],
  [ControllerConst.Tnoly, TnolyController],
  [ControllerConst.Mail, MailController],
  [ControllerConst.Currency, CurrencyController],
  [ControllerConst.Storage, StorageController],
  [ControllerConst.Plot, PlotController],
  [ControllerConst.Buff, BuffController],
  [ControllerConst.Book, BookController],
  [ControllerConst.Production, ProductionController],
  [ControllerConst.League, LeagueController],
  [ControllerConst.LeagueWelfare, LeagueWelfareController],
  [ControllerConst.Shop, ShopController],
  [ControllerConst.LeagueTreasure, LeagueTreasureController],
  [ControllerConst.Rank, RankController],
  [ControllerConst.Social, SocialController],
  [ControllerConst.Ship, ShipController],
  [ControllerConst.Chat, ChatController],
  [ControllerConst.Maze, MazeController],
  [ControllerConst.Prison, PrisonController],
  [ControllerConst.Hospital, HospitalController],
  [ControllerConst.Answer, AnswerController],
  [ControllerConst.Official, OfficialController],
  [ControllerConst.CityWall, CityWallController],
  [ControllerConst.WarHall, WarHallController],
  [ControllerConst.LeagueHegemony, LeagueHController],
  [ControllerConst.PassKillGeneral, PassGeneralController],
  [ControllerConst.Arena, ArenaController],
  [ControllerConst.BloodWar, BloodWarController],
  [ControllerConst.KingBattle, KingBattleController],
  [ControllerConst.Boss, BossController],
  [ControllerConst.RedPacket, RedPacketController],
  [ControllerConst.LeagueHCross, LeagueHCrossController],
  [ControllerConst.CentralPlains, CentralPlainsController],
  [ControllerConst.Altar, AltarController],
  [ControllerConst.Activity, ActivityController],
  [ControllerConst.TurnTable, TurntableController],
  [ControllerConst.LimitDelivery, LimitDeliveryController],
  [ControllerConst.Month, MonthController],
  [ControllerConst.Invade, InvadeController],
  [ControllerConst.SevenDay, SevenDayController],
  [ControllerConst.PalaceUpg, PalaceUpgController],
  [ControllerConst.AvatarUpgAct, AvatarUpgActController],
  [ControllerConst.StrengthRank, StrengthRankActController],
  [ControllerConst.DailyDiscountAct, DailyDiscountActController],
  [ControllerConst.ShareAct, ShareActController],
  [ControllerConst.GuideYouPlay, GuideYouPlayController],
  [ControllerConst.OverView, OverViewController],
  [ControllerConst.Devices, DevicesController],
  [ControllerConst.GrowFund, GrowFundController],
  [ControllerConst.RedBag, RedBagController],
  [ControllerConst.Giftrecharge, GiftrechargeController],
  [ControllerConst.EatChicken, EatChickenController],
  [ControllerConst.Sale, SaleController],
  [ControllerConst.DongZhuo, DongZhuoController],
  [ControllerConst.ZhangJiao, ZhangJiaoController],
  [ControllerConst.TotalRecharge, TotalRechargeController],
  [ControllerConst.GatherAct, GatherActController],
  [ControllerConst.FirstCharge, FirstChargeController],
  [ControllerConst.FeatAct, FeatActController],
  [ControllerConst.HeroTrainAct, HeroTrainController],
  [ControllerConst.ConsumeRebate, ConsumeRebateController],
  [ControllerConst.RechargeRebate, RechargeRebateController],
  [ControllerConst.BattleRank, BattleRankController],
  [ControllerConst.DailyClock, DailyClockController],
  [ControllerConst.ConsumeRotate, ConsumeRotateController],
  [ControllerConst.LoginAct, LoginActController],
  [ControllerConst.MorraAct, MorraController],
  [ControllerConst.AttentionAct, AttentionActController],
  [ControllerConst.FirstGiftAct, FirstGiftController],
  [ControllerConst.CollectGift, CollectGiftController],
  [ControllerConst.TimeLimitRec, TimeLimitRecController],
  [ControllerConst.TimeLimitRec2, TimeLimitRec2Controller],
  [ControllerConst.RechargeSign, RechargeSignController],
  [ControllerConst.RechargeRotate, RechargeRotateController],
  [ControllerConst.FosterAct, FosterController],
  [ControllerConst.BlessShareAct, BlessShareActController],
  [ControllerConst.SuperSlot, SuperSlotController],
  [ControllerConst.Authorization, AuthorizationController],
  [ControllerConst.RichSlot, RichSlotController],
  [ControllerConst.ConsumeSlot, ConsumeSlotController],
  [ControllerConst.DonateReturn, DonateReturnController],
  [ControllerConst.ArmyExploreAct, ArmyExploreActController],
  [ControllerConst.UnionAct, UnionController],
  [ControllerConst.GetTreasureAct, GetTreasureActController],
  [ControllerConst.LeagueHornour, LeagueHornourController],
  [ControllerConst.LeagueStrength, LeagueStrengthController],
  [ControllerConst.Artifact, ArtifactController],
  [ControllerConst.WelfareBulletin, WelfareBulletinController],
  [ControllerConst.HeroLimitBuyAct, HeroLimitBuyActController],
  [ControllerConst.DayPay, DayPayController],
  [ControllerConst.ArcheryAct, ArcheryActController],
  [ControllerConst.TravelCountry, TravelCountryController],
  [ControllerConst.Nanman, NanmanController],
  [ControllerConst.Intend, IntendActController],
  [ControllerConst.SupplyAct, SupplyActController],
  [ControllerConst.TacticsAct, TacticsActController],
  [ControllerConst.HeroRebornAct, HeroRebornActController],
  [ControllerConst.CoinTreasure, CoinTreasureController],
  [ControllerConst.CampBattle, CampBattleController],
  [ControllerConst.EliminateGame, EliminateGameController],
  [ControllerConst.LoginFund, LoginFundController],
  [ControllerConst.LeagueBuildAct, LeagueBuildActController],
  [ControllerConst.RebateAct, RebateController],
  [ControllerConst.PalaceGift, PalaceGiftController],
  [ControllerConst.Armor, ArmorController],
  [ControllerConst.WarDrill, PrewarDrillController],
  [ControllerConst.ArmorDrillAct, ArmorDrillActController],
  [ControllerConst.Boat, DragonBoatController],
  [ControllerConst.Godsuit, GodsuitController],
  [ControllerConst.VRNQ_share, VRNQShareActController],
  [ControllerConst.VRNQ_follow, VRNQFollowActController],
  [ControllerConst.VRNQ_real, VRNQRealActController],
  [ControllerConst.BindPhone, BindPhoneController],
  [ControllerConst.MoonCakeAct, MoonCakeActController],
  [ControllerConst.MarketAct, MarketActController],
  [ControllerConst.ArmorFoster, ArmorFosterController],
  [ControllerConst.FeatherFoster, FeatherFosterController],
  [ControllerConst.Feather, FeatherController],
  [ControllerConst.TimeLimitRec3, TimeLimitRec3Controller],
  [ControllerConst.ImperialCourt, ImperialCourtController],
  [ControllerConst.QQproTopAct, QQproTopActController],
  [ControllerConst.QQproShareAct, QQproShareActController],
  [ControllerConst.NationalDayAct, NationalDayActController],
  [ControllerConst.Snowman, SnowmanController],
  [ControllerConst.Wish, WishController],
  [ControllerConst.PayStoreAct, PayStoreController],
  [ControllerConst.WarOrder, WarOrderController],
  [ControllerConst.Teamwar, TeamwarController],
  [ControllerConst.PhoneGift, PhoneGiftController],
  [ControllerConst.LupGift, LupGiftController],
  [ControllerConst.DcpGift, DcpGiftController],
] as const satisfies readonly ModuleEntry[];

/** Exist only where the channel has gifts for the members of its space. */
export const spaceModules = [
  [ControllerConst.QQKJGift, QQKJGiftController],
  [ControllerConst.QQKJUpgradeGift, QQKJUpgradeGiftController],
  [ControllerConst.QQKJEverydayGift, QQKJEverydayGiftController],
  [ControllerConst.QQKJJunior, QQKJJuniorGiftController],
] as const satisfies readonly ModuleEntry[];

/**
 * Union of the ids in both lists: `[number]` picks any pair and `[0]` its id. It relies on `as
 * const`, which keeps each id as its own literal type; were the ids widened to a common type,
 * `Exclude` below could drop keys that nobody listed. Take the `Wish` pair out of `modules`, for
 * instance, and its id leaves this union, so its key in `Modules` stays behind in `Forgotten`.
 */
type Listed = (typeof modules | typeof spaceModules)[number][0];
/** `Login` is made before the game. */
type Forgotten = Exclude<keyof Modules, Listed | typeof ControllerConst.Login>;
// Has no effect at run time; it is there for the type checker, which accepts it only if `Complete`
// admits `true` for the ids and what is left in `Forgotten`. An id in `spaceModules` counts as
// listed even though those modules do not exist on every channel. The check sees neither the order
// of the entries nor an id that is listed twice, because a union keeps no order and drops repeats.
// Both have to be watched by hand when an entry is added or moved.
true satisfies Complete<typeof ControllerConst, Forgotten>;
