import { registerClasses } from '#engine/classes.ts';
import { Button } from '#engine/controls/Button.ts';
import { Control } from '#engine/controls/Control.ts';
import { Group } from '#engine/display/Group.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { App } from '#framework/App.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { type ButtonType, kitColours, typeLooks } from './ButtonType.ts';

Control.tapSound = () => {
  // The login screen is also touched while the game has not read yet what it can load.
  if (resources.knows(SoundConst.button_effect)) App.SoundManager?.playEffect(SoundConst.button_effect);
};

const glow = 'plix_fgdan_ss_x_001';
/** Size of the button for which the glow was drawn. */
const glowSize = { width: 182, height: 71 };

/** The button of all screens. */
export class BaseButton extends Button {
  /** Colour of the line round the letters. The kit's buttons have letters of their own and don't show it. */
  skColor = '0x83501d';
  private background = '';
  private btnEffect: Group | undefined;

  constructor() {
    super();
    this.bgStr = 'v1_btn_zyellow_png';
  }

  get bgStr(): string {
    return this.background;
  }
  set bgStr(picture: string) {
    this.background = picture;
    const colour = kitColours[picture];
    if (colour) this.colour = colour;
    else this.face = picture;
  }

  setSkColor(colour: string): void {
    this.skColor = colour;
    if (!this.colour) this.outline = colour;
  }

  /** Types that this kind of button does not have change nothing. */
  setButtonType(type: ButtonType): void {
    const looks = typeLooks[type];
    if (!looks) return;
    this.bgStr = looks[0];
    this.setSkColor(looks[1]);
  }

  setRedPoint(count: number): void {
    this.dot = count > 0;
  }

  /** Lets the button glow, because something can be claimed. The glow is as large as the button. */
  playBtnGetEffect(width = this.width, height = this.height, scale = 1): void {
    this.glow((width / glowSize.width) * scale, height / glowSize.height);
  }

  protected glow(scaleX: number, scaleY: number): void {
    this.btnEffect ??= this.add(new Group());
    App.SkeletonUtils?.addUIEffect(this.btnEffect, glow, 0, 0, 0, { scaleX, scaleY });
  }

  removeBtnGetEffect(): void {
    if (this.btnEffect) App.SkeletonUtils?.removeEffect(this.btnEffect, glow);
  }

  protected override arranged(width: number, height: number): void {
    super.arranged(width, height);
    this.btnEffect?.arrange(width / 2, height / 2 - 2, 0, 0);
  }
}

registerClasses({ 'com.BaseButton': BaseButton });
