import { DateUtils } from '#common/time/DateUtils.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { crew, formation, monsters } from '#tests/support/sampleFormations.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { PirateVo } from './PirateVo.ts';

const crews = () =>
  [1, 2, 3, 4, 5].map((id) => ({
    id,
    mod: 60_020 + Math.min(3, Math.ceil(id / 2)),
    rk: Math.min(3, Math.ceil(id / 2)),
    bt: id === 4 ? 1 : 0,
    mst: crew(),
  }));

/** As if pirates lay at the wharf, whatever lies there now. */
function pirates(): [] {
  const model = modelOf(ControllerConst.Ship);
  if (model?.pv.length) return [];
  model?.refreshShipData({ st: 1, ty: 2, pv: crews(), t: DateUtils.getTime() + 600_000 });
  return [];
}

export const openings: Openings = {
  'Embattle.PIRATE': formation('PIRATE', () => ({
    pirateData: { id: 3, mod: monsters, mst: crew(), mstID: crew().map(({ bid }) => bid) },
  })),
  PirateView: pirates,
  PirateAttack: () => {
    pirates();
    return [modelOf(ControllerConst.Ship)?.pv[1] ?? new PirateVo({})];
  },
};
