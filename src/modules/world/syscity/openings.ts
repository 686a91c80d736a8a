import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import { lordRecord } from '#tests/support/models.ts';
import { sampleBattle } from '#tests/support/sampleReports.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { otherAlliance, systemCity } from '../menus/samples.ts';
import { worldModel } from '../world/neighbours.ts';
import { ArmyInfo } from '../world/records/CityBattleGround.ts';
import { ViewDotMsg } from '../world/records/ViewDotMsg.ts';
import type { BattlegroundArmy, DotRecord } from '../world/records/wire.ts';
import { WorldConfig } from '../world/WorldConfig.ts';
import { SysCityWarReportType, SysCityWarState } from '../world/WorldEnums.ts';

const city = (id: number, more: Partial<DotRecord> = {}): [ViewDotMsg] => [new ViewDotMsg(systemCity(id, more), 0)];

const army = (aid: number, name: string): BattlegroundArmy => ({
  aid,
  name,
  ic: 20001,
  taskUUID: aid,
  atrps: 12_500,
  hs: [
    { id: 20001, lv: 38, hp: 4100, hpMax: 5000 },
    { id: 20008, lv: 36, hp: 900, hpMax: 4600 },
  ],
});

const county = () => Object.values(WorldConfig.city).find(({ prefect }) => prefect !== 1)?.id ?? 0;

export const openings: Openings = {
  SysCityDetail: () => city(5),
  'SysCityDetail.held': () => city(county(), { fc: 0, nps: 0, d: 9000, ...otherAlliance }),
  SysCityWar: () => city(5),
  'SysCityWar.armies': {
    args: () => city(5),
    after() {
      const armys = [army(900, 'Wenzhao'), army(lordRecord().id, lordRecord().n)];
      worldModel().cityBgLoadRes({ cid: 5, nps: 0, d: 41_000, cd: 900, ztrps: 25_000, armys });
      worldModel().notify(ProtoType.WORLD_BATTLEGROUND_PUSH);
    },
  },
  SysCityWarActivity: [],
  'SysCityWarActivity.noReports': [ViewConst.SysCityWarActivityReport],
  'SysCityWarActivity.reports': {
    args: [ViewConst.SysCityWarActivityReport],
    after() {
      const rvos = [true, false].map((isWon, id) => sampleBattle(RpTargetType.SYSCITYWAR, isWon, { id }));
      worldModel().cityReportLoadRes({ t: SysCityWarReportType.ALL, rvos });
      worldModel().notify(ProtoType.WORLD_CITYREPORTLOAD_RES);
    },
  },
  'SysCityWarActivity.ranks': [ViewConst.SysCityWarActivityRank],
  'SysCityWarActivity.awards': [ViewConst.SysCityWarActivityAward],
  'SysCityWarActivity.afterTheWar'() {
    worldModel().loadCityActOpen({ s: SysCityWarState.preview, cd: 0, prs: 1 });
    return [ViewConst.SysCityWarActivityAward];
  },
  SysCityWarArmy: () => [new ArmyInfo(army(900, 'Wenzhao'))],
};
