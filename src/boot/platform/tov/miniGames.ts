/** The mini-games that have to do without payment on iOS. */
import { client } from '../../client.ts';
import { LoginUtil } from '../../LoginUtil.ts';
import type { EventHandlers } from '../ChannelEvents.ts';
import { FunctionID } from '../FunctionID.ts';
import type { Order, OrderReply } from '../Platform.ts';
import { PlatformAdapter } from '../PlatformAdapter.ts';
import { MiniGamePlatform } from './MiniGamePlatform.ts';
import type { MiniGameRuntime } from './runtimes.ts';
import type { TovLogin } from './sdk.ts';
import { recordWithSdk } from './tovSdk.ts';

declare global {
  /** Of the mini-game's package: shows the button that leads to the customer service. */
  var createContactButton: (() => void) | undefined;
}

/**
 * What QQ, Baidu and DouYin share. A subclass adds its id and its runtime. As tov.test.ts shows,
 * payments then carry no `product_id`, and the level is also reported right after entering.
 */
abstract class SmallMiniGame extends MiniGamePlatform {
  protected override readonly namesProduct = false;
  protected override readonly reportsAll = true;

  override init(): boolean {
    super.init();
    // The rest is for iOS alone. Ids pushed to `disableArray` are features turned off, while
    // `spliceArr` takes an id out of it and so turns the feature on.
    if (this.getOs() !== PlatformAdapter.SYS_IOS) return true;
    this.disableArray.push(FunctionID.RECHARGE, FunctionID.FREE_WELFARE, FunctionID.HOME_UP_RIGHT_ICON);
    this.spliceArr(FunctionID.UNREGIST_RECHARGE_VIEW);
    return true;
  }
}

export class QQPlatform extends SmallMiniGame {
  protected override readonly id = PlatformAdapter.qq;

  protected override get runtime(): MiniGameRuntime {
    return qq;
  }

  override init(): boolean {
    super.init();
    // Both features are turned on whatever the system, unlike the changes for iOS in the parent's
    // `init`.
    this.spliceArr(FunctionID.QQ_TOP);
    this.spliceArr(FunctionID.QQ_SHARE);
    return true;
  }

  override loginSdk(): Promise<TovLogin> {
    this.shareGame();
    return super.loginSdk();
  }

  override clearCache(): void {
    this.clearDownloads();
  }
}

export class BaiduPlatform extends SmallMiniGame {
  protected override readonly id = PlatformAdapter.baidu;
  /**
   * Without this the login would be preceded by a loading notice, as it is on QQ.
   */
  protected override readonly tellsLogin = false;

  protected override get runtime(): MiniGameRuntime {
    return swan;
  }

  protected override get events(): EventHandlers {
    return { ...super.events, newhand_record_point: recordWithSdk };
  }
}

export class DouYinPlatform extends SmallMiniGame {
  protected override readonly id = PlatformAdapter.douyin;
  protected override readonly tellsLogin = false;
  protected override readonly reported = () => {};

  /** It also answers to the name of the runtime after which it is made. */
  protected override get runtime(): MiniGameRuntime {
    return wx;
  }

  protected override get events(): EventHandlers {
    return {
      ...super.events,
      newhand_record_point: recordWithSdk,
      // The package may not bring this function; then the event does nothing.
      douyinKefu: () => globalThis.createContactButton?.(),
    };
  }

  override init(): boolean {
    LoginUtil.addStageBg();
    return super.init();
  }

  /**
   * Both are empty, so that no loading notice reaches the runtime.
   */
  override showLoading(): void {}
  override hideLoading(): void {}

  override pay(orderReply: OrderReply, order: Order): void {
    // `init` has already turned recharging off on iOS. This stops an order that arrives all the
    // same, before the SDK hears of it.
    if (this.getOs() === PlatformAdapter.SYS_IOS) client.toast?.(LoginUtil.tr('IOS暂不支持充值!'));
    else super.pay(orderReply, order);
  }
}
