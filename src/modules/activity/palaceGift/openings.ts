/*
 * Puts three pack windows into chosen states for the gallery by feeding a body to the model of
 * each, as if the server had sent it.
 */
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import type { GiftPackBody } from '../offers/GiftPackVo.ts';

/**
 * `body` is spread last, so its fields win: `{ cd: -1 }` replaces 5400, while `buys` and `tid`
 * keep their defaults.
 */
const pack =
  (module: 'PalaceGift' | 'LupGift' | 'DcpGift', body: GiftPackBody = {}) =>
  () => {
    modelOf(ControllerConst[module])?.updateActivityByServer({ buys: [], cd: 5400, tid: 3, ...body });
    return [] as const;
  };

export const openings: Openings = {
  PalaceGiftView: pack('PalaceGift'),
  'PalaceGiftView.over': pack('PalaceGift', { cd: -1 }),
  LupGiftView: pack('LupGift'),
  'LupGiftView.bought': pack('LupGift', { buys: [3] }),
  DcpGiftView: pack('DcpGift'),
};
