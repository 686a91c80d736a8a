/*
 * Prepares made-up regalia for each view and state that the gallery can open, and gives the
 * arguments to open it with. Most entries go through `wear`, which feeds the model an update
 * shaped like a server reply and returns the piece on position 1. All entries work on the same
 * model, so each must set or clear what its picture depends on.
 */
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { GodsuitUpType, godsuitPositions } from './GodsuitConst.ts';
import type { GodsuitModel } from './GodsuitModel.ts';
import type { GodsuitVo } from './GodsuitVo.ts';
import type { RefineLine } from './messages.ts';

const { GodsuitMakeView, GodsuitPackView, GodsuitStarView } = ViewConst;
const { Strength, Star } = GodsuitUpType;

/**
 * A function, so that the model is looked up at each use and not while this module loads.
 */
const regalia = () => modelOf(ControllerConst.Godsuit) as GodsuitModel;
/**
 * Position 2 of grade 4 gives 90000 + 30 + 2 = 90032.
 */
const idOf = (position: number, grade: number) => 90_000 + (grade - 1) * 10 + position;

/** The lord wears pieces of these grades on his first positions, and has as many to spare. */
function wear(grades: readonly number[], strLv = 8, starLv = 2): GodsuitVo {
  // Worn uids count from 1 and spare ones from 0: `w1` and `s0` are the same kind of piece, on
  // position 1.
  const pieces = grades.map((grade, at) => ({ id: idOf(at + 1, grade), uid: `w${at + 1}`, strLv, starLv }));
  regalia().updateData({
    gs: [...pieces, ...grades.map((grade, at) => ({ id: idOf(at + 1, grade), uid: `s${at}`, strLv: 0, starLv: 0 }))],
    ws: Object.fromEntries(pieces.map(({ uid }, at) => [at + 1, uid])),
    nm: Object.fromEntries(godsuitPositions.map((position) => [position, 4])),
    sts: { 1: { pos: 1, polishs: lines([10_013, 10_025, 10_082]) } },
    sos: {},
  });
  return regalia().wornAt(1) as GodsuitVo;
}
/**
 * Four codes give the values 12, 24, 0.001 and 48 on attributes 201 to 204; the third alone is of
 * type 2. `wear` stands above this constant but runs only after the module has loaded.
 */
const lines = (codes: readonly number[]): RefineLine[] =>
  codes.map((code, at) => ({ code, ps: { k: 201 + at, v: at === 2 ? 0.001 : 12 * (at + 1) }, type: at === 2 ? 2 : 1 }));
const all = (grade: number) => godsuitPositions.map(() => grade);
const spare = () => {
  wear([3, 2, 2]);
  return regalia().getPackList()[0];
};

export const openings: Openings = {
  GodsuitMainView() {
    wear([4, 3, 2, 2]);
    return [];
  },
  'GodsuitMainView.all'() {
    wear(all(5), 20, 4);
    return [];
  },
  'GodsuitMainView.none'() {
    // Emptied directly, because an update only adds or changes pieces and leaves the others where
    // they were.
    regalia().gsVoObj = {};
    regalia().updateData({ ws: {} });
    return [];
  },
  'GodsuitMainView.compose'() {
    wear([1, 1, 1, 1]);
    return [GodsuitMakeView];
  },
  'GodsuitMainView.grown': {
    args() {
      wear([4, 4, 4, 4, 4, 4]);
      // Uid and id are those of the spare piece that `wear` gave for position 2, now with a level
      // and stars.
      regalia().createGodsuitVo([{ id: idOf(2, 4), uid: 's1', strLv: 12, starLv: 3 }]);
      return [GodsuitMakeView];
    },
    // Runs the menu's own selection handler; without an open view or a handler nothing happens.
    after: () => App.ViewManager.getOpenView(GodsuitMakeView)?.menu.onSelect?.({ index1: 3, grade: 5 } as never, 3),
  },
  'GodsuitMainView.bag'() {
    wear(all(3));
    return [GodsuitPackView];
  },
  'GodsuitMainView.emptyBag'() {
    regalia().gsVoObj = {};
    regalia().updateData({ num: 10, ws: {} });
    return [GodsuitPackView];
  },
  GodsuitDetailView: () => [wear([3, 2])],
  GodsuitMyView() {
    wear([3, 2]);
    return [1, true];
  },
  'GodsuitMyView.empty': () => [1, false, { list: [], type: 2, desc: App.tr(21062) }],
  GodsuitPerView: () => [spare(), true, true],
  'GodsuitPerView.bag': () => [spare(), true, false],
  'GodsuitPerView.shared': () => [regalia().createVo(idOf(3, 6))],
  GsGmStarView() {
    wear(all(3), 10, 3);
    return [];
  },
  'GsGmStarView.none'() {
    wear([3]);
    return [];
  },
  'GsGmStarView.stars'() {
    wear(all(3), 10, 3);
    return [GodsuitStarView];
  },
  GodsuitUpgradeView: () => [wear([3, 2]), Strength],
  'GodsuitUpgradeView.star': () => [wear([3, 2]), Star],
  'GodsuitUpgradeView.top': () => [wear([3, 2], 25, 4), Strength],
  GodsuitWashView: () => [wear([3, 2])],
  'GodsuitWashView.rolled'() {
    const piece = wear([3, 2]);
    // Comes after `wear`, which clears the waiting rolls. Four rolled lines meet three saved ones,
    // so slot 4 shows a rolled attribute beside an empty one.
    regalia().updateData({ os: { pos: 1, polishs: lines([10_031, 10_047, 10_084, 10_052]) } });
    return [piece];
  },
};
