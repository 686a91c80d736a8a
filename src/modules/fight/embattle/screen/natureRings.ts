import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import { HeroUtils } from '#modules/hero/hero/HeroUtils.ts';

const sized = (source: string, width: number, height = width): Image => assign(new Image(source), { width, height });

/** A line of pictures for each ring of natures: each beats the next, and the last is the first again. */
export function natureRings(): Group[] {
  const left = new Set(Object.keys(HeroConfig.nature).map(Number));
  const rings: Group[] = [];
  for (const first of left) {
    const ring = assign(new Group(), { flow: 'row', cross: 'center', gap: 6 } as const);
    let nature = first;
    for (; left.delete(nature); nature = Number(HeroConfig.nature[nature]?.restrain)) {
      ring.add(sized(HeroUtils.getNatureImg(nature), 32));
      ring.add(sized('ui/becomes', 22));
    }
    ring.add(sized(HeroUtils.getNatureImg(nature), 32));
    rings.push(ring);
  }
  return rings;
}
