/*
 * Lets players of this portal bind their phone, on top of what the portal base class rewards.
 * Offers are asked for at `init`, while binding a phone is asked about only after login.
 */
import { client } from '../../client.ts';
import { LoginUtil } from '../../LoginUtil.ts';
import type { EventHandlers } from '../ChannelEvents.ts';
import { FunctionID } from '../FunctionID.ts';
import { PlatformAdapter } from '../PlatformAdapter.ts';
import { PortalPlatform } from './PortalPlatform.ts';
import type { TovLogin } from './sdk.ts';

export class VaspPlatform extends PortalPlatform {
  protected override readonly id = PlatformAdapter.vasp;

  protected override get events(): EventHandlers {
    return {
      ...super.events,
      bindphone: (callback, owner) =>
        TovSdk.bindphone({ apiType: 'askShow' }, ({ ret }) => {
          const isBound = ret === 'SUCCESS';
          // The second argument is true when the binding failed; the callback below runs only when
          // it succeeded.
          client.toast?.(isBound ? LoginUtil.tr('手机绑定成功!') : LoginUtil.tr('手机绑定失败!'), !isBound);
          if (isBound) callback.call(owner);
        }),
    };
  }

  override init(): boolean {
    super.init();
    this.askOffers();
    return true;
  }

  protected override loggedIn(login: TovLogin): void {
    super.loggedIn(login);
    // Proving a name is offered here without asking the portal first, unlike the phone below.
    this.spliceArr(FunctionID.VASP_AUTONYM);
    TovSdk.bindphone(
      { apiType: 'enabled' },
      ({ ret }) => ret === 'SUCCESS' && this.spliceArr(FunctionID.VASP_BINDPHONE),
    );
  }
}
