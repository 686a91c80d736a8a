/*
 * Turns the number of a screen into a record of where that screen is found: a scene, a main view
 * and up to two values to open it with. The records stand in one constant table that is built when
 * the module loads, and the lookup hands out a copy of the matching one. It neither changes the
 * scene nor opens a view, which is left to whoever receives the record. Nothing here changes
 * between calls, so they may come in any order. A number without an entry gives
 * `ViewMapingIndex.NA`, and a caller has to rule that out before reading a field.
 */
import { ActivityIds } from './ids/ActivityIds.ts';
import { BuildId } from './ids/BuildId.ts';
import { ChapterKind } from './ids/ChapterKind.ts';
import { LeagueTreasureTab } from './ids/LeagueTreasureTab.ts';
import { LWarCategory } from './ids/LWarCategory.ts';
import { PackCategory } from './ids/PackCategory.ts';
import { PrisonerType } from './ids/PrisonerType.ts';
import { ProResolveCategroy } from './ids/ProResolveCategroy.ts';
import { RankIds } from './ids/RankIds.ts';
import { SceneConsts, type SceneId } from './ids/SceneConsts.ts';
import { ShopType } from './ids/ShopType.ts';
import { ViewConst } from './ids/ViewConst.ts';
import { ViewMapingIndex } from './ids/ViewMapingIndex.ts';
import type { ViewId } from './view/Screens.ts';

/** Where a screen is found. `sub` and `tab` are what its main view is opened with, in this order. */
export interface ViewJump {
  /** The scene to change to. */
  readonly sence?: SceneId;
  /**
   * Absent in the entry for `WorldBase`, which names a scene and no view, so code that follows a
   * jump can't count on it. The other entries all set it, and most of those leave out `sence`,
   * which means that they ask for no change of scene. `HomeBase` and `WharfPos` carry both: index
   * 95 gives the home scene together with `ViewConst.HomeBase`. Many indexes share one main view
   * and differ just in `sub` or `tab`, so `main` alone doesn't tell which index was looked up.
   */
  readonly main?: ViewId;
  /** A sub view, or what else the main view is opened on, such as an event or a building. */
  readonly sub?: number;
  /**
   * What the number means depends on `main`: a `ShopType` for `ShopMain`, a `RankIds` value for
   * `RankMain`, a further view for `LeagueHegemony`. The field counts as much as the value, since
   * it decides which of the two arguments the main view gets. `WelfareMain` has its event in `tab`
   * for `TurnTableView` but in `sub` for `firstCharge`, and `LeagueTreasureHelp` and
   * `LeagueTreasureHelps` carry the same `LeagueTreasureTab.helps` in different fields. Index 18
   * gives tab 10006 without a `sub`, so the first argument is undefined there and still has to
   * keep its place.
   */
  readonly tab?: number;
  /** Whether the home map scrolls to the ship after the jump. */
  readonly wharfPos?: boolean;
}

/**
 * The keys are the numbers behind the constants, so the order of the lines doesn't matter to a
 * lookup; but if two constants held the same number, the later line would replace the earlier one.
 * No line may stand under `NA`, or the answer for "nowhere" would itself lead somewhere. The
 * compiler checks `sub` and `tab` as plain numbers only, so a new line must use the kind its main
 * view is given elsewhere: `CampNew` gets a `BuildId`, `PrisonMain` a `PrisonerType`, `HeroDetail`
 * a view. Index 111 uses all three levels: `LeagueHegemonyCross`, `LeagueHegemonyCrossReward`,
 * `LeagueHegemonyCrossLegReward`.
 */
const jumps: Readonly<Record<number, ViewJump>> = {
  [ViewMapingIndex.HeroList]: { main: ViewConst.HeroMain },
  [ViewMapingIndex.HeroAttr]: { main: ViewConst.HeroDetail, sub: ViewConst.HeroAttr },
  [ViewMapingIndex.HeroExercise]: { main: ViewConst.HeroDetail, sub: ViewConst.HeroExercise },
  [ViewMapingIndex.HeroStarSoul]: { main: ViewConst.HeroDetail, sub: ViewConst.HeroStarSoul },
  [ViewMapingIndex.HeroSkill]: { main: ViewConst.HeroDetail, sub: ViewConst.HeroSkill },
  [ViewMapingIndex.HeroFetter]: { main: ViewConst.HeroDetail, sub: ViewConst.HeroFetter },
  [ViewMapingIndex.BattleNorMal]: { main: ViewConst.Battle, tab: ChapterKind.NORMAL },
  [ViewMapingIndex.BattleElite]: { main: ViewConst.Battle, tab: ChapterKind.ELITE },
  [ViewMapingIndex.AvatarMain]: { main: ViewConst.AvatarMain },
  [ViewMapingIndex.Recharge]: { main: ViewConst.Recharge },
  [ViewMapingIndex.Vip]: { main: ViewConst.VipPrivilege },
  [ViewMapingIndex.InfantryTrain]: { main: ViewConst.CampNew, sub: BuildId.INFANTRY },
  [ViewMapingIndex.SowarTrain]: { main: ViewConst.CampNew, sub: BuildId.SOWAR },
  [ViewMapingIndex.ArcherTrain]: { main: ViewConst.CampNew, sub: BuildId.ARCHER },
  [ViewMapingIndex.SchemerTrain]: { main: ViewConst.CampNew, sub: BuildId.SCHEMER },
  [ViewMapingIndex.TnolyMain]: { main: ViewConst.TnolyMainView },
  [ViewMapingIndex.HomeBase]: { sence: SceneConsts.HOME, main: ViewConst.HomeBase },
  [ViewMapingIndex.TurnTableView]: { main: ViewConst.WelfareMain, tab: ActivityIds.TURNTABLE },
  [ViewMapingIndex.WorldBase]: { sence: SceneConsts.WORLD },
  [ViewMapingIndex.LeagueList]: { main: ViewConst.LeagueApply },
  [ViewMapingIndex.LeagueMain]: { main: ViewConst.LeagueView },
  [ViewMapingIndex.LeagueTnoly]: { main: ViewConst.LeagueTechnology },
  [ViewMapingIndex.LeagueShop]: { main: ViewConst.LeagueShop },
  [ViewMapingIndex.LeagueTreasure]: { main: ViewConst.LeagueTreasureView },
  [ViewMapingIndex.LeagueArean]: { main: ViewConst.LeagueArena },
  [ViewMapingIndex.LeagueBuild]: { main: ViewConst.LeagueBuild },
  [ViewMapingIndex.LeagueWar]: { main: ViewConst.leagueWar },
  [ViewMapingIndex.LeagueInfo]: { main: ViewConst.LeagueInfo },
  [ViewMapingIndex.AnswerView]: { main: ViewConst.AnswerMain, sub: ViewConst.AnswerRankView },
  [ViewMapingIndex.QuizQuestions]: { main: ViewConst.AnswerMain, sub: ViewConst.CrossChat },
  [ViewMapingIndex.MissionMainView]: { main: ViewConst.MissionMain, sub: ViewConst.MissionBase },
  [ViewMapingIndex.FriendView]: { main: ViewConst.SocialMain },
  [ViewMapingIndex.FriendAddView]: { main: ViewConst.AddFriendView },
  [ViewMapingIndex.HelpView]: { main: ViewConst.LeagueHelp },
  [ViewMapingIndex.ChatView]: { main: ViewConst.ChatMain },
  [ViewMapingIndex.ShopNormal]: { main: ViewConst.ShopMain, tab: ShopType.NORMAL },
  [ViewMapingIndex.ShopTimeLimit]: { main: ViewConst.ShopMain, tab: ShopType.TIMELIMIT },
  [ViewMapingIndex.RecruitHero]: { main: ViewConst.RecruitHeroView },
  [ViewMapingIndex.Maze]: { main: ViewConst.Maze },
  [ViewMapingIndex.Arena]: { main: ViewConst.ArenaMain },
  [ViewMapingIndex.Production]: { main: ViewConst.ProductionMainView },
  [ViewMapingIndex.PassKillGeneral]: { main: ViewConst.PassKillGeneralMain },
  [ViewMapingIndex.LeagueTreasureHelp]: { main: ViewConst.LeagueTreasureView, tab: LeagueTreasureTab.helps },
  [ViewMapingIndex.Hospital]: { main: ViewConst.HospitalView },
  [ViewMapingIndex.BagRes]: { main: ViewConst.PackMainView, tab: PackCategory.Resource },
  [ViewMapingIndex.BagSpeed]: { main: ViewConst.PackMainView, tab: PackCategory.SPEED },
  [ViewMapingIndex.BagEquip]: { main: ViewConst.PackMainView, tab: PackCategory.EQUIP },
  [ViewMapingIndex.BagOther]: { main: ViewConst.PackMainView, tab: PackCategory.OTHER },
  [ViewMapingIndex.BloodWarBig]: { main: ViewConst.BloodWarMain, sub: ViewConst.BloodWarBig },
  [ViewMapingIndex.KingBattle]: { main: ViewConst.KingBattleMain, sub: ViewConst.KingBattle },
  [ViewMapingIndex.BossMain]: { main: ViewConst.BossMain },
  [ViewMapingIndex.TrapMain]: { main: ViewConst.TrapMainView },
  [ViewMapingIndex.BookMain]: { main: ViewConst.BookMain },
  [ViewMapingIndex.BuyVit]: { main: ViewConst.BuyVitView },
  [ViewMapingIndex.BuyOrder]: { main: ViewConst.BuyOrderView },
  [ViewMapingIndex.BuySoul]: { main: ViewConst.BuySoulView },
  [ViewMapingIndex.MissionDaily]: { main: ViewConst.MissionMain, sub: ViewConst.MissionDaily },
  [ViewMapingIndex.MissionAchievement]: { main: ViewConst.MissionMain, sub: ViewConst.MissionAchievement },
  [ViewMapingIndex.EatChicken]: { main: ViewConst.WelfareMain, tab: ActivityIds.CHICKEN },
  [ViewMapingIndex.CityWarIntroduce]: {
    main: ViewConst.SysCityWarActivity,
    sub: ViewConst.SysCityWarActivityIntroduce,
  },
  [ViewMapingIndex.LeagueHegemonySign]: { main: ViewConst.LeagueHegemony, sub: ViewConst.LeagueHegemonySign },
  [ViewMapingIndex.ConsumeR0tate]: { main: ViewConst.WelfareMain, tab: ActivityIds.CONSUME_ROTATE },
  [ViewMapingIndex.OfficialMain]: { main: ViewConst.OfficialMain },
  [ViewMapingIndex.Storage]: { main: ViewConst.StorageView },
  [ViewMapingIndex.PrisonMain]: { main: ViewConst.PrisonMain },
  [ViewMapingIndex.AvatarTalent]: { main: ViewConst.AvatarTalentView },
  [ViewMapingIndex.LeagueWelfare]: { main: ViewConst.LeagueWelfareView },
  [ViewMapingIndex.EquipEnhanced]: { main: ViewConst.EquipEnhancedView },
  [ViewMapingIndex.Rank_Strength]: { main: ViewConst.RankMain, tab: RankIds.STRENGTH },
  [ViewMapingIndex.Rank_Point]: { main: ViewConst.RankMain, tab: RankIds.POINT },
  [ViewMapingIndex.Rank_Militaryexploit]: { main: ViewConst.RankMain, tab: RankIds.MILITARYEXPLOIT },
  [ViewMapingIndex.Rank_League]: { main: ViewConst.RankMain, tab: RankIds.LEAGUE },
  [ViewMapingIndex.HeroRevival]: { main: ViewConst.HeroRevivalView },
  [ViewMapingIndex.TalentList]: { main: ViewConst.TalentListView },
  [ViewMapingIndex.PrivilegeGift]: { main: ViewConst.VipPrivilege, sub: ViewConst.VipPrivilegeGift },
  [ViewMapingIndex.PrivilegeWelfare]: { main: ViewConst.VipPrivilege, sub: ViewConst.VipPrivilegeWelfare },
  [ViewMapingIndex.firstCharge]: { main: ViewConst.WelfareMain, sub: ActivityIds.FIRST_CHARGE },
  [ViewMapingIndex.TimeLimitRec]: { main: ViewConst.WelfareMain, sub: ActivityIds.TIMELIMIT_RECRUIT },
  [ViewMapingIndex.PrisonCaptive]: { main: ViewConst.PrisonMain, sub: PrisonerType.CAPTIVE },
  [ViewMapingIndex.PrisonCaptured]: { main: ViewConst.PrisonMain, sub: PrisonerType.CAPTURED },
  [ViewMapingIndex.MailInbox]: { main: ViewConst.Mail, sub: ViewConst.MailInbox },
  [ViewMapingIndex.LeagueWarMore]: { main: ViewConst.leagueWar, sub: LWarCategory.more },
  [ViewMapingIndex.CityDefend]: { main: ViewConst.CityDefendView },
  [ViewMapingIndex.LeagueActiveActRes]: { main: ViewConst.LeagueActive, sub: ViewConst.LeagueActRes },
  [ViewMapingIndex.KillZhangJiao]: { main: ViewConst.ActivityMain, sub: ActivityIds.ZHANGJIAO_TRAIN },
  [ViewMapingIndex.TimeLimitRec2]: { main: ViewConst.WelfareMain, sub: ActivityIds.TIMELIMIT_RECRUIT2 },
  [ViewMapingIndex.SuperSlot]: { main: ViewConst.WelfareMain, sub: ActivityIds.SUPERSLOT_ACT },
  [ViewMapingIndex.RichSlot]: { main: ViewConst.WelfareMain, sub: ActivityIds.RICHSLOT_ACT },
  [ViewMapingIndex.ConsumeSlot]: { main: ViewConst.WelfareMain, sub: ActivityIds.CONSUMESLOT_ACT },
  [ViewMapingIndex.LeagueTreasureHelps]: { main: ViewConst.LeagueTreasureView, sub: LeagueTreasureTab.helps },
  [ViewMapingIndex.LeagueShiLian]: { main: ViewConst.InvadeActivity },
  [ViewMapingIndex.ArmyExplore]: { main: ViewConst.WelfareMain, sub: ActivityIds.ARMYEXPLORE_ACT },
  [ViewMapingIndex.LeagueHegemonyWinRank]: {
    main: ViewConst.LeagueHegemony,
    sub: ViewConst.LeagueHegemonyRank,
    tab: ViewConst.LeagueHegemonyWinRank,
  },
  [ViewMapingIndex.LeagueHegemonyLegRank]: {
    main: ViewConst.LeagueHegemony,
    sub: ViewConst.LeagueHegemonyRank,
    tab: ViewConst.LeagueHegemonyLegRank,
  },
  [ViewMapingIndex.WharfPos]: { sence: SceneConsts.HOME, main: ViewConst.HomeBase, wharfPos: true },
  [ViewMapingIndex.LeagueHegemonyLegReward]: {
    main: ViewConst.LeagueHegemony,
    sub: ViewConst.LeagueHegemonyReward,
    tab: ViewConst.LeagueHegemonyLegReward,
  },
  [ViewMapingIndex.WelfareMain]: { main: ViewConst.WelfareMain },
  [ViewMapingIndex.GuideChapter]: { main: ViewConst.GuideChapter },
  [ViewMapingIndex.NanmanJump]: { main: ViewConst.ActivityMain, sub: ActivityIds.NANMAN_ACT },
  [ViewMapingIndex.SysCity]: { main: ViewConst.SysCityWarActivity, sub: ViewConst.SysCityWarActivityAward },
  [ViewMapingIndex.EliminateGame]: { main: ViewConst.WelfareMain, sub: ActivityIds.ELIMINATEGAME_ACT },
  [ViewMapingIndex.Country]: { main: ViewConst.WelfareMain, sub: ActivityIds.TRAVEL_COUNTRY },
  [ViewMapingIndex.BattleTRIAL]: { main: ViewConst.Battle, tab: ChapterKind.TRIAL },
  [ViewMapingIndex.Armor]: { main: ViewConst.ArmorBuildView, sub: ViewConst.ArmorView },
  [ViewMapingIndex.CampBattle]: { main: ViewConst.ActivityMain, sub: ActivityIds.CAMP_BATTLE },
  [ViewMapingIndex.limitTime3]: { main: ViewConst.WelfareMain, sub: ActivityIds.TIMELIMIT_RECRUIT3 },
  [ViewMapingIndex.CrossLeagueHegemonyWinRank]: {
    main: ViewConst.LeagueHegemonyCross,
    sub: ViewConst.LeagueHegemonyCrossRank,
    tab: ViewConst.LeagueHegemonyCrossWinRank,
  },
  [ViewMapingIndex.CrossLeagueHegemonyLegRank]: {
    main: ViewConst.LeagueHegemonyCross,
    sub: ViewConst.LeagueHegemonyCrossRank,
    tab: ViewConst.LeagueHegemonyCrossLegRank,
  },
  [ViewMapingIndex.CrossLeagueHegemonySign]: {
    main: ViewConst.LeagueHegemonyCross,
    sub: ViewConst.LeagueHegemonyCrossSign,
  },
  [ViewMapingIndex.CrossLeagueHegemonyLegReward]: {
    main: ViewConst.LeagueHegemonyCross,
    sub: ViewConst.LeagueHegemonyCrossReward,
    tab: ViewConst.LeagueHegemonyCrossLegReward,
  },
  [ViewMapingIndex.FeatherBuy]: { main: ViewConst.FeatherMain, sub: ViewConst.FeatherBuy },
  [ViewMapingIndex.FeatherSet]: { main: ViewConst.FeatherMain, sub: ViewConst.FeatherSet },
  [ViewMapingIndex.FeatherStore]: { main: ViewConst.FeatherMain, sub: ViewConst.FeatherStore },
  [ViewMapingIndex.CentralPlains]: { main: ViewConst.CentralPlainsMainView, sub: ViewConst.CentralPlainsJoinView },
  [ViewMapingIndex.CentralPlainsWin]: {
    main: ViewConst.CentralPlainsMainView,
    sub: ViewConst.CentralPlainsRankView,
    tab: ViewConst.CentralPlainsWinRank,
  },
  [ViewMapingIndex.CentralPlainsFeat]: {
    main: ViewConst.CentralPlainsMainView,
    sub: ViewConst.CentralPlainsRankView,
    tab: ViewConst.CentralPlainsFeatRank,
  },
  [ViewMapingIndex.imperialCount]: { main: ViewConst.ImperialCourtMainView, sub: ViewConst.ImperialCourtView },
  [ViewMapingIndex.Altar]: { main: ViewConst.AltarView },
  [ViewMapingIndex.Boat]: { main: ViewConst.BoatraceMainView },
  [ViewMapingIndex.ordinaryDec]: {
    main: ViewConst.ProductionMainView,
    sub: ViewConst.ProductResloveMainView,
    tab: ProResolveCategroy.item,
  },
  [ViewMapingIndex.equipDec]: {
    main: ViewConst.ProductionMainView,
    sub: ViewConst.ProductResloveMainView,
    tab: ProResolveCategroy.equip,
  },
  [ViewMapingIndex.ordnanceDec]: {
    main: ViewConst.ProductionMainView,
    sub: ViewConst.ProductResloveMainView,
    tab: ProResolveCategroy.book,
  },
  [ViewMapingIndex.artifaceDec]: {
    main: ViewConst.ProductionMainView,
    sub: ViewConst.ProductResloveMainView,
    tab: ProResolveCategroy.artifact,
  },
  [ViewMapingIndex.armorDec]: {
    main: ViewConst.ProductionMainView,
    sub: ViewConst.ProductResloveMainView,
    tab: ProResolveCategroy.armor,
  },
  [ViewMapingIndex.wingDec]: {
    main: ViewConst.ProductionMainView,
    sub: ViewConst.ProductResloveMainView,
    tab: ProResolveCategroy.feather,
  },
  [ViewMapingIndex.godsuitDec]: {
    main: ViewConst.ProductionMainView,
    sub: ViewConst.ProductResloveMainView,
    tab: ProResolveCategroy.godsuit,
  },
  [ViewMapingIndex.decorate]: { main: ViewConst.BuildDecorateView },
  [ViewMapingIndex.godsuit]: { main: ViewConst.GodsuitMainView },
  [ViewMapingIndex.devices]: { main: ViewConst.DevicesMainView },
  [ViewMapingIndex.devicesRec]: { main: ViewConst.DevicesMainView, sub: ViewConst.DevicesRecView },
  [ViewMapingIndex.Teamwar]: { main: ViewConst.TeamwarMainView },
  [ViewMapingIndex.ShareAct]: { main: ViewConst.ActivityMain, sub: ActivityIds.SHARE_ACT },
};

/**
 * The answer depends on the index alone. No level, event or league is looked at, so a record says
 * where a screen is, not that the player may open it now; such checks belong to the caller. An
 * unknown index neither throws nor logs, so a wrong number in a table row shows itself only by the
 * result. `NA` is 0 and therefore falsy, while a record is truthy even when it holds nothing but a
 * scene, as for index 19. A plain truth test thus separates the two and narrows the type to
 * `ViewJump`.
 */
export const ViewMapUtils = {
  /** The way to a screen that a table row names, or `ViewMapingIndex.NA` when none leads there. */
  getViewMap(index: number | string): ViewJump | typeof ViewMapingIndex.NA {
    // The conversion lets a number and its text form reach the same entry: 36 and '36' both read
    // key 36, and so does '036', which would miss if the text were used as the key directly. Text
    // that is no number, such as 'x', becomes NaN, and no entry has that key. It also keeps words
    // away from the object's inherited members: 'toString' taken as a key would find a function,
    // which would then pass for a jump. Indexes such as 29 or 200, which have no line in the
    // table, come out as undefined here.
    const jump = jumps[Number(index)];
    // The table is shared by all callers and its `readonly` fields aren't frozen at runtime, so
    // handing out the entry itself would let one caller's change reach every later lookup. With
    // the copy, setting `tab` to 3 on the record for index 36 leaves the next lookup at 1. A
    // shallow copy is enough as long as the entries hold only ids and a flag; a nested object
    // added to `ViewJump` would still be shared. Each call makes a new object, so two results for
    // one index are equal in content but not identical under `===`.
    return jump ? { ...jump } : ViewMapingIndex.NA;
  },
};
