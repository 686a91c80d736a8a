import { assign } from '#engine/assign.ts';
import { Image } from '#engine/display/Image.ts';
import type { Part } from '#engine/display/Part.ts';
import type { PartsOf } from '#engine/layout/node.ts';
import { Tween } from '#engine/tween/Tween.ts';
import type { CongratulateLvUpSkin } from './CongratulateLvUpSkin.ts';

type Popup = Part & PartsOf<typeof CongratulateLvUpSkin>;

/** Where the letters stand, from the middle of the contents. */
const [leftOf, above] = [62, 125] as const;

/** Distances by which the popup shakes, and the milliseconds that each movement takes. */
const shakes = [
  [5, 10],
  [-4, 100],
  [1, 150],
  [-1, 180],
  [0, 200],
] as const;

/** The course of the celebration. Wherever it stands, `stop` leaves nothing of it moving. */
export class LevelUpShow {
  private letters: Image[] = [];

  constructor(private readonly popup: Popup) {}

  play(): void {
    const { contGrp, heroImg, panelGrp, numberLb } = this.popup;
    heroImg.scale = 0.56;
    panelGrp.alpha = 0;
    assign(numberLb, { alpha: 0, scale: 4 });
    Tween.get(contGrp).set({ scale: 0.6 }).to({ scale: 1.2 }, 90).to({ scale: 1 }, 220).call(this.unfold, this);
  }

  private unfold(): void {
    const { heroImg, panelGrp, numberLb } = this.popup;
    Tween.get(heroImg).set({ scale: 0.56 }).to({ scale: 0.735 }, 80).to({ scale: 0.7 }, 120);
    Tween.get(panelGrp).set({ alpha: 0 }).to({ alpha: 1 }, 80);
    Tween.get(this.addLetters(0.35)).to({ scale: 0.8 }, 80);
    const light = this.addLetters(1.4, true);
    Tween.get(light)
      .to({ scale: 0.8 }, 100)
      .call(() => this.remove(light));
    Tween.get(numberLb).set({ scale: 4 }).wait(300).to({ alpha: 1 }, 10).to({ scale: 1 }, 90).call(this.hit, this);
  }

  /** The number has fallen into its place. */
  private hit(): void {
    const shaking = Tween.get(this.popup.contGrp);
    for (const [centerY, time] of shakes) shaking.to({ centerY }, time);
    const light = this.addLetters(0.8, true);
    light.alpha = 0.8;
    Tween.get(light)
      .to({ scale: 1, alpha: 0.7 }, 80)
      .to({ scale: 1.2, alpha: 0 }, 350)
      .call(() => this.remove(light));
  }

  private addLetters(scale: number, glowing = false): Image {
    const { lettersGrp } = this.popup;
    const letters = new Image('zg_fonts_tishengzhi_png');
    assign(letters, { anchorX: '50%', anchorY: '50%', scale, glowing });
    assign(letters, { x: lettersGrp.width / 2 - leftOf, y: lettersGrp.height / 2 - above });
    this.letters.push(letters);
    return lettersGrp.add(letters);
  }

  private remove(letters: Image): void {
    Tween.remove(letters);
    this.letters = this.letters.filter((each) => each !== letters);
    letters.destroy();
  }

  stop(): void {
    const { contGrp, heroImg, panelGrp, numberLb } = this.popup;
    for (const part of [contGrp, heroImg, panelGrp, numberLb]) Tween.remove(part);
    for (const letters of this.letters) this.remove(letters);
    contGrp.centerY = 0;
  }
}
