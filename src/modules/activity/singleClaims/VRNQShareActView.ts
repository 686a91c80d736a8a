import { FireEventType } from '#boot/platform/FireEventType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { showButton } from '../activity/gifts/showButton.ts';
import { ClaimView } from './ClaimView.ts';
import type { VRNQShareActController } from './controllers.ts';
import { VRNQActConst } from './singleClaimConst.ts';

/** First the button shares the game, then it claims the gift. */
export class VRNQShareActView extends ClaimView<VRNQShareActController> {
  protected override _resGroup = 'release_10069';

  override updateByModel(): void {
    const { t, s } = this.controller.model;
    if (t === 1) showButton(this.getBtn, 20632, 'off');
    else if (s === 0) showButton(this.getBtn, 20628, 'earn');
    else showButton(this.getBtn, 20633, 'ready');
  }

  protected act(): void {
    const lord = modelOf(ControllerConst.Avatar)?.avatarInfo;
    if (this.controller.model.s !== 0) this.applyFunc(VRNQActConst.ACTIVITY_CL_SHARE_TAKE_REQ);
    else if (lord)
      void platform.fireEvent(
        FireEventType.SHARE,
        lord.id,
        () => this.applyFunc(VRNQActConst.ACTIVITY_CL_SHARE_REQ),
        this,
      );
  }
}
