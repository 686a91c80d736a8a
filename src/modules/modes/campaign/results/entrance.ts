/** How the success screen comes in. All times are ms from its opening. */
import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import type { Part } from '#engine/display/Part.ts';
import { Plane } from '#engine/display/Plane.ts';
import type { PartsOf } from '#engine/layout/node.ts';
import { tweenOf } from '#engine/tween/tweenOf.ts';
import { App } from '#framework/App.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import type { BattleSuccessSkin } from './BattleSuccessSkin.ts';

type Parts = PartsOf<typeof BattleSuccessSkin>;

const litStar = 'js_img_starsljy_png';
/** When each star sets out, and how far from its place. */
const flights = [
  { star: 'starImg1', time: 430, across: -160, down: 100 },
  { star: 'starImg2', time: 600, across: 30, down: 140 },
  { star: 'starImg3', time: 770, across: 200, down: 140 },
] as const;

const from = (part: Part, start: Partial<Pick<Part, 'scale' | 'scaleX' | 'alpha' | 'y'>>) =>
  tweenOf(assign(part, start));

/** `buttons` show when the rest stands. */
export function playEntrance(view: Parts, stars: number, buttons: readonly Part[]): void {
  from(view.successImg, { scale: 0.57, alpha: 0.5 }).to({ scale: 1.02, alpha: 1 }, 200).to({ scale: 1 }, 170);
  from(view.lineImg, { scaleX: 0.61 }).to({ scaleX: 1.02 }, 130).to({ scaleX: 1 }, 70);
  for (const { star } of flights) from(view[star], { alpha: 0 }).wait(80).to({ alpha: 1 }, 180);
  from(view.successFont, { alpha: 0, scale: 3 })
    .wait(90)
    .to({ alpha: 1 }, 10)
    .to({ scale: 0.98 }, 130)
    .to({ scale: 1 }, 100);
  shine(view.baseGp, view.fengmangGp);
  slideIn(view.playerExpGp, 200);
  slideIn(view.heroExpGp, 270);
  slideIn(view.awardInfoGp, 340);
  for (const button of buttons) {
    button.visible = false;
    tweenOf(button).wait(430).set({ visible: true });
  }
  if (stars > flights.length) return;
  for (const flight of flights.slice(0, stars)) flyStar(view.effectGp, view[flight.star], flight);
}

function slideIn(block: Part, time: number): void {
  const { y } = block;
  from(block, { alpha: 0, y: y + 10 })
    .wait(time)
    .to({ alpha: 1, y }, 100);
}

function shine(front: Group, back: Group): void {
  const glow = () =>
    front.add(assign(new Image('js_img_fontssljy_png'), { anchorX: 200, anchorY: 90, x: 320, y: 200, glowing: true }));
  const [lasting, spreading] = [glow(), glow()];
  from(lasting, { alpha: 0 }).wait(220).to({ alpha: 0.25 }, 10).to({ alpha: 0 }, 1210).call(lasting.destroy, lasting);
  from(spreading, { alpha: 0, scale: 1.25 })
    .wait(220)
    .to({ alpha: 0.5 }, 10)
    .to({ alpha: 0.3, scale: 1.29 }, 70)
    .to({ alpha: 0.15, scale: 1.33 }, 60)
    .to({ alpha: 0.05, scale: 1.36 }, 70)
    .to({ alpha: 0, scale: 1.45 }, 170)
    .call(spreading.destroy, spreading);
  App.SkeletonUtils?.addUIEffect(back, 'plix_jsjm_zdsl_aa_001', 320, 200, 1);
  tweenOf(back)
    .wait(230)
    .call(() => App.SkeletonUtils?.addUIEffect(back, 'plix_zdsl_zx_zd_gm_001', back.width / 2, back.height, 0));
}

function flyStar(layer: Group, place: Image, { time, across, down }: (typeof flights)[number]): void {
  const { x, y, width, height } = place;
  const start = {
    x: x + across,
    y: y + down,
    width,
    height,
    anchorX: '50%',
    anchorY: '50%',
    scale: 7,
    visible: false,
  } as const;
  const star = layer.add(assign(new Image(litStar), start));
  tweenOf(star)
    .wait(time)
    .set({ visible: true })
    .to({ x, y, scale: 0.95 }, 140)
    .call(() => {
      App.SoundManager?.playEffect(SoundConst.battle_win_show_star);
      // A group shows one effect of a name, and the bursts overlap.
      App.SkeletonUtils?.addUIEffect(layer.add(new Plane()), 'plix_jsjm_zdsl_xx_bz_001', x, y, 1);
    })
    .to({ scale: 1 }, 260)
    .call(() => {
      star.destroy();
      place.source = litStar;
    });
}
