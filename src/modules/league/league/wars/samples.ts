import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { WarArmyRecord, WarRecord } from '#modules/world/world/records/wire.ts';
import { CityWarType } from '#modules/world/world/WorldConst.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import { getLeague } from '../myLeague.ts';

/** Made-up wars for the gallery and for tests. */

const lord = () => modelOf(ControllerConst.Avatar)?.getAvatarInfo();

export const sampleArmy = (aid: number, more: Partial<WarArmyRecord> = {}): WarArmyRecord => ({
  aid,
  name: ['Quiet Strings', 'Silver Lion', 'Old Bow'][aid % 3] ?? '',
  lv: 34,
  ic: 1 + (aid % 6),
  wid: 1,
  taskId: 7000 + aid,
  tsc: 184_000 + aid,
  state: TaskState.waitbattle,
  ...more,
});

export const ownArmyInWar = (more: Partial<WarArmyRecord> = {}): WarArmyRecord =>
  sampleArmy(lord()?.id ?? 0, { name: lord()?.n ?? '', lv: lord()?.lv ?? 1, ...more });

/** An attack of one army: by the alliance, or against it. */
export const sampleAttack = (wid: number, attacks: boolean, more: Partial<WarRecord> = {}): WarRecord => {
  const ours = getLeague()?.id ?? 0;
  return {
    wid,
    t: CityWarType.Single,
    tt: WorldTaskType.city,
    ws: 0,
    cd: 90 + wid,
    tcd: 240,
    sid: 901,
    sn: 'Quiet Strings',
    slv: 34,
    sa: 2,
    sat: 1,
    sl: attacks ? ours : 78,
    sC: attacks ? 'Jade River' : 'Iron Claw',
    sx: 300,
    sy: 310,
    did: 902,
    dn: 'Black Sail',
    dlv: 31,
    da: 4,
    dat: 1,
    dC: attacks ? 'Iron Claw' : 'Jade River',
    tx: 312,
    ty: 318,
    plv: 4,
    ...more,
  };
};

/** A rally that gathers for a chief of rebels, or against a city of the alliance. */
export const sampleRally = (wid: number, attacks: boolean, more: Partial<WarRecord> = {}): WarRecord => ({
  ...sampleAttack(wid, attacks),
  t: CityWarType.Combin,
  ws: 1,
  swms: [sampleArmy(901), sampleArmy(904)],
  sgn: 6,
  dgn: 6,
  ...(attacks && {
    tt: WorldTaskType.rebelboss,
    tid: 2,
    did: 0,
    dn: 'Rebel Chief',
    dlv: 12,
    dC: '',
    et: 60,
    dot: { t: ViewDotType.rebelBoss, x: 312, y: 318, tid: 2 },
  }),
  ...more,
});
