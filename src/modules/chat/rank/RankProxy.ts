import { registerClass } from '#engine/classes.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { showServerTip } from '#framework/net/showServerTip.ts';
import type { RankController } from './RankController.ts';

export class RankProxy extends BaseProxy<RankController> {
  /** Only its reply counts: else a quick change of tabs mixes two lists, and a page asked for twice stands twice. */
  private latest: ServerRequest | undefined;

  look = (type: number, size = 20): void => {
    if (this.model.tp !== -1 && this.model.tp !== type) this.model.clearRankInfo();
    const currPage = Math.max(0, this.model.currPage) + 1;
    if (this.model.allPage !== -1 && currPage > this.model.allPage) return;
    const request: ServerRequest = this.requestAlways(
      'RANK_LOOK_REQ',
      { type, currPage, size },
      (page, key) => {
        // A later page alone is no list: its screen has closed meanwhile.
        if (request !== this.latest || (currPage > 1 && this.model.tp === -1)) return;
        this.model.addPage(page ?? {});
        this.model.notify(key);
      },
      (_state, reply) => {
        if (request !== this.latest) return;
        showServerTip(reply);
        this.model.clearRankInfo();
        this.model.notify(ProtoType.RANK_LOOK_RES);
      },
    );
    this.latest = request;
  };
}

registerClass('RankProxy', RankProxy);
