import { assign } from '#engine/assign.ts';
import type { PartsOf } from '#engine/layout/node.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { FightConfig } from '../FightConfig.ts';
import type { FightViewSkin } from './FightViewSkin.ts';

const crossedArms = 'zdks_mc_ms_001';

/** The banner and the zoom with which a battle begins. They run in real time, while the armies already march. */
export class Opening {
  constructor(private readonly parts: PartsOf<typeof FightViewSkin>) {}

  zoomIn(): void {
    const { scaleGroup } = this.parts;
    scaleGroup.scale = FightConfig.startScale;
    Tween.get(scaleGroup).to({ scale: FightConfig.endScale }, FightConfig.getInitNumber('scienceTime'));
  }

  showBanner(done: () => void): void {
    const { openAnimGroup, zdks_mc_ms_001: banner } = this.parts;
    const { v1_bg_slb_zdks1: band, v1_bg_slb_zdks2: echo, v1_bg_slb_zdks3: light } = this.parts;
    const flat = { alpha: 0, scaleX: 1, scaleY: 0.13 };
    const sized = (scale: number) => ({ scaleX: scale, scaleY: scale });
    openAnimGroup.visible = true;
    App.SkeletonUtils?.addUIEffect(banner, crossedArms, 0, 0, 1);
    Tween.get(assign(banner, { alpha: 0 }))
      .to({ alpha: 1 }, 210)
      .wait(790)
      .to({ alpha: 0 }, 500)
      .call(() => {
        openAnimGroup.visible = false;
        done();
      });
    Tween.get(assign(band, flat))
      .to({ alpha: 1, ...sized(1.05) }, 210)
      .to(sized(1), 160)
      .wait(630)
      .to({ alpha: 0 }, 330);
    Tween.get(assign(echo, flat))
      .to({ alpha: 0.25, ...sized(1.11) }, 210)
      .to({ alpha: 0, ...sized(1.35) }, 410);
    Tween.get(assign(light, { alpha: 0 }))
      .wait(200)
      .to({ alpha: 0.2 }, 10)
      .to({ alpha: 0.15 }, 170)
      .to({ alpha: 0 }, 470);
  }

  stop(): void {
    const { openAnimGroup, scaleGroup, zdks_mc_ms_001: banner } = this.parts;
    for (const part of [scaleGroup, ...openAnimGroup.children]) Tween.remove(part);
    App.SkeletonUtils?.removeEffect(banner, crossedArms);
    openAnimGroup.visible = false;
  }
}
