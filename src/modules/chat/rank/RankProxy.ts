import { BaseProxy } from '#framework/BaseProxy.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { showServerTip } from '#framework/net/showServerTip.ts';
import type { RankController } from './RankController.ts';

export class RankProxy extends BaseProxy<RankController> {
  /** `isRepeated`: a timer asks, so a refusal is not told, and what is known stays. */
  look = (type: number, size = 20, isRepeated = false, event?: number): void => {
    const currPage = this.model.nextPage(type);
    if (currPage === undefined) return;
    const request: ServerRequest = this.requestAlways(
      'RANK_LOOK_REQ',
      { type, currPage, size, ...(event && { act: event }) },
      (page, key) => {
        if (request !== this.model.latest) return;
        this.model.addPage(page ?? {});
        this.model.notify(key);
      },
      (_state, reply) => {
        if (request !== this.model.latest || isRepeated) return;
        showServerTip(reply);
        this.model.refuse();
        this.model.notify(ProtoType.RANK_LOOK_RES);
      },
    );
    this.model.latest = request;
  };
}
