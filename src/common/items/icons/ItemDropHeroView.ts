import { App } from '#framework/App.ts';
import { GetHeroType } from '#framework/ids/GetHeroType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { AnyIcon, isHero } from './AnyIcon.ts';
import type { NameColour } from './nameColour.ts';

interface Looks {
  readonly nameColor?: NameColour;
  readonly hideName?: boolean;
  readonly hideHeroEfx?: boolean;
  readonly hideItemEfx?: boolean;
}

interface Reward {
  readonly id: number;
  readonly num?: number;
  readonly param?: Looks;
}

/** A reward among which heroes may be. */
export class ItemDropHeroView extends AnyIcon {
  private reward: Reward | undefined;
  private endHandler: (() => unknown) | undefined;

  setIconData(reward: Reward): void {
    this.reward = reward;
    this.showItem(reward.id, reward.num, reward.param);
  }

  showItem(id: number, count = 0, looks: Looks = {}): void {
    this.reward = { id, num: count, param: looks };
    this.visible = true;
    this.showAny(id, looks.nameColor, isHero(id) ? looks.hideHeroEfx : looks.hideItemEfx);
    this.write('count', isHero(id) || !count ? '' : count);
    this.foot.visible = !looks.hideName;
  }

  /** Called when a hero has been shown in full, or at once for all else. */
  setEffectEndFunc(handler: () => unknown): void {
    this.endHandler = handler;
  }

  callBack(id: number): void {
    if (isHero(id)) App.ViewManager.open(ViewConst.RecruitShowHeroView, id, GetHeroType.Recruit, this.endHandler);
    else this.endHandler?.();
  }

  dealEfx(quality: number, isHidden = false): void {
    this.glow(isHidden ? 0 : quality);
  }

  protected override tapped(): void {
    if (this.reward) this.open(this.reward.id);
  }
}
