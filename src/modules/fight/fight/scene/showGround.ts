import { afterimage } from '#engine/display/Afterimage.ts';
import type { PartsOf } from '#engine/layout/node.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import type { FightViewSkin } from './FightViewSkin.ts';
import { isWindowWide } from './WideGround.ts';

/** Shows a battleground. In a wide window its middle waits for the sides: alone it would be a bright strip in the dark. */
export async function showGround(parts: PartsOf<typeof FightViewSkin>, ground: string): Promise<void> {
  const { smallWideImg, wideImg, smallBgImg, bgImg, rectBg } = parts;
  const [small, smallSides, sides] = [`small_${ground}`, `small_wide_${ground}`, `wide_${ground}`];
  const lacking = isWindowWide() ? [smallSides, small].filter((name) => !resources.picture(name)) : [];
  // First: they are quickly there, and fill the window until the others have come.
  const loads = lacking.map((name) => resources.loadPicture(name));
  wideImg.sides = sides;
  rectBg.source = ground;
  if (loads.length > 0) {
    await Promise.all(loads);
    if (!wideImg.onStage || wideImg.sides !== sides) return;
    afterimage.begin();
  }
  smallWideImg.sides = smallSides;
  smallBgImg.source = small;
  bgImg.source = ground;
}
