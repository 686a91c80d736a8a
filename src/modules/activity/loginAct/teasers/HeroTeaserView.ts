import { assign } from '#engine/assign.ts';
import { pressedBy } from '#engine/input/keys.ts';
import { App } from '#framework/App.ts';
import { ActivityType } from '#framework/ids/ActivityType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { GuideFingerItem } from '#modules/mission/guide/overlays/GuideFingerItem.ts';
import { ActivityConfig } from '../../activity/ActivityConfig.ts';
import { HeroTeaserSkin } from './HeroTeaserSkin.ts';

const cream = '0xfff0c8';

interface Teaser {
  /** Names of pictures. */
  readonly hero?: string | undefined;
  readonly name?: string | undefined;
  readonly attributes?: string | undefined;
  readonly text: string;
  readonly rewards: readonly Reward[];
  /** The rewards show no names. */
  readonly hideName?: boolean;
  readonly button: string;
}

/** Shows a hero whom an event gives, and leads there. */
export abstract class HeroTeaserView extends viewOf(HeroTeaserSkin) {
  /** `ActivityIds` */
  protected abstract readonly event: number;
  private readonly finger = new GuideFingerItem();

  protected override childrenCreated(): void {
    for (const part of [this.closeBtn, this.imgBg]) part.on('tap', () => App.ViewManager.closeView(this));
    pressedBy('Escape', this.closeBtn);
    this.goBtn.on('tap', this.go, this);
    this.finger.disappear = true;
    // On the lower half of the button.
    this.lvGroup.add(assign(this.finger, { x: 330, y: 306 }));
  }

  protected show({ hero = '', name = '', attributes = '', text, rewards, hideName = false, button }: Teaser): void {
    this.heroBgImg.source = hero;
    this.nameImg.source = name;
    this.attrImg.source = attributes;
    this.getLb.text = text;
    this.itemList.data = rewards.map(({ k: id, v: num }) => ({ id, num, param: { textColor: cream, hideName } }));
    this.goBtn.label = button;
  }

  private go(): void {
    const type = ActivityConfig.getActivityType(this.event);
    if (type === ActivityType.ACTIVITY) App.ViewManager.open(ViewConst.ActivityMain, this.event);
    else if (type === ActivityType.WELFARE) App.ViewManager.open(ViewConst.WelfareMain, this.event);
    App.ViewManager.closeView(this);
  }
}
