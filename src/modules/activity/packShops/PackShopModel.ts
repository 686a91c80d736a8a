import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import type { PackShopVo } from './PackShopVo.ts';

/** Model of an event that sells packs from a table: a free one waits to be taken. */
export abstract class PackShopModel<Vo extends PackShopVo> extends ActivityBaseModel<Vo> {
  protected override getTodo(): number {
    return this.actData?.freePacks ?? 0;
  }
}
