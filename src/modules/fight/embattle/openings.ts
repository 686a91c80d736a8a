import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { MailConfig } from '#modules/mail/mail/MailConfig.ts';
import { MailReportType } from '#modules/mail/mail/MailConst.ts';
import { BattleConfig } from '#modules/modes/campaign/BattleConfig.ts';
import { PostVo } from '#modules/modes/campaign/records/PostVo.ts';
import { CityWarMsg } from '#modules/world/world/records/CityWarMsg.ts';
import { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import { CityWarType } from '#modules/world/world/WorldConst.ts';
import { loadedModel } from '#tests/support/models.ts';
import { sampleScouting } from '#tests/support/sampleReports.ts';
import { press } from '#tests/support/screen.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import type { Positions } from './data/lineUps.ts';
import { kindsAt, slotsText } from './data/lineUps.ts';
import { EmbattleType, GainTabType } from './EmbattleConst.ts';
import type { EmbattleRecord } from './EmbattleRecord.ts';
import { isSingle } from './kinds/kinds.ts';

/** A sample record for each battle type, and the popups in their states. */

const heroes = () => loadedModel(ControllerConst.Hero).getAllHeros();
const saved = (): Positions => loadedModel(ControllerConst.Hero).getCommonBattleArray()?.getHidsDict() ?? {};
const rivals = [20001, 20004, 20008, 20005, 20029, 20042];

/** Its name and level are as given, also where the table of its kind does not exist yet. */
const dot = (t: ViewDotType, tid: number, n: string, al: number): ViewDotMsg =>
  assign(new ViewDotMsg({ t, tid, x: 212, y: 187, n, al }, 212_187), { dotName: n, dotLv: al });

const monsters = 100_008;
const crew = () => Object.entries(NpcConfig.getMonsterIds(monsters)).map(([pos, bid]) => ({ pos: Number(pos), bid }));
const hunted = (type: ViewDotType, name: string) => () => ({ viewDotMsg: dot(type, 1, name, 1), rebelAskTime: 1 });
const target = (type: ViewDotType, name: string) => () => ({ viewDotMsg: dot(type, 1, name, 12), teamAtkTime: 300 });
const plain = () => ({});
const stage = (name: string) => () => ({ prewar: { id: 7, monsters, name } });

export const samplePost = (more: Partial<PostVo> = {}): PostVo =>
  assign(new PostVo(BattleConfig.base[104]), { isPassed: true, monsters, sd: [1, 0, 1] }, more);

const fields: Record<keyof typeof EmbattleType, () => Omit<EmbattleRecord, 'battleType'>> = {
  DRAGON: () => ({ postData: samplePost() }),
  REBEL: hunted(ViewDotType.rebel, 'Highwaymen'),
  DZREBEL: hunted(ViewDotType.dz_rebel, 'Riders of Xiliang'),
  ZJREBEL: hunted(ViewDotType.zj_rebel, 'Yellow Turbans'),
  threeCamp: hunted(ViewDotType.threeCamp, 'Vanguard of Wei'),
  imperialCourt: hunted(ViewDotType.imperialCourt, 'Wanted Outlaws'),
  MINE: () => ({ viewDotMsg: dot(ViewDotType.mine, 301, 'Silver Vein', 1) }),
  GARRISON: target(ViewDotType.playerCity, 'Wenzhao'),
  CITY: target(ViewDotType.playerCity, 'Black Tiger'),
  REBEL_BOSS: target(ViewDotType.rebelBoss, 'Guan Hai'),
  TEAM_CITY: target(ViewDotType.playerCity, 'Black Tiger'),
  TEAM_CITY_JOIN: () => ({
    viewDotMsg: dot(ViewDotType.rebelBoss, 1, 'Guan Hai', 4),
    cityWar: new CityWarMsg({
      wid: 77,
      t: CityWarType.Combin,
      tt: WorldTaskType.rebelboss,
      sx: 200,
      sy: 190,
      tx: 212,
      ty: 187,
      cd: 3600,
    }),
  }),
  SYS_CITY: target(ViewDotType.systemCity, 'Luoyang'),
  SYS_CITY_GARRISON: target(ViewDotType.systemCity, 'Luoyang'),
  LEAGUE_BUILD_GRASSION: target(ViewDotType.fort, 'Alliance Fort'),
  LEAGUE_MINE: target(ViewDotType.leagueMine, 'Alliance Mine'),
  LEAGUE_BUILD_CREATE: target(ViewDotType.fort, 'Alliance Fort'),
  LEAGUE_BUILD_ATTACK: target(ViewDotType.fort, 'Alliance Fort'),
  LEAGUE_BUILD_TEAM_ATTACK: target(ViewDotType.fort, 'Alliance Fort'),
  DONGZHUO: target(ViewDotType.dongzhou, 'Dong Zhuo'),
  ZHANGJIAO: target(ViewDotType.zhangjiao, 'Zhang Jiao'),
  NANMAN: target(ViewDotType.nanman, 'Meng Huo'),
  NANMANREBEL: target(ViewDotType.nm_rebel, 'Tribesmen'),
  CAMP: target(ViewDotType.camp, 'Robbers’ Stockade'),
  threeBoss: target(ViewDotType.threeBoss, 'Xiahou Dun'),
  Snowman: target(ViewDotType.snowman, 'Snowman'),
  LEAGUEARENADEFENCE: () => ({ leagueArenaDefenceHids: [saved()[1], 0, saved()[3]] }),
  CITYWALLDEFENCE: () => ({
    cityWallDefendData: { hids: [0, saved()[2], 0, 0, saved()[5]], trps: `${saved()[2]}:300` },
  }),
  LEAGUEARENA: () => ({
    leagueArenaTarget: 'Iron Guard Lv.12',
    leagueArenaData: rivals.map((hid) => ({ hid, lv: 30, so: 2400, sc: 5000, getFeatId: () => undefined })),
  }),
  PIRATE: () => ({ pirateData: { id: 3, mod: monsters, mst: crew(), mstID: crew().map(({ bid }) => bid) } }),
  BLOODWAR: () => ({
    pirateData: {
      bType: 2,
      mod: monsters,
      mst: crew().map(({ pos: k, bid: v }) => ({ k, v })),
      heromap: { 1: 1, 4: 4, 2: 2 },
      trPercent: 0.2,
    },
  }),
  PASSGENERAL: () => ({
    passGeneralData: {
      myWJMap: saved(),
      enemyMap: Object.fromEntries(
        rivals.map((id, at) => [at + 1, { id, isNpc: 0, lv: 34, b: 600 * at, mb: 3000, s: 4000 }]),
      ),
    },
  }),
  ARENAEMBATTLE: () => ({ arenaData: { myba: saved() } }),
  ARENAFIGHT: () => ({
    arenaData: {
      myba: saved(),
      target: {
        rank: 41,
        aid: 9,
        name: 'Black Tiger',
        level: 38,
        score: 40_300,
        isNpc: () => false,
        getFightHeroByPos: (position) => heroes().at(-position),
      },
    },
  }),
  KINGBATTLE: () => ({ kingBattleData: saved() }),
  PrewarDrill: stage('Crane Wing Drill'),
  Altar: stage('Altar of Fire'),
  CROSSLEAGUEHEGEMONY: () => ({ crossLeagueType: 2 }),
  CENTRALPLAINS: () => ({ CentralPlainsType: 1 }),
  LEAGUEHEGEMONY: plain,
  BOSS: plain,
  NOWBOSS: plain,
  MULITBOSS: plain,
  Teamwar: plain,
};

export const sampleRecord = (type: keyof typeof EmbattleType): EmbattleRecord => ({
  battleType: EmbattleType[type],
  ...fields[type](),
});

/** A popup stands on a formation: the default line-up, or an empty one. */
function formation(isEmpty = false): void {
  const data = controllerOf(ControllerConst.Embattle)?.embattleViewData;
  data?.initRemainTroops();
  if (!isEmpty) data?.setAllFillTroops(saved());
}

const after =
  <const Args extends readonly unknown[]>(prepare: () => unknown, ...args: Args) =>
  () => {
    prepare();
    return args;
  };

const types = (Object.keys(EmbattleType) as (keyof typeof EmbattleType)[]).map((type) => {
  const view = isSingle(EmbattleType[type]) ? 'EmbattleSingle' : 'Embattle';
  return [`${view}.${type}`, () => [sampleRecord(type)]];
});

const staged = (type: keyof typeof EmbattleType, then: () => void) => ({
  args: () => [sampleRecord(type)] as const,
  after: then,
});

/** A report on the tile of all sample targets. */
function scout(): void {
  const fs = rivals.map((id, at) => ({ id, p: at + 1, lv: 33, to: 400 * at, tx: 2400, sc: 3000 }));
  const ep = 1000 * MailConfig.getInitValue('mailTime');
  loadedModel(ControllerConst.Mail).pushReportMails([
    { id: 1, rc: MailReportType.DETECT, tp: { x: 212, y: 187 }, buff: 0.15, ep, armys: [{ defe: { id: 7 }, fs }] },
  ]);
}

export const openings: Openings = {
  ...Object.fromEntries(types),
  'Embattle.KINGBATTLE'() {
    loadedModel(ControllerConst.KingBattle).updateBattleInfo({ at: 10_000 });
    return [sampleRecord('KINGBATTLE')];
  },
  'Embattle.KINGBATTLE.sent'() {
    const duel = loadedModel(ControllerConst.KingBattle);
    duel.updateBattleInfo({ at: 10_000 });
    assign(duel, { isHadArray: true, hids: rivals });
    return [sampleRecord('KINGBATTLE')];
  },
  'Embattle.scouted': staged('MINE', scout),
  'Embattle.orders': staged('DRAGON', () => press('bestBtn')),
  Embattle: () => [sampleRecord('PrewarDrill')],
  'Embattle.scoutedCity'() {
    const ep = 1000 * MailConfig.getInitValue('mailTime');
    loadedModel(ControllerConst.Mail).addTempDetectReport(sampleScouting(ViewDotType.playerCity, { ep }));
    return [sampleRecord('CITY')];
  },
  EmbattleSingle: () => [sampleRecord('REBEL_BOSS')],
  SelectHeroView: after(() => formation(true), 1),
  'SelectHeroView.empty': () => [4, { cannotHeros: Object.fromEntries(heroes().map(({ id }) => [id, true])) }],
  'SelectHeroView.away'() {
    formation(true);
    const [out, captured, dead] = loadedModel(ControllerConst.Hero).getHerosByOrders(undefined, kindsAt(1));
    assign(out ?? {}, { w: 1 });
    assign(captured ?? {}, { c: 1 });
    assign(dead ?? {}, { d: 1 });
    return [1, { isExceptOut: true }];
  },
  TroopsConfView: after(formation, EmbattleType.REBEL),
  'TroopsConfView.empty': after(() => formation(true), EmbattleType.REBEL),
  FakeTroopsConfView: after(formation, EmbattleType.LEAGUEARENA),
  EmbattlePresetView: [{}],
  'EmbattlePresetView.saved'() {
    loadedModel(ControllerConst.Hero).updateBattleArray([{ id: 1, name: 'Vanguard', hids: slotsText(saved()) }]);
    return [{}];
  },
  GainView: [],
  'GainView.support': { after: () => App.ViewManager.getOpenView(ViewConst.GainView)?.showTab(GainTabType.ASSIST) },
  EmbattleNameView: [1, 'Line-up 1'],
};
