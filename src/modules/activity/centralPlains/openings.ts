/*
 * Supplies the gallery with ways to open the views of this activity, filled with invented data in
 * the shape of the server's messages. Small builders make heroes, armies and reports, which are
 * joined into whole updates such as `battle` and `over`. These reach the loaded model by three
 * routes: `inPhase` applies them after the view has opened, `onMap` both before and after, and
 * `ready` while the arguments are being built.
 */
import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import { loadedModel } from '#tests/support/models.ts';
import { formation } from '#tests/support/sampleFormations.ts';
import { sampleBattle } from '#tests/support/sampleReports.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { CentralPlainsArmyDetail } from './armies/CentralPlainsArmyDetail.ts';
import { CentralPlainsArmySelect } from './armies/CentralPlainsArmySelect.ts';
import { CentralPlainsArmySign } from './armies/CentralPlainsArmySign.ts';
import {
  CentralPlainsArmyState as ArmyState,
  CentralPlainsState,
  CentralPlainsTap,
  CentralPlainsPointState as PointState,
} from './CentralPlainsConst.ts';
import { CentralPlainsModel } from './CentralPlainsModel.ts';
import type {
  CentralPlainsHeroVo,
  PlainsArmyRecord,
  PlainsHeroes,
  PlainsReportRecord,
  PlainsUpdate,
} from './messages.ts';

const { notExist, Open, SignStart, SignEnd, BattleIn, BattleEnd } = CentralPlainsState;
const model = () => loadedModel(ControllerConst.CentralPlains);

const hero = (i: number, dt: number): CentralPlainsHeroVo => ({ i, s: 3, l: 40, t: 5000, dt });
/**
 * Positions 1, 2 and 4 are filled. The losses `dt` go to the heroes in 1 and 4, while the one in 2
 * has none: `heroes(20_003, 2700)` gives 2700, 0 and 2700.
 */
const heroes = (first: number, dt = 0): PlainsHeroes => ({
  1: hero(first, dt),
  2: hero(20_007, 0),
  4: hero(20_006, dt),
});
/**
 * Army 1 is led by hero 20004 with power 42000, army 2 by hero 20008 with 84000.
 */
const aivos = [1, 2].map((i) => ({ i, hm: heroes(20_000 + i * 4), sc: 42_000 * i }));

/**
 * `more` is spread last and so wins over the defaults: army 3 stands at point 1 instead of 4.
 * Losses grow with the number, from 900 for army 1 to 3600 for army 4.
 */
const own = (i: number, more: Partial<PlainsArmyRecord>): PlainsArmyRecord => ({
  uid: `own${i}`,
  i,
  c: 1,
  sc: 42_000,
  p: 4,
  cd: 0,
  hm: heroes(20_000 + i, 900 * i),
  ...more,
});
/**
 * Odd numbers belong to camp 1, even ones to camp 2. Numbers 0 and 3 march from 2 to 1, 1 and 4
 * from 4 to 2, 2 and 5 from 4 to 3, arriving after 4 to 14 seconds. They carry no `hm`, which is
 * how `PlainsMarches` tells them from the player's own.
 */
const other = (at: number): PlainsArmyRecord => ({
  uid: `other${at}`,
  i: 1,
  c: at % 2 ? 1 : 2,
  s: ArmyState.walk,
  cd: 4 + 2 * at,
  sc: 1,
  path: at % 3 ? { k: 4, v: 1 + (at % 3) } : { k: 2, v: 1 },
});
const armies = [
  own(1, { s: ArmyState.wait }),
  own(2, { s: ArmyState.death, cd: 48 }),
  own(3, { s: ArmyState.shou, p: 1 }),
  own(4, { s: ArmyState.walk, cd: 12, path: { k: 4, v: 2 } }),
  ...[0, 1, 2, 3, 4, 5].map(other),
];
const place = 'Middle Point';
/**
 * The three points are each in a different state, so one picture covers a captured point, a fight
 * and a quiet place. In the fight at point 2 both the swords and the storm play.
 */
const battle: PlainsUpdate = {
  s: BattleIn,
  fcd: 312,
  camp: 1,
  lm: 1,
  bats: 7,
  k: 4,
  m: 6200,
  bos: 1,
  cop: 2,
  aivos,
  pm: {
    1: { p: 1, s: PointState.capture, c: 1, cd: 11, cac: { 1: 4, 2: 0, 3: 0 } },
    2: { p: 2, s: PointState.fight, cd: 6, cac: { 1: 3, 2: 4, 3: 1 } },
    3: { p: 3, s: PointState.wait, cac: { 1: 0, 2: 0, 3: 2 } },
  },
  cm: {
    1: { ops: 340, cac: 5, ndac: 14, ac: 18, k: 9, n: 'Black Tiger', bats: 31 },
    2: { ops: 210, cac: 3, ndac: 11, ac: 18, k: 7, n: 'Iron Lotus', bats: 29 },
  },
  as: Object.fromEntries(armies.map((army) => [army.uid, army])),
  msgs: Array.from({ length: 12 }, (_, at) => ({
    k: 103,
    v: ['Black Tiger', 'Iron Lotus', at % 2 ? place : 'Upper Point'],
  })),
};
const over: PlainsUpdate = { s: Open, lw: 1, lm: 1, mr: 2, kr: 14, itcw: 0, itmr: 0, ithkr: 1, bats: 7, k: 4, m: 6200 };
const best = { hkivo: { ico: 3, v: 4, sn: 'S1', hkn: 'Black Tiger', hk: 21 } };

/** The server has answered by then, and is overruled. */
const told =
  (update: PlainsUpdate, notice = ProtoType.PLAINS_LOAD_RES) =>
  () =>
    clock.after(600, () => {
      // The data go in before the notice, so that a listener reading the model on that notice
      // finds the new values.
      model().updateData(update);
      model().notify(notice as typeof ProtoType.PLAINS_LOAD_RES);
    });

/**
 * Whatever follows the update becomes the view's opening arguments: `inPhase({ rs: 2 }, tab)`
 * opens with `[tab]`, and without extras the list is empty.
 */
const inPhase = (update: PlainsUpdate, ...args: [tab?: number, detail?: number]) => ({ args, after: told(update) });
const onMap = (update: PlainsUpdate, tab: CentralPlainsTap = CentralPlainsTap.player) => ({
  args() {
    const plains = model();
    // The field closes when the server says that its own battle has ended.
    plains.updateData = (told) => CentralPlainsModel.prototype.updateData.call(plains, { ...told, ...update });
    // This call already runs through the replacement above. From then on the fields of `update`
    // win over any message: an answer with another `s` still leaves the phase given here, while
    // fields that `update` lacks pass through. The replacement calls the prototype's method, as
    // calling its own name would never end.
    plains.updateData(update);
    return [tab] as const;
  },
  after: told(update, ProtoType.PLAINS_BFLOAD_RES as never),
});

/**
 * `isOfNpc` swaps the defender: neutral troops have no `dsi` and an empty `dl`, whereas a lord
 * brings his server, army number and VIP level.
 */
const report = (w: boolean, isOfNpc: boolean): PlainsReportRecord => ({
  asi: '7',
  aidx: 2,
  al: 'Red',
  an: 'Black Tiger',
  ai: 3,
  av: 4,
  at: 12_400,
  w,
  ...(isOfNpc
    ? { di: 200_101, dn: 'Hill Bandits', dl: '' }
    : { dsi: '8', didx: 1, dl: 'Blue', dn: 'Iron Lotus', di: 2, dv: 0 }),
  dt: 3100,
  rps: sampleBattle(RpTargetType.CentralPlainsReport, w),
});

/**
 * Fills the model as a side effect and hands its arguments back as a typed tuple. The entries that
 * use it are functions, so the model is touched when a view is opened and not when this module
 * loads.
 */
const ready = <Args extends readonly unknown[]>(...args: Args) => {
  model().updateData(battle);
  return args;
};

/**
 * A key is the name of a view, with a variant after the dot where there are several.
 */
export const openings: Openings = {
  'EmbattleSingle.CENTRALPLAINS': formation('CENTRALPLAINS', () => ({ CentralPlainsType: 1 })),
  CentralPlainsMainView: inPhase({ ...over, ...best }),
  'CentralPlainsMainView.signUp': inPhase({ s: SignStart, cd: 95, aivos: aivos.slice(0, 1) }),
  'CentralPlainsMainView.signed': inPhase({ s: SignEnd, scd: 18, lm: 2, n: { 1: 9, 2: 9 }, aivos }),
  'CentralPlainsMainView.battle': inPhase({ ...battle, n: { 1: 9, 2: 9 } }),
  'CentralPlainsMainView.watching': inPhase({ ...battle, lm: 0, n: { 1: 9, 2: 9 } }),
  'CentralPlainsMainView.none': inPhase({ s: notExist, aivos: [], hkivo: {} }),
  'CentralPlainsMainView.merit': [ViewConst.CentralPlainsRankView],
  'CentralPlainsMainView.victories': [ViewConst.CentralPlainsRankView, ViewConst.CentralPlainsWinRank],
  'CentralPlainsMainView.rewards': inPhase(over, ViewConst.CentralPlainsAwardView),
  'CentralPlainsMainView.goals': inPhase(over, ViewConst.CentralPlainsAwardView, ViewConst.CentralPlainsTaskAward),
  'CentralPlainsMainView.shop': inPhase({ rs: 2 }, ViewConst.CentralPlainsShopView),

  CentralPlainsGameView: onMap(battle),
  'CentralPlainsGameView.camp': onMap(battle, CentralPlainsTap.camp),
  'CentralPlainsGameView.log': onMap(battle, CentralPlainsTap.details),
  'CentralPlainsGameView.waiting': onMap({ s: SignEnd, scd: 18, lm: 2, aivos }),
  'CentralPlainsGameView.over': onMap({ s: BattleEnd, ccd: 20, aivos }),

  CentralPlainsPopupView: () =>
    ready({ titleLab: App.tr(5415), render: CentralPlainsArmySign as never, dataList: [1, 2, 3, 4, 5] }),
  'CentralPlainsPopupView.armies': () =>
    ready({
      titleLab: App.tr(20816),
      render: CentralPlainsArmyDetail as never,
      dataList: [1, 2, 3],
      textList: [App.tr(20842, 5)],
    }),
  'CentralPlainsPopupView.nobody': () =>
    ready({
      titleLab: App.tr(20819),
      render: CentralPlainsArmyDetail as never,
      dataList: [],
      textList: [App.tr(20842, 0), App.tr(20843, 0), App.tr(20844, 2)],
    }),
  'CentralPlainsPopupView.ways': () =>
    ready({
      titleLab: App.tr(20809),
      render: CentralPlainsArmySelect as never,
      dataList: [1, 2, 3].map((point) => [point, 1]),
    }),

  CentralPlainsReportView: {
    after() {
      // Two battles against a lord, one won and one lost, and a victory over neutral troops.
      const rps = [report(true, false), report(false, false), report(true, true)];
      // `told` only returns a function; the second pair of parentheses runs it and starts the
      // delay.
      told({ rps }, ProtoType.PLAINS_REPORT_RES as never)();
    },
  },
  'CentralPlainsReportView.all': [2],
};
