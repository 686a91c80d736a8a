/*
 * Brings in the city button with three tweens that run side by side: on the button, on a rim of
 * light and on a wave.
 */
import { assign } from '#engine/assign.ts';
import { Image } from '#engine/display/Image.ts';
import type { PartsOf } from '#engine/layout/node.ts';
import { tweenOf } from '#engine/tween/tweenOf.ts';
import { App } from '#framework/App.ts';
import type { GuideChapterSkin } from './GuideChapterSkin.ts';

/** The button that leads into the city flashes in. `armed` is called when it may be tapped. */
export function playFlickerAction(
  { enterBtn, enterBtnGp, botImg }: PartsOf<typeof GuideChapterSkin>,
  armed: () => void,
): void {
  // Both lights are added at once, but the wave waits 400 ms, so they must start transparent.
  const look = { centerX: 0, centerY: 0, anchorX: '50%', anchorY: '50%', glowing: true, alpha: 0 } as const;
  const light = (source: string) => enterBtnGp.add(assign(new Image(source), look));
  const [rim, wave] = [light('zjjs_mc_gx_0001_png'), light('zjjs_mc_gx_0002_png')];
  App.MCUtils?.addUIEffect(enterBtnGp, 'zjjs_mc', -82, -75, 1);
  tweenOf(assign(enterBtn, { visible: false, alpha: 0, scale: 0.98 }))
    .wait(200)
    .call(() => {
      enterBtn.visible = true;
      botImg.source = 'v1_bg_zd_png';
    })
    .to({ alpha: 1, scale: 1 }, 500);
  tweenOf(rim).to({ alpha: 1 }, 550).to({ alpha: 0 }, 550).call(rim.destroy, rim);
  // The wave runs longest, 400 + 250 + 600 = 1250 ms against 700 for the button and 1100 for the
  // rim, so `armed` comes after both.
  tweenOf(assign(wave, { scale: 0.88 }))
    .wait(400)
    .to({ alpha: 1, scale: 1.005 }, 250)
    .to({ scale: 1.28 }, 600)
    .call(() => {
      wave.destroy();
      armed();
    });
}
