import { ProfileButton } from '#common/game/ProfileButton.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { giftWindow, showGift } from '../activity/gifts/GiftPopup.ts';
import { AuthorizationConst } from './AuthorizationConst.ts';
import type { AuthorizationController } from './AuthorizationController.ts';

/** The gift for showing the profile. WeChat's runtime asks for that with a button of its own. */
export class AuthorizationView extends viewOf(giftWindow())<AuthorizationController> {
  protected override _resGroup = 'release_10047';
  private readonly profileButton = ProfileButton.withLook(this, {
    image: 'res/v1_btn_qsq.png',
    width: 182,
    height: 71,
    rise: 250,
    riseInHighWindows: 480,
  });

  protected override childrenCreated(): void {
    this.getBtn.label = App.tr(20173);
    this.getBtn.on('tap', () => this.applyFunc(AuthorizationConst.EMPOWERACT_GETAWARD_REQ));
  }

  override open(): void {
    super.open();
    const { actData } = this.controller.model;
    showGift(this, actData, actData?.show ?? []);
    this.updateByModel();
  }

  override updateByModel(): void {
    const isShown = modelOf(ControllerConst.Avatar)?.avatarInfo?.ep === 1;
    this.getBtn.visible = isShown;
    if (!isShown) this.profileButton.show();
    else this.profileButton.hide();
    if (isShown && this.controller.model.actData?.take === 1) App.ViewManager.closeView(this);
  }
}
