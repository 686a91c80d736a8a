import { assign } from '#engine/assign.ts';
import { Image } from '#engine/display/Image.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';
import { CityKind } from '#framework/ids/CityKind.ts';
import type { HeldCity } from '../../main/model/SysCityWar.ts';
import { land, placeOnLand } from '../../navigation/atlas/land.ts';
import { isOwn } from '../../world/records/heldCities.ts';
import { WorldConfig } from '../../world/WorldConfig.ts';

/** The part of the land where the cities are. */
const [left, top, width] = [160, 270, 1600];
const scale = 564 / width;

const WarMapSkin = skin(
  { width: 564, height: 190 },
  group(
    { ...whole, clip: true, clipCorner: 8 },
    image({ source: 'world_land_jpg', at: [-left * scale, -top * scale, land.width * scale, land.height * scale] }),
    group('flagGp', { ...whole, touchEnabled: false }),
  ),
);

/** Who holds what in the war: green is the own alliance, red another, white nobody. */
class WarMap extends withSkin(Component, WarMapSkin) {
  show(cities: readonly HeldCity[]): void {
    this.make();
    for (const flag of [...this.flagGp.children]) flag.destroy();
    for (const city of cities) {
      const middle = WorldConfig.getCityMapPos(city.id);
      if (!middle) continue;
      const { x, y } = placeOnLand(middle);
      const side = city.kind === CityKind.ming ? 28 : 20;
      const colour = city.ln ? (isOwn(city) ? 'green' : 'red') : 'white';
      const flag = assign(new Image(`emblem/banner-${colour}`), { width: side, height: side });
      this.flagGp.add(assign(flag, { left: (x - left) * scale - side / 2, top: (y - top) * scale - side }));
    }
  }
}

export const warMap = leaf<WarMap>(WarMap);
