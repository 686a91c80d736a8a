import { ProtoType } from '#framework/ids/ProtoType.ts';
import { showServerTip } from '#framework/net/showServerTip.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { AllianceContestModel } from './AllianceContestModel.ts';
import type { AllianceContestVo } from './AllianceContestVo.ts';
import type { AllianceContestBody } from './messages.ts';

/** The server does not give the reward, and tells why the event looks otherwise now. */
const refusedWithNews = 534;

/** Base of the proxies of contests between alliances. */
export class AllianceContestProxy<
  Model extends AllianceContestModel<AllianceContestVo>,
> extends ActivityBaseProxy<Model> {
  claimPlaceBy(name: 'UNIONGLORY' | 'UNIONSTRENGTH' | 'UNION_ACT_RANK') {
    return this.request(
      `${name}_REQ`,
      {},
      (update, key) => this.merge(update, key),
      (state, reply) => {
        showServerTip(reply);
        if (state === refusedWithNews) this.merge((reply.body ?? {}) as AllianceContestBody, ProtoType[`${name}_RES`]);
      },
    );
  }
}
