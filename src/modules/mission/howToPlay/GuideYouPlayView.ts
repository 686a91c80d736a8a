import { FunctionID } from '#boot/platform/FunctionID.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ActivityUtil } from '#modules/activity/activity/ActivityUtil.ts';
import { GuideYouPlaySkin } from './GuideYouPlaySkin.ts';
import { GUIDE_YOU_PLAY_CONST, type GuideYouPlayVo, getGuideYouPlayBtnData } from './GuideYouPlayVo.ts';

/** The last menu is that of free gifts. */
const { menu_type_count: giftMenu, btn_count: lastButton } = GUIDE_YOU_PLAY_CONST;

function isFirstGiftOnOffer(): boolean {
  const gift = modelOf(ControllerConst.FirstGiftAct);
  return !ActivityUtil.getIsNoShowAct(ActivityIds.FIRSTGIFT_ACT) && !!gift?.isRunning && gift.actData?.buy === 0;
}

/** Lessons of the tutorial that the player can ask for, in four menus. */
export class GuideYouPlayView extends viewOf(GuideYouPlaySkin) {
  private menu = 1;
  private lessons: readonly GuideYouPlayVo[] = [];

  private get buttons() {
    return [this.btn_1, this.btn_2, this.btn_3, this.btn_4, this.btn_5, this.btn_6];
  }

  protected override childrenCreated(): void {
    this.setResGp('release_guideyouplay');
    if (!platform.enableFunc(FunctionID.FREE_WELFARE)) this.tabs.names = this.tabs.names.slice(0, giftMenu - 1);
    this.tabs.onSelectHandler = (menu) => this.showMenu(menu);
    for (const [at, button] of this.buttons.entries()) button.on('tap', () => this.teach(at));
  }

  override open(): void {
    super.open();
    this.showMenu(1);
  }

  private showMenu(menu: number): void {
    this.menu = menu;
    this.lessons = getGuideYouPlayBtnData()[menu] ?? [];
    this.tabs.openSeclect(menu);
    for (const [at, button] of this.buttons.entries()) {
      button.visible = at < this.lessons.length;
      button.label = this.lessons[at]?.secMenuDesc ?? '';
    }
    this.menuLb.text = this.lessons[0]?.firMenuDesc ?? '';
    this.descLb.text = this.lessons[0]?.desc ?? '';
  }

  private teach(at: number): void {
    const lesson = this.lessons[at]?.step;
    if (App.NewGuideManager?.waitsForArmy(lesson)) {
      say(5534);
      return;
    }
    const views = App.ViewManager;
    for (const view of [ViewConst.ActivityMain, ViewConst.WelfareMain, ViewConst.GuideYouPlay]) views.close(view);
    if (this.menu === giftMenu && at + 1 === lastButton && isFirstGiftOnOffer()) views.open(ViewConst.FirstGiftAct);
    else App.NewGuideManager?.showNewGuideByGuideYouPlayId(lesson, true);
  }
}
