import { registerClass } from '#engine/classes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { ProsperityRow } from '../config/rows.ts';
import type { ProsperitCitySkin } from './AvatarProsperitySkin.ts';

/** The city as it looks on the map at one level of prosperity. */
export class ProsperitCityRender extends rowOf<typeof ProsperitCitySkin, ProsperityRow>('ProsperitCitySkin') {
  protected override dataChanged(): void {
    this.cityImg.source = this.data.cityicon;
  }
}

registerClass('ProsperitCityRender', ProsperitCityRender);
