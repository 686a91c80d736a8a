import { fingerAt } from '#common/guide.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import type { HeroData } from '../hero/records/HeroData.ts';
import type { MeridianRow } from '../hero/rows.ts';
import { stateOfPoint } from './points.ts';

/** The middle of its medal is at 35, 35. */
const HeroVeinItemSkin = skin(
  { width: 70, height: 70 },
  image('glowImg', { source: 'ui/medal-glow', at: [-13, -13, 96] }),
  image({ source: 'ui/medal-night', at: [0, 0, 70] }),
  image('iconImg', { at: [12, 9, 46, 46] }),
  image('lockImg', { source: 'icon/lock', at: [44, 42, 28] }),
  image('markerImg', { source: 'v1_img_tubiao14_png', width: 32, height: 32, left: 46 }),
  label('nameLb', { at: [-37, 76, 144, 20], look: 'c lit x' }),
  group('effectGp', {}),
);

const effects = { ofSkill: 'heroVeinMC1', plain: 'heroVeinMC2' } as const;

/** A point on a hero's line of meridians. A tap shows what it brings. */
export class HeroVeinItem extends withSkin(Component, HeroVeinItemSkin) {
  override touchEnabled = true;
  override touchChildren = false;
  private openDialog = () => {};

  protected override childrenCreated(): void {
    this.on('tap', () => {
      App.SoundManager?.playEffect(SoundConst.button_effect);
      this.openDialog();
    });
    this.on('removed', this.stop, this);
  }

  /** With `celebrates` the point that was opened last lights up. */
  update(hero: HeroData, point: MeridianRow, celebrates: boolean): void {
    const state = stateOfPoint(hero, point);
    const { HeroVeinTactView, HeroVeinAddTactView, HeroVeinAttrView } = ViewConst;
    const dialog = point.oldskill ? HeroVeinTactView : point.heroskill ? HeroVeinAddTactView : HeroVeinAttrView;
    this.openDialog = () => App.ViewManager.open(dialog, point, !hero.isOwn);
    this.stop();
    this.nameLb.text = point.name;
    this.lockImg.visible = state === 'locked';
    this.markerImg.visible = state === 'openable';
    if (state === 'openable')
      Tween.get(this.markerImg, { loop: true }).set({ y: -13 }).to({ y: -23 }, 500).to({ y: -13 }, 500);

    const lightsUp = celebrates && hero.meridiansNum === point.pos;
    this.light(point, state === 'open' && !lightsUp);
    if (lightsUp) {
      const onComplete = () => this.light(point, true);
      App.MCUtils?.addUIEffect(this.effectGp, point.oldskill ? effects.ofSkill : effects.plain, -95, -90, 1, {
        onComplete,
      });
    }
    fingerAt(this, point.pos === 1 && 'HeroVeinOne');
  }

  private light(point: MeridianRow, isLit: boolean): void {
    assign(this.iconImg, { source: isLit ? point.icon : point.icon2, grey: !isLit });
    this.glowImg.visible = isLit;
  }

  private stop(): void {
    Tween.remove(this.markerImg);
    for (const effect of Object.values(effects)) App.MCUtils?.removeEffect(this.effectGp, effect);
  }
}
