import { FunctionID } from '#boot/platform/FunctionID.ts';
import { hideNamesUnder } from '#common/bars/covers.ts';
import { fitBar } from '#common/bars/fitBar.ts';
import { fingerAt, fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { pressedBy } from '#engine/input/keys.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import type { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { attempt } from '#framework/kit/attempt.ts';
import { isModelOf } from '#framework/modelOf.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import type { WorldEntry } from '#modules/world/world/WorldConst.ts';
import { closedUntil } from '../signs/closedUntil.ts';
import { BottomDots } from './BottomDots.ts';
import { bindTaps } from './taps.ts';

/** A second tap within these milliseconds would lead back at once. */
const switchDelay = 200;

/** The bar under the city and the world. Like the one above it is opened at each entry and never closed. */
export class HomeBottomView extends BottomDots {
  private isSwitching = false;
  private readonly news: Readonly<Partial<Record<keyof typeof ControllerConst, () => void>>> = {
    Mail: this.dots.mail,
    Pack: this.dots.bag,
    Equip: this.dots.bag,
    Artifact: this.dots.bag,
    League: this.dots.league,
    Hero: this.dots.hero,
    Battle: this.dots.fight,
    Social: this.dots.friends,
    Avatar: () => {
      this.showLocks();
      // His level opens steps to his heroes.
      this.dots.hero();
      this.dots.friends();
    },
    Chat: () => this.chatStrip.update(),
  };

  protected override childrenCreated(): void {
    fingerAt(this.fight, 'battle_enter_btn');
    fingerAt(this.hero, 'hero_enter_btn');
    fingerAt(this.league, 'home_league_btn');
    fingerAt(this.more, 'home_more_btn');
    fingerAt(this.friends, 'home_friend_btn');
    this.setWorldFinger(true);
    bindTaps(this);
    pressedBy('Escape', this.clickGp);
    hideNamesUnder(this.bottomGrp);
    this.rank.visible = platform.enableFunc(FunctionID.RANKING);
  }

  override open(): void {
    super.open();
    this.closeMore();
    this.showWay('world');
    fitBar(this.bottomGrp);
    for (const dot of ['mail', 'league', 'hero', 'fight', 'friends'] as const)
      attempt(`The dot of ${dot}`, this.dots[dot]);
    this.chatStrip.update();
    this.showLocks();
  }

  private showLocks(): void {
    this.cityLock.until = closedUntil(SystemId.world);
    this.leagueLock.until = closedUntil(SystemId.alliance);
  }

  override updateByModel(model: BaseModel): void {
    for (const [module, refresh] of Object.entries(this.news)) {
      if (isModelOf(model, module as keyof typeof ControllerConst)) refresh();
    }
  }

  // ---- the menu behind "More" ----

  toggleMore(): void {
    if (this.moreGroup.visible) this.closeMore();
    else this.showMore(true);
  }

  closeMore(): void {
    this.showMore(false);
  }

  private showMore(shows: boolean): void {
    this.moreGroup.visible = shows;
    this.clickGp.touchEnabled = shows;
    this.moreImg.source = shows ? 'ui/sign-close' : 'ui/sign-menu';
  }

  // ---- between city and world ----

  /** Where a tap leads. */
  private showWay(to: 'city' | 'world'): void {
    this.cityImg.source = to === 'city' ? 'icon/palace' : 'icon/map';
    this.cityLb.text = App.tr(to === 'city' ? 1671 : 1670);
  }

  switchScene(): void {
    if (this.isSwitching) return;
    this.isSwitching = true;
    App.TimerManager.doTimer(switchDelay, 1, this.allowSwitch, this);
    if (App.ViewManager.isOpen(ViewConst.HomeBase)) this.enterWorld();
    else this.enterCity();
  }

  private allowSwitch(): void {
    this.isSwitching = false;
  }

  enterCity(): void {
    if (this.controller.homeFightState === 'city') return;
    this.setWorldFinger(true);
    App.SceneManager.runScene(SceneConsts.HOME);
    this.showWay('world');
  }

  /** `place`: what the map shows first. */
  enterWorld(place?: WorldEntry): void {
    if (!AvatarUtil.getIsSysOpen(SystemId.world) || this.controller.homeFightState === 'world') return;
    fingerTapped('world_enter_btn');
    this.setWorldFinger(false);
    App.SceneManager.runScene(SceneConsts.WORLD, place);
    this.showWay('city');
  }

  // ---- tutorial ----

  private setWorldFinger(on: boolean): void {
    fingerWaitsAt(this.city, on && 'world_enter_btn');
  }
}
