import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { MailReportType } from '#modules/mail/mail/MailConst.ts';
import { MailConfig } from '#modules/mail/records/MailConfig.ts';
import { dotNear, systemCity } from '#modules/world/menus/samples.ts';
import { CityWarMsg } from '#modules/world/world/records/CityWarMsg.ts';
import { CityWarType } from '#modules/world/world/WorldConst.ts';
import { loadedModel } from '#tests/support/models.ts';
import { formation, hunted, mine, rivals, savedHeroes, target } from '#tests/support/sampleFormations.ts';
import { sampleScouting } from '#tests/support/sampleReports.ts';
import { press } from '#tests/support/screen.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { kindsAt, slotsText } from './data/lineUps.ts';
import { EmbattleType, GainTabType } from './EmbattleConst.ts';

/** The formations of all marches, and the popups in their states. Modes and events bring theirs. */

const heroes = () => loadedModel(ControllerConst.Hero).getAllHeros();

/** A popup stands on a formation: the default line-up, or an empty one. */
function placeHeroes(isEmpty = false): void {
  const data = controllerOf(ControllerConst.Embattle)?.embattleViewData;
  data?.initRemainTroops();
  if (!isEmpty) data?.setAllFillTroops(savedHeroes());
}

const after =
  <const Args extends readonly unknown[]>(prepare: () => unknown, ...args: Args) =>
  () => {
    prepare();
    return args;
  };

const marches = {
  'Embattle.REBEL': formation('REBEL', hunted(ViewDotType.rebel, 'Highwaymen')),
  'Embattle.MINE': formation('MINE', mine(ViewDotType.mine, 301, 'Silver Vein')),
  'Embattle.GARRISON': formation('GARRISON', target(ViewDotType.playerCity, 'Wenzhao')),
  'Embattle.CITY': formation('CITY', target(ViewDotType.playerCity, 'Black Tiger')),
  'EmbattleSingle.REBEL_BOSS': formation('REBEL_BOSS', target(ViewDotType.rebelBoss, 'Guan Hai')),
  'EmbattleSingle.TEAM_CITY': formation('TEAM_CITY', target(ViewDotType.playerCity, 'Black Tiger')),
  'EmbattleSingle.TEAM_CITY_JOIN': formation('TEAM_CITY_JOIN', () => ({
    ...target(ViewDotType.rebelBoss, 'Guan Hai')(),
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
  })),
  'EmbattleSingle.SYS_CITY': formation('SYS_CITY', () => ({ viewDotMsg: dotNear(systemCity(5, { x: 212, y: 187 })) })),
  'EmbattleSingle.SYS_CITY.held': formation('SYS_CITY', () => ({
    viewDotMsg: dotNear(systemCity(5, { x: 212, y: 187, nps: 0, lid: 7, ln: 'Iron Lotus' })),
  })),
  'EmbattleSingle.SYS_CITY_GARRISON': formation('SYS_CITY_GARRISON', target(ViewDotType.systemCity, 'Luoyang')),
  'EmbattleSingle.LEAGUE_BUILD_GRASSION': formation('LEAGUE_BUILD_GRASSION', target(ViewDotType.fort, 'Alliance Fort')),
  'EmbattleSingle.LEAGUE_MINE': formation('LEAGUE_MINE', target(ViewDotType.leagueMine, 'Alliance Mine')),
  'EmbattleSingle.LEAGUE_BUILD_CREATE': formation('LEAGUE_BUILD_CREATE', target(ViewDotType.fort, 'Alliance Fort')),
  'EmbattleSingle.LEAGUE_BUILD_ATTACK': formation('LEAGUE_BUILD_ATTACK', target(ViewDotType.fort, 'Alliance Fort')),
  'EmbattleSingle.LEAGUE_BUILD_TEAM_ATTACK': formation(
    'LEAGUE_BUILD_TEAM_ATTACK',
    target(ViewDotType.fort, 'Alliance Fort'),
  ),
  'EmbattleSingle.CAMP': formation('CAMP', target(ViewDotType.camp, 'Robbers’ Stockade')),
};

const staged = (type: 'MINE' | 'REBEL', then: () => void) => ({ args: marches[`Embattle.${type}`], after: then });

/** A report on the tile of all sample targets. */
function scout(): void {
  const fs = rivals.map((id, at) => ({ id, p: at + 1, lv: 33, to: 400 * at, tx: 2400, sc: 3000 }));
  const ep = 1000 * MailConfig.getInitValue('mailTime');
  loadedModel(ControllerConst.Mail).pushReportMails([
    { id: 1, rc: MailReportType.DETECT, tp: { x: 212, y: 187 }, buff: 0.15, ep, armys: [{ defe: { id: 7 }, fs }] },
  ]);
}

export const openings: Openings = {
  ...marches,
  'Embattle.scouted': staged('MINE', scout),
  'Embattle.orders': staged('REBEL', () => press('bestBtn')),
  Embattle: marches['Embattle.REBEL'],
  'Embattle.scoutedCity'() {
    const ep = 1000 * MailConfig.getInitValue('mailTime');
    loadedModel(ControllerConst.Mail).addTempDetectReport(sampleScouting(ViewDotType.playerCity, { ep }));
    return marches['Embattle.CITY']();
  },
  EmbattleSingle: marches['EmbattleSingle.REBEL_BOSS'],
  SelectHeroView: after(() => placeHeroes(true), 1),
  'SelectHeroView.menu': { args: [1], after: () => press('kindBtn') },
  'SelectHeroView.empty': () => [4, { cannotHeros: Object.fromEntries(heroes().map(({ id }) => [id, true])) }],
  'SelectHeroView.away'() {
    placeHeroes(true);
    const [out, captured, dead] = loadedModel(ControllerConst.Hero).getHerosByOrders(undefined, kindsAt(1));
    assign(out ?? {}, { w: 1 });
    assign(captured ?? {}, { c: 1 });
    assign(dead ?? {}, { d: 1 });
    return [1, { isExceptOut: true }];
  },
  TroopsConfView: after(placeHeroes, EmbattleType.REBEL),
  'TroopsConfView.empty': after(() => placeHeroes(true), EmbattleType.REBEL),
  FakeTroopsConfView: after(placeHeroes, EmbattleType.LEAGUEARENA),
  EmbattlePresetView: [{}],
  'EmbattlePresetView.saved'() {
    loadedModel(ControllerConst.Hero).updateBattleArray([{ id: 1, name: 'Vanguard', hids: slotsText(savedHeroes()) }]);
    return [{}];
  },
  GainView: [],
  'GainView.support': { after: () => App.ViewManager.getOpenView(ViewConst.GainView)?.showTab(GainTabType.ASSIST) },
  EmbattleNameView: [1, 'Line-up 1'],
};
