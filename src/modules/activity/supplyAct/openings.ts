import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { supplies, tactics } from '#server/modules/activity/timedOffers.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const offer =
  (module: 'SupplyAct' | 'TacticsAct', isBought = false, cd = 5400) =>
  () => {
    const [id, conf] = module === 'SupplyAct' ? [ActivityIds.SUPPLY, supplies] : [ActivityIds.TACTICS, tactics];
    modelOf(ControllerConst[module])?.updateActivityByServer({ id, parVer: 1, conf, cd, isBought });
    return [] as const;
  };

export const openings: Openings = {
  SupplyAct: offer('SupplyAct'),
  'SupplyAct.bought': offer('SupplyAct', true),
  'SupplyAct.over': offer('SupplyAct', false, 0),
  TacticsAct: offer('TacticsAct'),
};
