import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';

const { PalaceGift, LupGift, DcpGift, SupplyAct, TacticsAct } = ControllerConst;

function packTime(module: typeof PalaceGift | typeof LupGift | typeof DcpGift): number {
  const pack = modelOf(module)?.actData;
  const gift = pack?.getPalaceGiftData();
  return pack && gift && !pack.isBuy(gift.taskid) ? pack.getTimeCd() : 0;
}

function offerTime(module: typeof SupplyAct | typeof TacticsAct): number {
  const offer = modelOf(module)?.actData;
  return offer && !offer.isBought && offer.isShowActIcon !== false ? offer.getActivateCD() : 0;
}

/** The limited packs, which share one sign on the home screen: how many seconds each is still on offer. */
const packs: Readonly<Record<number, () => number>> = {
  [ActivityIds.PALACE_GIFT]: () => packTime(PalaceGift),
  [ActivityIds.Lup]: () => packTime(LupGift),
  [ActivityIds.Dcp]: () => packTime(DcpGift),
  [ActivityIds.SUPPLY]: () => offerTime(SupplyAct),
  [ActivityIds.TACTICS]: () => offerTime(TacticsAct),
};

export const isLimitedPack = (event: number): boolean => event in packs;

/** 0 for a pack that is bought, not offered, or over. */
export const secondsOnOffer = (event: number): number => Math.max(0, packs[event]?.() ?? 0);

/** Seconds until the first of the packs on offer ends; nothing if there is none. */
export function firstToEnd(): number | undefined {
  const times = Object.values(packs)
    .map((time) => time())
    .filter((time) => time > 0);
  return times.length > 0 ? Math.min(...times) : undefined;
}
