import { Log } from '#engine/Log.ts';
import { client } from '../../client.ts';
import { LoginUtil } from '../../LoginUtil.ts';
import type { EventHandlers, RoleReport } from '../ChannelEvents.ts';
import { FunctionID } from '../FunctionID.ts';
import type { Order, OrderReply } from '../Platform.ts';
import { PlatformAdapter } from '../PlatformAdapter.ts';
import type { RoleAnswer } from './sdk.ts';
import { gameQuery, shareWithSdk } from './tovSdk.ts';
import { WxPlatform } from './WxPlatform.ts';

/** What the player is told, by the channel's word for how his payment ended. */
const payDialogs: Readonly<Record<string, (msg?: string) => readonly [title: string, content: string]>> = {
  SUCCESS: () => [LoginUtil.tr('支付成功'), LoginUtil.tr('支付成功')],
  YD_TIPS: (msg = '') => [LoginUtil.tr('温馨提示'), msg],
  NOT_ALLOW: () => [LoginUtil.tr('支付失败'), LoginUtil.tr('暂不支持支付')],
};

/** The same runtime with a newer SDK: players can prove their names and subscribe to messages. */
export class NewwxPlatform extends WxPlatform {
  protected override readonly id = PlatformAdapter.newwx;
  protected override readonly on = [
    FunctionID.WXKEFUICON,
    FunctionID.COLLECTGIFT,
    FunctionID.AUTHORIZATION,
    FunctionID.VASP_AUTONYM,
    FunctionID.WEIXIN_SUBSCRIBE,
    FunctionID.SHARE,
    FunctionID.ATTENTION_ACT,
  ];
  protected override readonly off = [];
  protected override readonly namesProduct = false;
  protected override readonly AUDIT_SERVER_ID = [1269998];
  protected override readonly authLook = { image: 'res/v1_img_wzsq.png', width: 304, height: 48, rise: 170 };
  private isWatching = false;

  protected override get events(): EventHandlers {
    return {
      ...super.events,
      share: (_role, callback, owner) => shareWithSdk(callback, owner),
      // The reward follows when the channel says that the player has done it.
      realname: () => TovSdk.goRealname(() => Log.trace('goRealname')),
      subscribe: (template) => this.getSubscribe(template),
    };
  }

  override copyToClipboard(data: string): void {
    wx.setClipboardData({ data });
  }

  protected override shareGame(): void {
    TovSdk.share(gameQuery());
  }

  override pay(orderReply: OrderReply, order: Order): void {
    TovSdk.pay(this.paymentRecord(orderReply, order), ({ ret, msg }) => {
      Log.trace('pay:', ret);
      const [title, content] = payDialogs[ret]?.(msg) ?? [];
      if (title && content !== undefined) wx.showModal({ title, content, showCancel: false });
    });
  }

  /** A tick that the player takes away is the game's own affair. */
  private getSubscribe(template: number | string): void {
    if (client.isSubscribed?.(template)) {
      client.toggleSubscription?.(template);
      return;
    }
    TovSdk.requestSubscribeMessage([template], (answer) => {
      // The channel does not say where in its answer the player's word stands.
      const isRefused = /"(reject|ban)"/.test(JSON.stringify(answer) ?? '');
      if (!isRefused && !client.isSubscribed?.(template)) client.toggleSubscription?.(template);
    });
  }

  // ---- real names ----

  protected override updateRole(report: RoleReport): Promise<void> | undefined {
    const isAnswered = super.updateRole(report);
    if (report === 'createRole' || report === 'enterGame') this.initialInfo();
    return isAnswered;
  }

  protected override roleReportCallBack(answer: RoleAnswer | undefined, report: RoleReport): void {
    super.roleReportCallBack(answer, report);
    if (report === 'enterGame') this.switchFunc(FunctionID.VASP_AUTONYM, answer?.data?.msg?.show_realname === true);
  }

  /** The button of the customer service always shows. */
  protected override showService(): void {}

  /** The player proves his name outside the game: the channel is asked whenever he comes back. */
  private initialInfo(): void {
    const ask = () => TovSdk.getRealnameInfo((answer) => this.realNamePrize(answer));
    if (!this.isWatching) wx.onShow(ask);
    this.isWatching = true;
    ask();
  }

  private realNamePrize(answer: RoleAnswer): void {
    const { accountData } = LoginUtil;
    if (!answer.data?.msg?.realname || !accountData) return;
    const { phoneBind, follow, account } = accountData;
    client.reportProved?.({ verify: 1, phoneBind, follow, account });
  }
}
