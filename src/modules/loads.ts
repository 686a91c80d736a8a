import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { LoadEntry } from '#framework/start/content.ts';
import { ActivityConst } from './activity/activity/ActivityConst.ts';
import { AnswerConst } from './activity/answer/AnswerConst.ts';
import { BossConst } from './activity/boss/BossConst.ts';
import { CentralPlainsConst } from './activity/centralPlains/CentralPlainsConst.ts';
import { ImperialCourtConst } from './activity/imperialCourt/ImperialCourtConst.ts';
import { SnowmanConst } from './activity/snowman/SnowmanConst.ts';
import { BuffConst } from './avatar/buff/BuffConst.ts';
import { AvatarConst } from './avatar/profile/AvatarConst.ts';
import { BuildConst } from './build/build/BuildConst.ts';
import { ChatConst } from './chat/chat/ChatConst.ts';
import { SetConst } from './chat/settings/SetConst.ts';
import { SocialConst } from './chat/social/SocialConst.ts';
import { PrisonConst } from './city/prison/PrisonConst.ts';
import { ProductionConst } from './city/production/ProductionConst.ts';
import { ShipConst } from './city/ship/ShipConst.ts';
import { StorageConst } from './city/storage/StorageConst.ts';
import { CityWallConst } from './city/wall/CityWallConst.ts';
import { ArmorConst } from './equip/armor/ArmorConst.ts';
import { ArtifactConst } from './equip/artifact/ArtifactConst.ts';
import { BookConst } from './equip/book/BookConst.ts';
import { EquipConst } from './equip/equip/EquipConst.ts';
import { FeatherConst } from './equip/feather/FeatherConst.ts';
import { GodsuitConst } from './equip/godsuit/GodsuitConst.ts';
import { HeroConst } from './hero/hero/HeroConst.ts';
import { TnolyConst } from './home/research/TnolyConst.ts';
import { PackConst } from './items/bag/PackConst.ts';
import { ShopConst } from './items/shop/ShopConst.ts';
import { LeagueHCrossConst } from './league/crossHegemony/LeagueHCrossConst.ts';
import { LeagueHConst } from './league/hegemony/LeagueHConst.ts';
import { LeagueConst } from './league/league/LeagueConst.ts';
import { LeagueTreasureConst } from './league/treasure/LeagueTreasureConst.ts';
import { MailConst } from './mail/mail/MailConst.ts';
import { MissionConst } from './mission/mission/MissionConst.ts';
import { PlotConst } from './mission/plot/PlotConst.ts';
import { AltarConst } from './modes/altar/AltarConst.ts';
import { DragonBoatConst } from './modes/boat/DragonBoatConst.ts';
import { BattleConst } from './modes/campaign/BattleConst.ts';
import { PrewarDrillConst } from './modes/drill/PrewarDrillConst.ts';
import { PassGeneralConst } from './modes/expedition/PassGeneralConst.ts';
import { MazeConst } from './modes/maze/MazeConst.ts';
import { TeamwarConst } from './modes/teamwar/TeamwarConst.ts';
import { ArenaConst } from './pvp/arena/ArenaConst.ts';
import { BloodWarConst } from './pvp/bloodWar/BloodWarConst.ts';
import { KingBattleConst } from './pvp/duel/KingBattleConst.ts';
import { WorldConst } from './world/world/WorldConst.ts';

/** What modules ask of the server at each login, in this order. The start waits for those that give a promise. */
export const loads: readonly LoadEntry[] = [
  [ControllerConst.Set, SetConst.SETTING_LOAD_REQ],
  [ControllerConst.Build, BuildConst.BUILD_LOAD_REQ],
  [ControllerConst.CityWall, CityWallConst.BUILD_LOAD_CASTLE_REQ],
  [ControllerConst.Mission, MissionConst.MISSION_LOAD_REQ],
  [ControllerConst.Plot, PlotConst.PLOT_LOAD_REQ],
  [ControllerConst.Tnoly, TnolyConst.SCIENCE_LOAD_REQ],
  [ControllerConst.Hero, HeroConst.HERO_LOAD_REQ],
  [ControllerConst.Hero, HeroConst.LOAD_RECRUIT_REQ],
  [ControllerConst.Pack, PackConst.ITEM_LOAD_DATA_REQ],
  [ControllerConst.Book, BookConst.BOOK_LOAD_REQ],
  [ControllerConst.Equip, EquipConst.EQUIP_LOAD_REQ],
  [ControllerConst.Battle, BattleConst.DRAGON_LOAD_REQ],
  [ControllerConst.Mail, MailConst.MAIL_RED_REQ],
  [ControllerConst.Avatar, AvatarConst.AVATAR_LOAD_TALENT_REQ],
  [ControllerConst.Avatar, AvatarConst.AVATAR_ACTOR_LOAD_REQ],
  [ControllerConst.Buff, BuffConst.BUFF_LOAD_REQ],
  [ControllerConst.League, LeagueConst.LEAGUE_LOAD_REQ],
  [ControllerConst.League, LeagueConst.LEAGUE_LOAD_BUILD_REQ],
  [ControllerConst.League, LeagueConst.LOAD_LEAGUE_BASEMSG_REQ],
  [ControllerConst.League, LeagueConst.LEAGUE_SHOP_LOAD_REQ],
  [ControllerConst.Shop, ShopConst.SHOP_TIME_STATE_REQ],
  [ControllerConst.World, WorldConst.LOADCITY_REQ],
  [ControllerConst.Activity, ActivityConst.ACTIVITY_LOADOPERATE_REQ],
  [ControllerConst.World, WorldConst.WORLD_COLLETPOINTLOAD_REQ],
  [ControllerConst.Boss, BossConst.BOSS_LOAD_REQ],
  [ControllerConst.World, WorldConst.CITYACTLOAD_REQ],
  [ControllerConst.Social, SocialConst.SOCIAL_INFO_REQ],
  [ControllerConst.Ship, ShipConst.SHIP_LOAD_REQ],
  [ControllerConst.Chat, ChatConst.CHAT_LOAD_REQ],
  [ControllerConst.Prison, PrisonConst.JAIL_LOAD_REQ],
  [ControllerConst.Answer, AnswerConst.ANSWER_LOAD_REQ],
  [ControllerConst.Answer, AnswerConst.ANSWER_PRINCIPAL_LOAD_REQ],
  [ControllerConst.Maze, MazeConst.MAZE_ENTER_REQ],
  [ControllerConst.PassKillGeneral, PassGeneralConst.EXPEDITE_LOAD_REQ],
  [ControllerConst.Arena, ArenaConst.ARENA_LOAD_REQ],
  [ControllerConst.LeagueHegemony, LeagueHConst.HEGEMONY_LOAD_REQ],
  [ControllerConst.LeagueHCross, LeagueHCrossConst.COSSUPREMACY_LOAD_REQ],
  [ControllerConst.BloodWar, BloodWarConst.CHALLENGE_LOAD_REQ],
  [ControllerConst.Production, ProductionConst.PRODUCTION_LOAD_REQ],
  [ControllerConst.Storage, StorageConst.BUILD_STORAGE_REQ],
  [ControllerConst.KingBattle, KingBattleConst.KINGBATTLE_LOAD_REQ],
  [ControllerConst.LeagueTreasure, LeagueTreasureConst.LOAD_TREASURE_LIST_REQ],
  [ControllerConst.Artifact, ArtifactConst.ARTIFACT_LOAD_REQ],
  [ControllerConst.Armor, ArmorConst.ARMOR_LOAD_REQ],
  [ControllerConst.WarDrill, PrewarDrillConst.DRILL_LOAD_REQ],
  [ControllerConst.Feather, FeatherConst.FEATHER_LOAD_REQ],
  [ControllerConst.ImperialCourt, ImperialCourtConst.WANTED_LOAD_REQ],
  [ControllerConst.CentralPlains, CentralPlainsConst.PLAINS_LOAD_REQ],
  [ControllerConst.Altar, AltarConst.ALTAR_LOAD_REQ],
  [ControllerConst.Boat, DragonBoatConst.BOAT_LOAD_REQ],
  [ControllerConst.Snowman, SnowmanConst.SNOWMAN_LOAD_REQ],
  [ControllerConst.Teamwar, TeamwarConst.TEAMWAR_LOAD_REQ],
  [ControllerConst.Godsuit, GodsuitConst.GODSUIT_LOAD_REQ],
];
