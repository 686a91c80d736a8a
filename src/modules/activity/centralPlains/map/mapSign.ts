import { frame } from '#engine/layout/furniture/place.ts';
import type { Place } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';

/** A line over the map, on a plate: trees and soldiers are behind it. */
export const mapSign = <const Name extends string, const Text extends string>(name: Name, text: Text, place: Place) =>
  group(
    name,
    { ...place, touchEnabled: false, visible: false },
    frame('ui/plate'),
    label(text, { left: 4, right: 4, top: 0, bottom: 2, look: 'night c b' }),
  );
