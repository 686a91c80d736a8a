import { registerClass } from '#engine/classes.ts';
import { UIEffects } from './UIEffects.ts';

/** Skeletal effects: `App.SkeletonUtils.addUIEffect(this.box, 'plix_qhcg_s1_001', 40, 40, 1)`. */
export class SkeletonUtils extends UIEffects {
  protected readonly animation = 'bf';

  /** Frees what nobody holds, however recently it was used. */
  destroyRes(): void {
    for (const [name, factory] of this.mcFactoryList) if (!this.refList.get(name)) this.forget(factory);
  }
}

registerClass('SkeletonUtils', SkeletonUtils);
