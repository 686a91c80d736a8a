/*
 * Supplies made-up race data with which the boat views can be opened in various states. Small
 * builders make rowers, boats and rankings, and race wraps a set of changes into a delayed step
 * that writes them into the boat model and then sends the notices of the matching answers. The
 * table at the end gives each opening its own changes, its arguments or both.
 */
import { clock } from '#engine/clock.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { loadedModel, lordRecord } from '#tests/support/models.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import type { BoatRecord, BoatUpdate, RowerRecord } from './messages.ts';

/**
 * Power follows the level: level 68 gives 2,720,000.
 */
const rower = (aid: number, n: string, lv: number): RowerRecord => ({ aid, n, lv, ic: 3, s: 40_000 * lv });
/**
 * The lord stands first, which makes him the captain, since a crew lists its captain first. The
 * size can be 3 at most, as there are no more rowers to slice from.
 */
const crew = (size: number): RowerRecord[] => {
  const { id, n, lv } = lordRecord();
  return [rower(id, n, lv), rower(7, 'Black Tiger', 68), rower(8, 'Iron Lotus', 71)].slice(0, size);
};

/**
 * Heads straight up the river: 270 degrees is up, and the goal lies 400 above the start, 12
 * seconds away. `more` is spread last, so it can replace any of these values, but a new x or y in
 * it does not move the goal along.
 */
const boat = (tid: number, n: string, x: number, y: number, more: Partial<BoatRecord> = {}): BoatRecord => ({
  tid,
  sid: tid,
  n,
  s: 2,
  x,
  y,
  tx: x,
  ty: y - 400,
  tcd: 12,
  ag: 270,
  ...more,
});

/**
 * The own boat carries the lord's id, by which the model can tell it from the rivals. `more` goes
 * to this boat only; the three rivals keep their fixed effects.
 */
const fleet = (more: Partial<BoatRecord>): BoatRecord[] => [
  boat(lordRecord().id, lordRecord().n, 800, 3900, { s: 3, ...more }),
  boat(31, 'White Horse', 620, 3760, { fcds: { 1: 6, 4: 6 } }),
  boat(32, 'Red Cliffs', 1000, 3700, { ag: 300, fcds: { 5: 6 } }),
  boat(33, 'Sleeping Dragon', 960, 4050, { ag: 240, fcds: { 3: 6 } }),
];

/** All abreast, a long way before them. */
const crowd = (): BoatRecord[] => [
  boat(lordRecord().id, lordRecord().n, 800, 4000, { s: 3, ty: 400, tcd: 100 }),
  ...Array.from({ length: 19 }, (_, at) =>
    boat(40 + at, `Crew ${at + 1}`, 560 + 110 * (at % 5), 3650 + 190 * Math.floor(at / 5), { ty: 400, tcd: 100 }),
  ),
];

/**
 * The shift puts two lords on each place: 0 and 1 come first, 2 and 3 second. This shows rows with
 * several names.
 */
const prs = ['Wenzhao', 'Jade Wolf', 'Sun Qiao', 'Ma Dai'].map((n, at) => ({
  i: at,
  r: 1 + (at >> 1),
  n,
  t: 131 + at,
}));
const srs = ['S2 White Horse Ford', 'S3 Red Cliffs'].map((n, at) => ({ r: at + 1, n, t: 128 + at }));
const tl = ['Zhou Jingchao', 'Hua Zikai', 'Jiang Taishan', 'Su Shizhen'].map((n, at) => ({
  tid: at,
  n,
  ic: at + 1,
  s: 2,
}));

/** The server's own answer comes first, and would undo it. */
const race = (body: () => BoatUpdate) => ({
  // The lord's record and the model are read when the delay is over, not when the table is built,
  // because `body` is a function.
  after: () =>
    clock.after(400, () => {
      const model = loadedModel(ControllerConst.Boat);
      // `body` is spread last, so an opening can replace any default, such as `st: 0` for a race
      // that has yet to open, or an empty `tl` for no crews.
      model.updateData({ st: 1, rcd: 0, cd: 250, mn: [0, 1, 0], prs, srs, tl, ...body() });
      // Only openings with boats on the river start the rest of the turn buttons.
      if (body().bl) model.rest('turn');
      // updateData comes first, so that views which redraw on these notices find the new data.
      for (const notice of [
        ProtoType.BOAT_LOAD_RES,
        ProtoType.BOAT_LOAD_PERSONAL_RANK_RES,
        ProtoType.BOAT_LOAD_SERVER_RANK_RES,
      ])
        model.notify(notice);
    }),
});

/**
 * A part after the dot tells apart several states of one view. Entries are either plain arguments
 * for the view or an object with steps to run around its opening.
 */
export const openings: Openings = {
  BoatraceMainView: race(() => ({ mt: [] })),
  'BoatraceMainView.noCrews': race(() => ({ mt: [], tl: [] })),
  'BoatraceMainView.soon': race(() => ({ st: 0, rcd: 95, cd: 0, mt: [], prs: [], srs: [] })),
  'BoatraceMainView.soonCrew': race(() => ({ st: 0, rcd: 95, cd: 0, mt: crew(2), prs: [], srs: [] })),
  'BoatraceMainView.crew': race(() => ({ mt: crew(2) })),
  'BoatraceMainView.running': race(() => ({
    mt: crew(3),
    bl: fleet({ sk: 5, fcds: { 1: 5 } }),
    rl: [{ x: 760, y: 3500 }],
  })),
  'BoatraceMainView.resting': race(() => ({ mt: crew(3), bl: fleet({ fcds: { 3: 5 } }), brl: [{ x: 560, y: 3900 }] })),
  'BoatraceMainView.fleet': race(() => ({ mt: crew(3), bl: crowd() })),
  'BoatraceMainView.rewards': {
    // On the river the other tab stays closed.
    args: () => {
      // Clears the lord's crew and the boats before the arguments are handed over, whatever an
      // earlier opening left in the model.
      loadedModel(ControllerConst.Boat).updateData({ mt: [], bl: [] });
      return [ViewConst.BoatraceRewardView];
    },
    after: race(() => ({ pr: 2, prs: [{ i: lordRecord().id, r: 2, n: '', t: 140 }] })).after,
  },
  BoatraceResultView: [{ f: true, t: 131, pr: 4, sr: 2 }],
  'BoatraceResultView.late': [{ f: false }],
  BoatraceBannerView: [],
};
