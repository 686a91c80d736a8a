import { PackArtifactSort } from '#framework/ids/PackArtifactSort.ts';
import { PackEquipSort } from '#framework/ids/PackEquipSort.ts';

/** An order in which gear or relics can stand, as the menu offers it. */
interface SortOption<Sort> {
  readonly name: number;
  readonly down: Sort;
  readonly up: Sort;
  /** The order is the same both ways, so it has no arrow. */
  readonly hasNoArrow?: boolean;
}

const gear = PackEquipSort;
const relics = PackArtifactSort;

/** Orders for gear, and for relics. Their names are ids of texts. */
export const sortOptions: readonly [readonly SortOption<PackEquipSort>[], readonly SortOption<PackArtifactSort>[]] = [
  [
    { name: 10639, down: gear.GET_DOWN, up: gear.GET_UP },
    { name: 10640, down: gear.QUALITY_DOWN, up: gear.QUALITY_UP },
    { name: 10641, down: gear.STRENGTH_DOWN, up: gear.STRENGTH_UP },
    { name: 10642, down: gear.SUIT_DOWN, up: gear.SUIT_UP, hasNoArrow: true },
  ],
  [
    { name: 4022, down: relics.BREACH_DOWN, up: relics.BREACH_UP },
    { name: 10639, down: relics.GET_DOWN, up: relics.GET_UP },
    { name: 10640, down: relics.QUALITY_DOWN, up: relics.QUALITY_UP },
    { name: 10641, down: relics.STRENGTH_DOWN, up: relics.STRENGTH_UP },
  ],
];
