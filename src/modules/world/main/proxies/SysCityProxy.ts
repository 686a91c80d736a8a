import { ItemUtils } from '#common/items/ItemUtils.ts';
import { say } from '#common/tips/say.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import type { SysCityWarReportType } from '../../world/WorldEnums.ts';
import { WorldUtils } from '../../world/WorldUtils.ts';
import type { WorldController } from '../WorldController.ts';

/** The war for the system cities. */
export class SysCityProxy extends BaseProxy<WorldController> {
  constructor(controller: WorldController) {
    super(controller);
    this.listen('WORLD_CITYWARACT_PUSH', (war, key) => {
      this.model.loadCityActOpen(war);
      this.model.notify(key, war.cid);
    });
    this.listen(['WORLD_CITYBGLOAD_RES', 'WORLD_BATTLEGROUND_PUSH'], (battleground, key) => {
      this.model.cityBgLoadRes(battleground);
      this.model.notify(key);
    });
    this.listen('WORLD_CITYREPORTLOAD_RES', (reports, key) => {
      this.model.cityReportLoadRes(reports);
      this.model.notify(key);
    });
    this.listen('WORLDCITY_REPLAY_PUSH', (news) => this.model.cityReplayPush(news));
    this.listenInAnyState('CITY_NPC_PUSH', (wave, key) => {
      this.model.addCityNpcPush(wave);
      this.model.notify(key, wave.cid);
    });
    this.listenInAnyState('CITY_KILL_PUSH', ({ kn }) => {
      if (WorldUtils.getWorldView()) say(3475, kn);
    });
  }

  sendCityActLoadReq = () =>
    this.requestAlways('WORLD_CITYACTLOAD_REQ', {}, (war, key) => {
      this.model.loadCityActOpen(war);
      this.model.notify(key);
    });

  worldCityDataReq = () =>
    this.requestAlways('WORLD_CITYDATA_REQ', {}, ({ oris }, key) => {
      this.model.updateWorldCityData(oris);
      this.model.notify(key);
    });

  sendCityBgLoadReq = (cityId: number) => this.requestAlways('WORLD_CITYBGLOAD_REQ', { cityId });
  sendCityReportLoadReq = (c: SysCityWarReportType, count: number, size: number) =>
    this.requestAlways('WORLD_CITYREPORTLOAD_REQ', { c, count, size });
  worldCityReportShareReq = (rid: number, c: 1 | 2) =>
    this.request('WORLD_CITYREPORTSHARE_REQ', { rid, c }, () => say(c === 1 ? 7453 : 7454));

  sendCityOuitReq = (code: 1 | 2, cityId?: number) => {
    if (code === 1) this.model.delCityWarReport();
    else this.model.delBgLoadRes();
    return this.requestAlways('WORLD_CITYQUIT_REQ', { code, cityId });
  };

  sendCityGetRewardReq = (type: number) =>
    this.request('WORLD_CITYGETREWARD_REQ', { type }, ({ ob }, key) => {
      ItemUtils.showItems(ob);
      this.model.setRankRewardIsGot(type);
      this.model.notify(key);
    });
}
