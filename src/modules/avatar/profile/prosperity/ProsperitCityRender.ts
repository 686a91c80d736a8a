import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { ProsperityRow } from '../config/rows.ts';
import { ProsperitCitySkin } from './ProsperitCitySkin.ts';

/** The city as it looks on the map at one level of prosperity. */
export class ProsperitCityRender extends rowOf(ProsperitCitySkin)<ProsperityRow> {
  protected override dataChanged(): void {
    this.cityImg.source = this.data.cityicon;
  }
}
