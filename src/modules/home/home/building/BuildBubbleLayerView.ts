import { Component, withSkin } from '#engine/layout/Component.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { BuildBubbleType as Kind } from '#modules/build/build/BuildBubbleType.ts';
import { beat } from '../beat.ts';
import { BuildBubbleLayerSkin } from './BuildBubbleLayerSkin.ts';

const pictures: Readonly<Record<Kind, string>> = {
  [Kind.FREESPEEDUP]: 'city/sign-free',
  [Kind.ASKHELP]: 'city/sign-help',
  [Kind.ARCHERFINISH]: 'city/sign-archers',
  [Kind.INFANTRYFINISH]: 'city/sign-infantry',
  [Kind.SOWARFINISH]: 'city/sign-cavalry',
  [Kind.SCHEMERFINISH]: 'city/sign-strategists',
  [Kind.TNOLYFREESPEED]: 'city/sign-free',
  [Kind.BOOK_EQUIP]: 'city/sign-book-equip',
  [Kind.BOOK_STRENGTH]: 'city/sign-book-strengthen',
  [Kind.BOOK_REFORM]: 'city/sign-book-reform',
  [Kind.RECRUIT_HERO]: 'city/sign-recruit',
  [Kind.HOSPITAL]: 'city/sign-healed',
  [Kind.HEROREVIVAL]: 'city/sign-revive',
  [Kind.SMELTERY]: 'city/sign-product',
  [Kind.ARENA]: 'city/sign-arena',
  [Kind.CITYTRAPGET]: 'city/sign-traps',
  [Kind.PRISON_CAPTURE]: 'city/sign-captives',
  [Kind.PRISON_CAPTURED]: 'city/sign-captured',
  [Kind.PALACE_OFFICIAL]: 'city/sign-office',
  [Kind.TACTICALCENTER]: 'city/sign-war-hall',
  [Kind.ARMOR]: 'city/sign-formation',
  [Kind.ARMOR_STRENGTH]: 'city/sign-formation-strengthen',
  [Kind.FEATHER]: 'city/sign-feather',
  [Kind.DEVICES]: 'city/sign-device',
  [Kind.DEVICES_RECRUIT]: 'city/sign-device-draw',
};
/** Signs that wobble, to call for the player's attention. */
const wobbling: readonly Kind[] = [Kind.RECRUIT_HERO, Kind.ARENA, Kind.CITYTRAPGET];

/** The sign over a building's roof: something can be collected or done here. */
export class BuildBubbleLayerView extends withSkin(Component, BuildBubbleLayerSkin) {
  override touchEnabled = false;
  private type: Kind | undefined;
  /** What comes with the kind: a product, a hero. */
  param: number | undefined;
  private clicked: ((kind: Kind) => unknown) | undefined;

  protected override childrenCreated(): void {
    this.gp.on('tap', this.onItemClicked, this);
    this.on('removed', this.stopWobble, this);
  }

  setCurData(kind: Kind, param?: number): void {
    this.make();
    this.param = param;
    if (kind !== this.type) {
      this.type = kind;
      this.bgBtn.face = pictures[kind];
      this.stopWobble();
    }
    if (wobbling.includes(kind) && Tween.of(this.gp).length === 0) this.wobble();
  }

  getType(): Kind | undefined {
    return this.type;
  }

  setClickedCallBack(call: (kind: Kind) => unknown): void {
    this.clicked = call;
  }

  onItemClicked(): void {
    if (!this.clicked || !this.type) return;
    App.SoundManager?.playEffect(SoundConst.button_effect);
    App.NewGuideManager?.onClickedNewGuideFinger(this);
    this.clicked(this.type);
  }

  hideBubbleSelf(call?: () => unknown): void {
    this.stopWobble();
    this.visible = false;
    call?.();
  }

  private wobble(): void {
    const tween = Tween.get(this.gp, { loop: true, interval: beat });
    tween.set({ rotation: -2.5 }).to({ rotation: 2.5 }, 500).to({ rotation: -2.5 }, 500);
  }

  private stopWobble(): void {
    Tween.remove(this.gp);
    this.gp.rotation = 0;
  }
}
