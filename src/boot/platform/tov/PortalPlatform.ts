import type { EventHandlers } from '../ChannelEvents.ts';
import { FunctionID } from '../FunctionID.ts';
import { PagePlatform } from './PagePlatform.ts';

const isYes = ({ cpStatus }: { readonly cpStatus?: number }): boolean => cpStatus === 1;

/** Portals that reward players for following them, for sharing the game and for proving who they are. */
export abstract class PortalPlatform extends PagePlatform {
  /** What the portal answers when a player follows it at its prompt; some portals do not tell. */
  protected readonly followed: number | undefined;

  protected override get events(): EventHandlers {
    return {
      ...super.events,
      getH5AttetionStatus: (callback, owner) =>
        TovSdk.subscribe({ apiType: 'isSubscribe' }, (status) => {
          if (isYes(status)) callback.call(owner, true);
          else this.askToFollow(() => callback.call(owner, true));
        }),

      share(_role, callback, owner) {
        TovSdk.setShareCallback(({ msg }) => msg === 'success' && callback.call(owner));
        TovSdk.shareSdk({ apiType: 'setShare' }, () => {});
      },

      realname(callback, owner) {
        // Both questions are answered when the player has proved his name, but he gets one reward.
        let isProved = false;
        const answered = ({ ret }: { readonly ret: string }) => {
          if (ret !== 'SUCCESS' || isProved) return;
          isProved = true;
          callback.call(owner);
        };
        TovSdk.realname({ apiType: 'setCallback' }, answered);
        TovSdk.realname({ apiType: 'askShow' }, answered);
      },
    };
  }

  private askToFollow(follows: () => void): void {
    const { followed } = this;
    TovSdk.subscribe({ apiType: 'askShow' }, ({ cpStatus }) => {
      if (followed !== undefined && cpStatus === followed) follows();
    });
  }

  /** Offers what the portal has today. */
  protected askOffers(): void {
    TovSdk.subscribe({ apiType: 'enabled' }, (status) => isYes(status) && this.spliceArr(FunctionID.VASP_ATTENTION));
    TovSdk.shareSdk({ apiType: 'enabled' }, (status) => isYes(status) && this.spliceArr(FunctionID.VASP_SHARE));
  }
}
