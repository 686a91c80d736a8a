import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { testReady } from '#tests/support/deeds/testReady.ts';
import { loadedModel } from '#tests/support/models.ts';
import { takeApart } from './bag/gear/room.ts';
import type { ShopUpdate } from './shop/messages.ts';

const shop = () => loadedModel(ControllerConst.Shop);
const hears = (update: ShopUpdate) => () => shop().udpateShopData(update);
const workshop = (isCreated: boolean) => () =>
  Object.assign(loadedModel(ControllerConst.Build).getBuildDataById(BuildId.SMELTERY) ?? {}, { isCreated });

testReady('mid', {
  'take gear apart': [() => takeApart(0), {}, workshop(true), workshop(false)],
  'see other wares of the night market': [() => shop().getRefreshCost() === 200, {}, hears({ r: 4 }), hears({ r: 5 })],
  'be told of a night market that he has not seen': [
    () => shop().isNeedRefreshRed(),
    {},
    hears({ io: 1, red: 1 }),
    hears({ io: 0 }),
    hears({ red: 0 }),
  ],
  'ask for the next wares': [() => shop().isNeedRefresh(), {}, hears({ cd: 0 }), hears({ cd: 1 }), hears({ cd: -1 })],
});
