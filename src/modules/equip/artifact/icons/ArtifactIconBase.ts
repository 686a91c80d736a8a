import type { Drop } from '#common/items/drops.ts';
import { ArtifactVo } from '../ArtifactVo.ts';
import { ArtifactSquare } from './ArtifactSquare.ts';

/** The square icon of an artifact, or of an item by which artifacts grow. */
export class ArtifactIconBase extends ArtifactSquare {
  setData(value: ArtifactVo | Drop | undefined): void {
    if (value) this.update(value);
  }

  update(value: ArtifactVo | Drop, hidesGlow = false): void {
    if (value instanceof ArtifactVo) this.draw(value.i, value, hidesGlow);
    else this.draw(value.id, undefined, hidesGlow);
  }
}
