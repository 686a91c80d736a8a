import { ItemConfig } from '#common/items/ItemConfig.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import type { ConfigClass } from '#framework/start/content.ts';
import { ActivityConfig } from './activity/activity/ActivityConfig.ts';
import { AnswerConfig } from './activity/answer/AnswerConfig.ts';
import { BossConfig } from './activity/boss/BossConfig.ts';
import { CampConfig } from './activity/campBattle/CampConfig.ts';
import { CentralPlainsConfig } from './activity/centralPlains/CentralPlainsConfig.ts';
import { DongZhuoConfig } from './activity/dongZhuo/DongZhuoConfig.ts';
import { ImperialCourtConfig } from './activity/imperialCourt/ImperialCourtConfig.ts';
import { NanmanConfig } from './activity/nanman/NanmanConfig.ts';
import { SnowmanConfig } from './activity/snowman/SnowmanConfig.ts';
import { WarOrderConfig } from './activity/warOrder/WarOrderConfig.ts';
import { ZhangJiaoConfig } from './activity/zhangJiao/ZhangJiaoConfig.ts';
import { BuffConfig } from './avatar/buff/BuffConfig.ts';
import { AvatarConfig } from './avatar/profile/AvatarConfig.ts';
import { BuildConfig } from './build/build/BuildConfig.ts';
import { ChatConfig } from './chat/chat/ChatConfig.ts';
import { RankConfig } from './chat/rank/RankConfig.ts';
import { SocialConfig } from './chat/social/SocialConfig.ts';
import { DevicesConfig } from './city/devices/DevicesConfig.ts';
import { ProductionConfig } from './city/production/ProductionConfig.ts';
import { ArmorConfig } from './equip/armor/ArmorConfig.ts';
import { ArtifactConfig } from './equip/artifact/ArtifactConfig.ts';
import { AttrConfig } from './equip/attributes/AttrConfig.ts';
import { BookConfig } from './equip/book/BookConfig.ts';
import { EquipConfig } from './equip/equip/EquipConfig.ts';
import { FeatherConfig } from './equip/feather/FeatherConfig.ts';
import { GodsuitConfig } from './equip/godsuit/GodsuitConfig.ts';
import { AngerWorldConfig } from './fight/fight/AngerWorldConfig.ts';
import { FightConfig } from './fight/fight/FightConfig.ts';
import { HeroConfig } from './hero/hero/HeroConfig.ts';
import { SkillConfig } from './hero/hero/skills/SkillConfig.ts';
import { NpcConfig } from './hero/monsters/NpcConfig.ts';
import { ScienceConfig } from './home/research/ScienceConfig.ts';
import { ShopConfig } from './items/shop/ShopConfig.ts';
import { CrosslegCofnig } from './league/crossHegemony/CrosslegCofnig.ts';
import { LeagueHConfig } from './league/hegemony/LeagueHConfig.ts';
import { InvadeConfig } from './league/invade/InvadeConfig.ts';
import { LeagueConfig } from './league/league/LeagueConfig.ts';
import { MailConfig } from './mail/records/MailConfig.ts';
import { GuideConfig } from './mission/guide/GuideConfig.ts';
import { MissionConfig } from './mission/mission/MissionConfig.ts';
import { PlotConfig } from './mission/plot/PlotConfig.ts';
import { AltarConfig } from './modes/altar/AltarConfig.ts';
import { DragonBoatConfig } from './modes/boat/DragonBoatConfig.ts';
import { BattleConfig } from './modes/campaign/BattleConfig.ts';
import { PrewarDrillConfig } from './modes/drill/PrewarDrillConfig.ts';
import { PassGeneralConfig } from './modes/expedition/PassGeneralConfig.ts';
import { MazeConfig } from './modes/maze/MazeConfig.ts';
import { TeamwarConfig } from './modes/teamwar/TeamwarConfig.ts';
import { WarHallConfig } from './modes/warhall/WarHallConfig.ts';
import { ArenaConfig } from './pvp/arena/ArenaConfig.ts';
import { ChallengeConfig } from './pvp/bloodWar/ChallengeConfig.ts';
import { KingBattleConfig } from './pvp/duel/KingBattleConfig.ts';
import { WorldConfig } from './world/world/WorldConfig.ts';

/** All classes that hold tables, in the order in which they get them. The first one brings the texts. */
export const configs: readonly ConfigClass[] = [
  AvatarConfig,
  AttrConfig,
  FightConfig,
  HeroConfig,
  NpcConfig,
  SkillConfig,
  BuildConfig,
  ItemConfig,
  TipsConfig,
  ScienceConfig,
  BuffConfig,
  AngerWorldConfig,
  WorldConfig,
  CampConfig,
  MailConfig,
  ShopConfig,
  EquipConfig,
  ArtifactConfig,
  ArmorConfig,
  BattleConfig,
  BookConfig,
  FeatherConfig,
  GodsuitConfig,
  DevicesConfig,
  ProductionConfig,
  ChatConfig,
  RankConfig,
  SocialConfig,
  ArenaConfig,
  ChallengeConfig,
  KingBattleConfig,
  MissionConfig,
  PlotConfig,
  GuideConfig,
  LeagueConfig,
  InvadeConfig,
  LeagueHConfig,
  CrosslegCofnig,
  MazeConfig,
  WarHallConfig,
  AnswerConfig,
  ActivityConfig,
  WarOrderConfig,
  AltarConfig,
  TeamwarConfig,
  PassGeneralConfig,
  PrewarDrillConfig,
  DragonBoatConfig,
  SnowmanConfig,
  DongZhuoConfig,
  NanmanConfig,
  ZhangJiaoConfig,
  ImperialCourtConfig,
  BossConfig,
  CentralPlainsConfig,
];
