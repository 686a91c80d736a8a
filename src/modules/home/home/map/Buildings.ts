import { START_SUBURB_CELL } from '#framework/ids/BuildCell.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import { type CityLayers, HomeBuild } from '../building/HomeBuild.ts';

/** Buildings that come with events, and never stand on the map. */
const unseen: readonly number[] = [BuildId.BEAST, BuildId.SMITHY];

/** All buildings on the map, by their places. */
export class Buildings {
  private readonly sprites = new Map<number, HomeBuild>();

  constructor(layers: CityLayers, tapped: () => void) {
    const city = modelOfCity();
    const buildings: BuildVo[] = [
      ...Object.values(city.getAllBuilds()).filter(({ id }) => !unseen.includes(id)),
      ...Object.values(city.getAllSuburbBuilds()),
    ];
    const depth = ({ showData }: BuildVo) => showData?.at[1] ?? 0;
    for (const building of buildings.sort((a, b) => depth(a) - depth(b))) {
      const { showData, location } = building;
      if (showData) this.sprites.set(location, new HomeBuild(building, showData, layers, tapped));
    }
  }

  at(place: number): HomeBuild | undefined {
    return this.sprites.get(place);
  }

  get all(): Iterable<HomeBuild> {
    return this.sprites.values();
  }

  get places(): Iterable<number> {
    return this.sprites.keys();
  }

  refresh(places = this.places): void {
    // After a lost connection the city stands as it was until the server has told of it.
    if (modelOfCity().getBuildNowLv(BuildId.PALACE) === 0) return;
    for (const place of places) this.at(place)?.updateViews();
  }

  /** The tutorial points at the lowest quarry. */
  pointAtQuarry(): void {
    const place = modelOfCity().getTopLvRockBuildCell();
    for (const sprite of this.all) {
      if (sprite.location > START_SUBURB_CELL) sprite.setNewGuideFingerByTopRock(sprite.location === place);
    }
  }
}
