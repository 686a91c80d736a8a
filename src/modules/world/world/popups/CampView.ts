/*
 * Sets up the rebel popup for camps; its own values follow the spread of rebelsOfTheWorld and so
 * replace any of the same name.
 */
import { SearchCategory } from '#framework/ids/SearchCategory.ts';
import { WorldConfig } from '../WorldConfig.ts';
import { RebelView, rebelsOfTheWorld } from './RebelView.ts';

/** A stockade of rebels, which takes a rally. */
export class CampView extends RebelView {
  protected override readonly foe = {
    ...rebelsOfTheWorld,
    rowOf: WorldConfig.getCamp,
    search: SearchCategory.nm_rebel,
    isRally: true,
    hasTen: false,
    isNamed: true as const,
  };
}
