import { LoginUtil } from '#boot/LoginUtil.ts';
import { FireEventType } from '#boot/platform/FireEventType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { showButton } from '../activity/gifts/showButton.ts';
import { BindPhoneConst } from '../bindPhone/BindPhoneConst.ts';
import { ClaimView } from './ClaimView.ts';
import type { VRNQFollowActController, VRNQRealActController } from './controllers.ts';
import { VRNQActConst } from './singleClaimConst.ts';

/** A gift for what the channel confirms of the account. The account server keeps that as a flag. */
abstract class ProofView extends ClaimView<VRNQFollowActController | VRNQRealActController> {
  protected abstract readonly flag: 'follow' | 'verify';
  /** Text id of what is still to be done. */
  protected abstract readonly word: number;
  protected abstract readonly claim: typeof VRNQActConst.ACTIVITY_CL_FORCE_TAKE_REQ;
  /** Has the channel confirm it. */
  protected abstract ask(confirmed: () => void): void;

  private get isProved(): boolean {
    return !!LoginUtil.accountData?.[this.flag];
  }

  override updateByModel(): void {
    if (this.controller.model.t === 1) showButton(this.getBtn, 20632, 'off');
    else if (this.isProved) showButton(this.getBtn, 20631, 'ready');
    else showButton(this.getBtn, this.word, 'earn');
  }

  protected act(): void {
    if (this.isProved) this.applyFunc(this.claim);
    else
      this.ask(() => {
        const { account = '', verify, phoneBind, follow } = LoginUtil.accountData ?? {};
        const flags = { account, verify, phoneBind, follow, [this.flag]: 1 };
        this.applyControllerFunc(ControllerConst.BindPhone, BindPhoneConst.SHR_VL_GET_MOBILE_AWARD_REQ, flags);
      });
  }
}

export class VRNQFollowActView extends ProofView {
  protected override _resGroup = 'release_10070';
  protected readonly flag = 'follow';
  protected readonly word = 20629;
  protected readonly claim = VRNQActConst.ACTIVITY_CL_FORCE_TAKE_REQ;

  protected ask(confirmed: () => void): void {
    void platform.fireEvent(FireEventType.GETH5ATTETIONSTATUS, confirmed, this);
    void platform.fireEvent(FireEventType.GETATTENTIONSTATUS);
  }
}

export class VRNQRealActView extends ProofView {
  protected override _resGroup = 'release_10071';
  protected readonly flag = 'verify';
  protected readonly word = 20630;
  protected readonly claim = VRNQActConst.ACTIVITY_CL_REALNAME_TAKE_REQ;

  protected ask(confirmed: () => void): void {
    void platform.fireEvent(FireEventType.REALNAME, confirmed, this);
  }
}
