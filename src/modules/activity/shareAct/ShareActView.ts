/*
 * Shows the share event in one of two forms: an invitation while no share has counted, and five
 * tabs afterwards. `open` picks the form from the record's `acs`, and `updateByModel` changes to
 * the tabs when a later update brings the first share. `hasShared` remembers which form is on
 * screen, so the change happens once and later updates just refresh the head and the red dots.
 */
import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';
import { ProfileButton } from '#common/game/ProfileButton.ts';
import { button } from '#common/nodes.ts';
import { awardList } from '#common/rewards/AwardList.ts';
import { backdrop } from '#engine/controls/nodes.ts';
import { view } from '#engine/layout/furniture/blocks.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { eventHead, eventTabs } from '../activity/hub/nodes.ts';
import { shareGame } from './shareGame.ts';
import { ShareActInviteView } from './tabs/ShareActInviteView.ts';
import { ShareActRedPackView } from './tabs/ShareActRedPackView.ts';
import { ShareActShopView } from './tabs/ShareActShopView.ts';
import { ShareActAccView, ShareActDailyView } from './tabs/tiers.ts';

const { ShareAct, ShareActDaily, ShareActAcc, ShareActInvite, ShareActRedPack, ShareActShop } = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ShareActDaily]: ShareActDailyView;
    [ViewConst.ShareActAcc]: ShareActAccView;
    [ViewConst.ShareActInvite]: ShareActInviteView;
    [ViewConst.ShareActRedPack]: ShareActRedPackView;
    [ViewConst.ShareActShop]: ShareActShopView;
  }
}

/**
 * `tabsGp` and `inviteGp` fill the same space, so the code keeps one of them hidden. In
 * `eventTabs`, `names` and `views` belong together by position: a new tab needs an entry in both,
 * a registration in `childrenCreated` and a type in `Screens`.
 */
const ShareActSkin = skin(
  { width: '100%', height: '100%' },
  eventHead('head'),
  group(
    'tabsGp',
    { ...whole },
    eventTabs('tabs', {
      names: [tr(12160), tr(12150), tr(12151), tr(12152), tr(12153)],
      views: [ShareActDaily, ShareActAcc, ShareActInvite, ShareActRedPack, ShareActShop],
    }),
    group('pageGp', { ...whole }),
  ),
  group(
    'inviteGp',
    { ...whole },
    view(
      { top: 416, bottom: 138 },
      // In a low window its things stand between the line and the box.
      backdrop({ source: 'v1_img_scfenxiang_png', ...whole, above: 0.7 }),
      image({ source: 'ui/shade-top', left: 0, right: 0, top: 0, height: 110 }),
      label({ left: 20, right: 20, top: 18, height: 30, look: 'c lit', text: tr(12158) }),
      group({ left: 12, right: 12, bottom: 12, height: 132 }, frame('ui/panel-light')),
      awardList('itemList', { centerX: 0, bottom: 26, height: 108 }),
    ),
    footer(84, button('inviteBtn', { colour: 'gold', label: tr(20628), at: [189, 12, 190, 60] })),
  ),
);

/**
 * Looks the model up at each call instead of keeping it. The result can be undefined, hence the
 * `?.` wherever it is used.
 */
const event = () => modelOf(ControllerConst.ShareAct);

/** The page of the event. Before the first share it only invites the lord to it. */
export class ShareActView extends viewOf(ShareActSkin) {
  protected override _resGroup = 'release_10028';
  /** The lord has shared the game before. */
  private hasShared = false;
  private readonly profileButton = ProfileButton.withLook(this, {
    image: 'res/v1_btn_fxhy.png',
    width: 182,
    height: 71,
    rise: 350,
    riseInHighWindows: 680,
  });

  /**
   * The tabs are opened by id, so their views are registered here, with `pageGp` as the common
   * parent that is hidden along with the tabs.
   */
  protected override childrenCreated(): void {
    App.ViewManager.registerSub(ShareAct, ShareActDaily, { ShareActDailyView }, this.pageGp);
    App.ViewManager.registerSub(ShareAct, ShareActAcc, { ShareActAccView }, this.pageGp);
    App.ViewManager.registerSub(ShareAct, ShareActInvite, { ShareActInviteView }, this.pageGp);
    App.ViewManager.registerSub(ShareAct, ShareActRedPack, { ShareActRedPackView }, this.pageGp);
    App.ViewManager.registerSub(ShareAct, ShareActShop, { ShareActShopView }, this.pageGp);
    // Reads `sv` at the tap, not when the page is built, so a version that arrived in between is
    // the one shared.
    this.inviteBtn.on('tap', () => shareGame(event()?.actData?.sv));
  }

  /** `tab`: the one to begin with. */
  override open(tab: number = ShareActDaily): void {
    super.open();
    // Without a record this is Number(undefined), which is NaN, and NaN > 0 is false: the page
    // then falls back to the invitation with an empty reward list.
    this.hasShared = Number(event()?.actData?.acs) > 0;
    this.tabsGp.visible = this.hasShared;
    this.inviteGp.visible = !this.hasShared;
    // `tab` matters just in this branch; the invitation shows the rewards of the first tier for
    // all shares instead.
    if (this.hasShared) this.tabs.openSeclectView(tab);
    else this.itemList.showCentred(event()?.actData?.accConf[0]?.rw ?? []);
    this.updateByModel();
  }

  override updateByModel(): void {
    const model = event();
    const record = model?.actData;
    if (!record) return;
    this.head.show(record);
    // Returns before the red dots, as the tabs are still hidden while `acs` is 0.
    if (record.acs === 0) {
      this.invite();
      return;
    }
    // True when the first share was counted while the page stood open. It must come after the
    // check of `acs`, or the tabs would replace the invitation too early.
    if (!this.hasShared) this.showTabs();
    this.tabs.updateBtnRedPoint(ShareActDaily, model.getDailyRed());
    this.tabs.updateBtnRedPoint(ShareActAcc, model.getAccRed());
    this.tabs.updateBtnRedPoint(ShareActInvite, model.getInviteRed());
    this.tabs.updateBtnRedPoint(ShareActRedPack, model.getRedPackRed());
  }

  /** WeChat first wants the player's profile. */
  private invite(): void {
    // If the avatar's data is absent, undefined === 0 is false and the plain button stays, so the
    // player is not left without one.
    const isAsked = platform.getName() === PlatformAdapter.wx && modelOf(ControllerConst.Avatar)?.avatarInfo?.ep === 0;
    // The two buttons exclude each other: `inviteBtn` shares directly, so it is hidden while the
    // profile is wanted.
    this.inviteBtn.visible = !isAsked;
    if (isAsked) this.profileButton.show();
    else this.profileButton.hide();
  }

  /** The first share has counted. */
  private showTabs(): void {
    // Set here so that the next update does not come back and throw the player out of the tab that
    // he has chosen since.
    this.hasShared = true;
    this.profileButton.hide();
    this.inviteGp.visible = false;
    this.tabsGp.visible = true;
    // Begins with the rewards for all shares, whatever `tab` was given to `open`.
    this.tabs.openSeclectView(ShareActAcc);
  }
}
