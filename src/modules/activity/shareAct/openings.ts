/*
 * Prepares gallery samples of the share event: the invitation, the tabs with and without a waiting
 * red pack, and a list of friends. Each sample lays its own fields over common ones, and the model
 * is changed so that later answers cannot undo them.
 */
import { FunctionID } from '#boot/platform/FunctionID.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { channelEvent } from '#tests/support/eventState.ts';
import { loadedModel } from '#tests/support/models.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { ShareActModel } from './ShareActModel.ts';

/** So the server tells it, too, when the page asks for the friends. */
const share =
  (body: object, tab: number = ViewConst.ShareActDaily) =>
  () => {
    const model = loadedModel(ControllerConst.ShareAct);
    // `body` comes last, so `acs: 0` replaces the 6 and brings up the invitation instead of the
    // tabs.
    const told = { evs: 1, acs: 6, actk: [1], cd: 50, ...body };
    // Replaced on this one model; the prototype's method still does the work. `told` is spread
    // over the news and wins, while an undefined update is passed on as it is.
    model.updateActivityByServer = (news) =>
      ShareActModel.prototype.updateActivityByServer.call(model, news && { ...news, ...told });
    return channelEvent(FunctionID.SHARE, ActivityIds.SHARE_ACT, told, tab)();
  };
const friend = (acc: string, lv: number, img: string) => ({ acc, n: acc, lv, img });
/**
 * The friend without an entry in `itk` counts as one for whom nothing was claimed, since
 * `updateData` falls back to an empty list.
 */
const friends = {
  inv: [
    friend('Zheng Taihao', 12, 'hero/officer-3'),
    friend('Lady Yun', 3, 'hero/officer-8'),
    friend('Old Bow', 35, 'hero/officer-5'),
  ],
  itk: [
    { acc: 'Zheng Taihao', has: [5] },
    { acc: 'Old Bow', has: [5, 10, 20, 30] },
  ],
};
const red = [{ id: 1, n: 'Zheng Taihao', img: 'hero/officer-3', m: 15 }];
const { ShareActAcc, ShareActInvite, ShareActRedPack, ShareActShop } = ViewConst;

export const openings: Openings = {
  ShareAct: share({}),
  'ShareAct.invitation': share({ acs: 0 }),
  'ShareAct.all': share({}, ShareActAcc),
  'ShareAct.friends': share(friends, ShareActInvite),
  'ShareAct.envelope': share({ red, ra: 45, is: 3 }, ShareActRedPack),
  'ShareAct.noEnvelope': share({ red: [] }, ShareActRedPack),
  'ShareAct.shop': share({}, ShareActShop),
  ShareActTestUse: [],
};
