import { expect, test } from 'vitest';
import * as tables from '#resource/tables/src/ids/index.ts';
import { ActivityIds } from './ActivityIds.ts';
import { ActivityType } from './ActivityType.ts';
import { AttrIds } from './AttrIds.ts';
import { AttrType } from './AttrType.ts';
import { AvatarDetailKind } from './AvatarDetailKind.ts';
import { BuffType } from './BuffType.ts';
import { BuildCell, START_SUBURB_CELL } from './BuildCell.ts';
import { BuildId } from './BuildId.ts';
import { BuildType } from './BuildType.ts';
import { ChapterKind } from './ChapterKind.ts';
import { ChatChannel } from './ChatChannel.ts';
import { CityKind } from './CityKind.ts';
import { EffectTypeIds } from './EffectTypeIds.ts';
import { Gender } from './Gender.ts';
import { GoodKind } from './GoodKind.ts';
import { HeroKind } from './HeroKind.ts';
import { HeroNature } from './HeroNature.ts';
import { ItemBatchUse } from './ItemBatchUse.ts';
import { ItemIds } from './ItemIds.ts';
import { ItemLinkType } from './ItemLinkType.ts';
import { LeagueJobId } from './LeagueJobId.ts';
import { MissionType } from './MissionType.ts';
import { messages } from './messages.ts';
import { OfficialEffect } from './OfficialEffect.ts';
import { PackCategory } from './PackCategory.ts';
import { PackEff } from './PackEff.ts';
import { PackEquipKind } from './PackEquipKind.ts';
import { ProtoType } from './ProtoType.ts';
import { RecruitPoolItemType } from './RecruitPoolItemType.ts';
import { RecruitPoolType } from './RecruitPoolType.ts';
import { ResourceConst } from './ResourceConst.ts';
import { SearchCategory } from './SearchCategory.ts';
import { SearchKind } from './SearchKind.ts';
import { SkillKind } from './SkillKind.ts';
import { SkillType } from './SkillType.ts';
import { SubSkillType } from './SubSkillType.ts';
import { SysOpenKind } from './SysOpenKind.ts';
import { SystemId } from './SystemId.ts';
import { TalentSkillType } from './TalentSkillType.ts';
import { TalentType } from './TalentType.ts';
import { ViewMapingIndex } from './ViewMapingIndex.ts';
import { WorldTaskType } from './WorldTaskType.ts';

test('every message has a number of its own that fits into a frame', () => {
  const numbers = [
    ...Object.values(messages).map(Math.abs),
    ProtoType.HERO_ORDER_REQ,
    ProtoType.FEATHER_SHARE_REQ,
    ProtoType.COSSUPREMACY_OPEN,
  ];
  expect(new Set(numbers).size).toBe(numbers.length);
  expect(numbers).not.toContain(101);
  for (const number of numbers) expect(number > 0 && number <= 0x7fff && Number.isInteger(number)).toBe(true);
});

test('requests are numbers, what the server sends is listened for under texts', () => {
  expect(ProtoType).toMatchObject({
    CHAT_MSG_REQ: 5301,
    CHAT_MSG_RES: '-5301',
    CHAT_MSG_PUSH: '-5300',
    FEATHER_SHARE_REQ: 7407,
    FEATHER_SHARS_RES: '-7407',
    COSSUPREMACY_SEND_MAIL: '-8018',
    COSSUPREMACY_OPEN: 8020,
    TEAMWAR_PUSH: '-8650',
  });
  expect(ProtoType).not.toHaveProperty('FEATHER_SHARE_RES');
  expect(ProtoType).not.toHaveProperty('HERO_ORDER_RES');
});

const {
  AllianceRole,
  BagTab,
  Channel,
  DetailSection,
  EffectKind,
  Events,
  GearPart,
  Hub,
  ItemLink,
  Nature,
  OpenBy,
  PoolItem,
  Pools,
  QuestKind,
  Resources,
  TalentSkill,
  TalentTree,
  TroopKind,
  UseMode,
  ValueKind,
} = tables;

/** What the game tables hold in place of the client's names. Members that no table knows are left out. */
test.each<[string, object, object]>([
  ['ActivityType', ActivityType, { ACTIVITY: Hub.events, WELFARE: Hub.welfare, LIMIT: Hub.limited }],
  ['AttrIds', AttrIds, tables.attributeCodes],
  ['AttrType', AttrType, { VAL: ValueKind.plain, PERCENT: ValueKind.share }],
  [
    'AvatarDetailKind',
    AvatarDetailKind,
    {
      STRENGTH: DetailSection.power,
      SOLDIER: DetailSection.troops,
      RES: DetailSection.resources,
      CITYDEF: DetailSection.defence,
      OTHERSUP: DetailSection.support,
    },
  ],
  ['BuffType', BuffType, tables.boostCodes],
  ['BuildId', BuildId, tables.buildingCodes],
  [
    'ChapterKind',
    ChapterKind,
    { NORMAL: tables.ChapterKind.normal, ELITE: tables.ChapterKind.elite, TRIAL: tables.ChapterKind.trial },
  ],
  [
    'ChatChannel',
    ChatChannel,
    {
      WORLD: Channel.world,
      LEAGUE: Channel.alliance,
      PRIVATE: Channel.private,
      SYSTEM: Channel.system,
      CentralPlains: Channel.plains,
      BOAT: Channel.boats,
      AnswerChatPd: Channel.quiz,
    },
  ],
  ['CityKind', CityKind, tables.CityKind],
  ['EffectTypeIds', EffectTypeIds, tables.effectCodes],
  ['Gender', Gender, { MALE: tables.Gender.male, FEMALE: tables.Gender.female }],
  [
    'GoodKind',
    GoodKind,
    {
      RES: tables.GoodKind.resources,
      SPEED: tables.GoodKind.speedUps,
      GAIN: tables.GoodKind.boosts,
      OTHER: tables.GoodKind.others,
    },
  ],
  [
    'HeroKind',
    HeroKind,
    {
      All: TroopKind.all,
      Infantry: TroopKind.infantry,
      Sowar: TroopKind.cavalry,
      Archer: TroopKind.archers,
      Adviser: TroopKind.strategists,
    },
  ],
  [
    'HeroNature',
    HeroNature,
    { FIRE: Nature.fire, WATER: Nature.water, WOOD: Nature.wood, LIGHT: Nature.light, DARK: Nature.dark },
  ],
  ['ItemBatchUse', ItemBatchUse, { enable: UseMode.count, skip: UseMode.goToScreen, unEnable: UseMode.single }],
  ['ItemIds', ItemIds, tables.itemCodes],
  [
    'ItemLinkType',
    ItemLinkType,
    { CHAPTER: ItemLink.chapter, VIEW: ItemLink.view, USEITEM: ItemLink.useItem, WHARF: ItemLink.harbour },
  ],
  [
    'LeagueJobId',
    LeagueJobId,
    {
      level1: AllianceRole.member,
      level2: AllianceRole.elite,
      level3: AllianceRole.deputy,
      level4: AllianceRole.leader,
    },
  ],
  [
    'MissionType',
    MissionType,
    {
      Mian: QuestKind.main,
      Side: QuestKind.side,
      Daily: QuestKind.daily,
      Achi: QuestKind.achievement,
      Plot: QuestKind.story,
    },
  ],
  ['OfficialEffect', OfficialEffect, tables.officeCodes],
  [
    'PackCategory',
    PackCategory,
    {
      Resource: BagTab.resource,
      SPEED: BagTab.speedUp,
      EQUIP: BagTab.gear,
      OTHER: BagTab.other,
      ARTIFACT: BagTab.relic,
    },
  ],
  ['PackEff', PackEff, tables.itemEffectCodes],
  [
    'PackEquipKind',
    PackEquipKind,
    {
      WEAPON: GearPart.weapon,
      HELMET: GearPart.helmet,
      PLATE: GearPart.armour,
      SHOES: GearPart.boots,
      GLOVE: GearPart.necklace,
      SEAL: GearPart.seal,
    },
  ],
  [
    'RecruitPoolItemType',
    RecruitPoolItemType,
    {
      hero: PoolItem.hero,
      item: PoolItem.item,
      artifact: PoolItem.relic,
      piece: PoolItem.shard,
      devices: PoolItem.device,
    },
  ],
  ['RecruitPoolType', RecruitPoolType, { DEVICES: Pools.devices }],
  ['ResourceConst', ResourceConst, tables.resourceCodes],
  [
    'SearchCategory',
    SearchCategory,
    { yinbi: Resources.silver, mu: Resources.wood, shitou: Resources.stone, tie: Resources.iron, lc: Resources.grain },
  ],
  ['SearchKind', SearchKind, tables.SearchKind],
  [
    'SkillKind',
    SkillKind,
    {
      normal: tables.SkillKind.plain,
      anger: tables.SkillKind.great,
      radom: tables.SkillKind.chance,
      default: tables.SkillKind.always,
    },
  ],
  [
    'SkillType',
    SkillType,
    {
      NORMAL: tables.SkillType.plain,
      PHYSICAL: tables.SkillType.arms,
      TRICKS: tables.SkillType.tactics,
      GAIN: tables.SkillType.gain,
    },
  ],
  [
    'SubSkillType',
    SubSkillType,
    {
      HURT_RECURT: EffectKind.damage,
      FAINT: EffectKind.stun,
      SILENT: EffectKind.silence,
      PURIFY_DISPEL: EffectKind.free,
      ABSOLUTE_HURT: EffectKind.trueDamage,
      SUB_ADD_ANGER: EffectKind.rage,
    },
  ],
  [
    'SysOpenKind',
    SysOpenKind,
    {
      ROLE: OpenBy.lordLevel,
      PALACE: OpenBy.palaceLevel,
      MISSION: OpenBy.quest,
      CHAPTER: OpenBy.storyChapter,
      POST: OpenBy.stage,
      CHAPTERTASK: OpenBy.storyGoal,
    },
  ],
  [
    'TalentSkillType',
    TalentSkillType,
    {
      RESEXCHANGE: TalentSkill.exchange,
      MINECHECK: TalentSkill.findGatherer,
      CITYCHECK: TalentSkill.findCity,
      ORDER: TalentSkill.orders,
    },
  ],
  ['TalentType', TalentType, { WAR: TalentTree.war, DEVELOP: TalentTree.growth, SUPPORT: TalentTree.support }],
  ['ViewMapingIndex', ViewMapingIndex, tables.Screens],
  ['WorldTaskType', WorldTaskType, tables.WorldTaskType],
])('%s has the numbers of the game tables', (_, ours, theirs) => {
  expect(ours).toMatchObject(theirs);
});

test('events, systems and places have the numbers of the game tables', () => {
  expect(new Set(Object.values(ActivityIds))).toEqual(new Set(Object.values(Events)));
  expect(ActivityIds).toMatchObject({
    PALACE_GIFT: Events.palacePack,
    TIMELIMIT_RECRUIT3: Events.guestHeroes3,
    MARKET_ACT: Events.market,
    QQ_PRO_SHARE: Events.qqShare,
    SNOWMAN: Events.snowman,
    QQKJ_UPGRADE_GIFT: Events.qqLevelGift,
    QQKJ_EVERYDAY_GIFT: Events.qqDailyGift,
    PAYSTORE: Events.treasureStore,
    PAYFRAMENT: Events.heroShardPacks,
    PHONEGIFT: Events.phoneGift,
    Lup: Events.levelPack,
    Dcp: Events.discountPack,
    LIMIT_GIFT: Events.limitedPacks,
  });
  expect(tables.Features).toMatchObject(SystemId);
  expect(BuildId).toMatchObject(BuildType);
  expect(BuildId).toMatchObject(BuildCell);
  expect(Math.min(...tables.plots.first, ...tables.plots.second)).toBeGreaterThan(START_SUBURB_CELL);
});
