/*
 * Prepares sample states in which the device views can be opened for the gallery. Each entry is
 * keyed by a view's name, with an optional variant after the dot, and yields the arguments for
 * open. Most fill the shared Devices model first through equip, so entries overwrite one another's
 * state and each has to set up what it needs.
 */
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BookCategory } from '#modules/equip/book/BookConst.ts';
import { devices as D, deviceShard } from '#resource/tables/src/ids/index.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { DetailType, DevicesUpType } from './DevicesConst.ts';
import type { DevicesModel } from './DevicesModel.ts';
import type { DevicesVo } from './DevicesVo.ts';

const { DevicesPackView, DevicesRecView } = ViewConst;
const { Strength, Star } = DevicesUpType;

const yard = () => modelOf(ControllerConst.Devices) as DevicesModel;
/**
 * The order matters: equip takes the first ones, so a count of 3 wears the first three, and six is
 * the most it can wear.
 */
const kinds = [D.stoneThrower, D.cloudLadder, D.woodenOx, D.starCompass, D.signalBell, D.thunderCart];

/** A Device Yard of that level, with so many devices in its slots and as many to spare. */
function equip(level: number, count: number, lv = 10, slv = 2): DevicesVo {
  const building = modelOf(ControllerConst.Build)?.getBuildDataById(BuildId.DEVICES);
  if (building) assign(building, { level });
  const worn = kinds.slice(0, count).map((tid, at) => ({ tid, uuid: `w${at}`, lv, slv, on: true }));
  // Always the first five kinds, untouched at level 0, whatever the count of worn ones. The prefix
  // keeps their uuids apart from the worn.
  const spare = kinds.slice(0, 5).map((tid, at) => ({ tid, uuid: `s${at}`, lv: 0, slv: 0, on: false }));
  // Emptied first because an update brings only new or changed devices; those of an earlier entry
  // would otherwise remain.
  yard().dsObjVo = {};
  // Slots count from 1, so two worn devices give { 1: 'w0', 2: 'w1' }.
  yard().updateData({ ds: [...worn, ...spare], loc: Object.fromEntries(worn.map(({ uuid }, at) => [at + 1, uuid])) });
  // Hands back the device in the first slot, or the first spare one when none is worn.
  return (worn[0] ? yard().wornIn(1) : yard().getPackList()[0]) as DevicesVo;
}
/**
 * Returns a function, so the model is filled when the entry is opened and not while this table is
 * being built.
 */
const slots = (level: number, count: number) => (): [] => {
  equip(level, count);
  return [];
};

export const openings: Openings = {
  DevicesMainView: slots(1, 1),
  'DevicesMainView.two': slots(4, 1),
  'DevicesMainView.three': slots(8, 3),
  'DevicesMainView.four': slots(12, 2),
  'DevicesMainView.five': slots(16, 5),
  'DevicesMainView.six': slots(20, 6),
  'DevicesMainView.none': slots(4, 0),
  'DevicesMainView.bag'() {
    equip(8, 2);
    return [DevicesPackView];
  },
  'DevicesMainView.emptyBag'() {
    yard().dsObjVo = {};
    yard().updateData({ loc: {} });
    yard().delDevices([]);
    return [DevicesPackView];
  },
  'DevicesMainView.pieces': {
    // Gives the six kinds 5, 20, 35, 50, 65 and 80 pieces, so that the counts differ.
    args() {
      modelOf(ControllerConst.Pack)?.refreshItemsData(
        kinds.map((tid, at) => ({ id: deviceShard(tid), c: 15 * at + 5 })),
      );
      return [DevicesPackView];
    },
    // The tabs exist only once the view is open, hence a step of its own. The change is emitted by
    // hand so that the listeners follow the selection.
    after() {
      const tabs = App.ViewManager.getOpenView(DevicesPackView)?.storeTabs;
      tabs?.openSeclect(BookCategory.BookPiece);
      tabs?.emit('change');
    },
  },
  'DevicesMainView.free'() {
    equip(20, 3);
    return [DevicesRecView];
  },
  // The slot given as pos is 1 because equip returns the device worn there.
  DevicesDetailView: () => [{ vo: equip(20, 3), type: DetailType.Main, pos: 1, showBtn: true }],
  'DevicesDetailView.wear': () => [{ vo: equip(20, 0), type: DetailType.Wear, pos: 1, showBtn: true }],
  'DevicesDetailView.shared': () => [{ vo: equip(20, 0), isShare: true }],
  DevicesMyView() {
    equip(8, 2);
    return [3];
  },
  'DevicesMyView.empty'() {
    yard().dsObjVo = {};
    yard().updateData({ loc: {} });
    yard().delDevices([]);
    return [3];
  },
  DevicesUpgradeView: () => [{ vo: equip(20, 3), type: Strength }],
  'DevicesUpgradeView.top': () => [{ vo: equip(20, 3, 30, 5), type: Strength }],
  'DevicesUpgradeView.star': () => [{ vo: equip(20, 3), type: Star }],
  'DevicesUpgradeView.fullStars': () => [{ vo: equip(20, 3, 30, 5), type: Star }],
  // Takes the device itself, not an object around it. With equip's default of 2 stars the view
  // shows one star becoming two.
  DevicesUpSuccView: () => [equip(20, 3)],
  DevicesComposeView: [deviceShard(D.starCompass)],
  DevicesSuitView() {
    equip(20, 4, 15, 3);
    return [];
  },
  'DevicesMainView.waiting'() {
    // The wait is in milliseconds: 5,000,000 is 83 minutes and 20 seconds.
    equip(20, 3);
    yard().updateData({ cd: 5_000_000, ft: 2 });
    return [DevicesRecView];
  },
};
