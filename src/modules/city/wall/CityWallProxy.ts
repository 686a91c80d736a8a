import { say } from '#common/tips/say.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import type { MessageKey } from '#framework/net/Messages.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import type { CityWallController } from './CityWallController.ts';
import { CityWallUtil } from './CityWallUtil.ts';
import type { WallUpdate } from './messages.ts';

type Key = MessageKey<'BUILD_CASTLEWALL_UPDATE_PUSH'>;

/** What the wall asks of the server, and what its answers do. */
export class CityWallProxy extends BaseProxy<CityWallController> {
  constructor(controller: CityWallController) {
    super(controller);
    this.listen(
      [
        'BUILD_LOAD_CASTLE_RES',
        'BUILD_DEF_SWITCH_RES',
        'BUILD_TRAP_SWITCH_RES',
        'BUILD_TRAP_PROD_CANCEL_RES',
        'BUILD_TRAP_PROD_ACC_RES',
        'BUILD_SET_DEFENDER_RES',
        'BUILD_DEF_ORDER_RES',
        'BUILD_TRAP_PROD_FI_RES',
        'BUILD_CASTLEWALL_UPDATE_PUSH',
      ],
      (update, key) => this.refreshData(update, key as Key),
    );
    this.listen('BUILD_TRAP_GET_RES', (update, key) => this.trapsFetched(update, key as Key));
    this.listen('BUILD_GARRISON_REPATRIATE_RES');
  }

  loadCityWall = () => this.requestAlways('BUILD_LOAD_CASTLE_REQ', {}).done();
  defSwitchReq = (st: 0 | 1) => this.request('BUILD_DEF_SWITCH_REQ', { st });
  trapSwitchReq = (st: 0 | 1) => this.request('BUILD_TRAP_SWITCH_REQ', { st });

  trapMakeReq = (t: number, n: number, ct: 1 | 2) =>
    this.request('BUILD_PRODUCE_TRAP_REQ', { t, n, ct }, (update, key) => {
      this.model.refreshDatasByService(update);
      this.model.notify(key, { type: t, num: n, costType: ct });
      if (ct === 1) say(3951);
    });

  trapGetReq = (uid: number) => this.request('BUILD_TRAP_GET_REQ', { uid });
  trapProdCancelReq = (n: number) => this.request('BUILD_TRAP_PROD_CANCEL_REQ', { n });
  trapProdSpeedReq = (t: number, it?: number, n?: number) =>
    this.request('BUILD_TRAP_PROD_ACC_REQ', t === 1 ? { t } : { t, it, n });
  trapCompleteReq = () => this.requestSilently('BUILD_TRAP_PROD_FI_REQ', {});

  setDefendReq = (hids?: string, trps = '') =>
    hids === undefined
      ? this.request('BUILD_SET_DEFENDER_REQ', {}, () => say(3718))
      : this.request('BUILD_SET_DEFENDER_REQ', { hids, trps });
  defOrderReq = (rl: number, or?: string) =>
    this.request('BUILD_DEF_ORDER_REQ', or === undefined ? { rl } : { rl, or });
  garrisonRepatrReq = (uid: number) => this.request('BUILD_GARRISON_REPATRIATE_REQ', { uid });

  private refreshData(update: WallUpdate, key: Key): void {
    this.model.refreshDatasByService(update);
    this.model.notify(key);
  }

  /** The server does not say which traps they were. */
  private trapsFetched(update: WallUpdate, key: Key): void {
    const ready = this.model.getCwvo().getTrapMakeQueVoCanGet();
    if (ready) say(3950, BuildConfig.trap[CityWallUtil.getMakeTrapId(ready.trapType)]?.name, ready.trapNum);
    this.refreshData(update, key);
  }
}
