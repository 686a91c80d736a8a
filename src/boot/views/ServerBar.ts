import { assign } from '#engine/assign.ts';
import { Control } from '#engine/controls/Control.ts';
import { Label } from '#engine/display/Label.ts';
import { hasState, type ServerRecord } from '../account/ServerRecord.ts';
import { LoginUtil } from '../LoginUtil.ts';
import { BootBitmap } from '../widgets/BootBitmap.ts';

/** Tells the server that the player will enter, and its state. */
export class ServerBar extends Control {
  private readonly lastserver = assign(new Label('', 'lit h'), { name: 'lastserver' });
  private readonly stateImg = assign(new BootBitmap(), { name: 'stateImg' });
  private readonly stateTxt = assign(new Label('', 'lit b r'), { name: 'stateTxt' });

  constructor() {
    super();
    this.width = 440;
    this.height = 64;
    this.add(assign(new BootBitmap('dl_img_xzfwqd_png'), { width: '100%', height: '100%' } as const));
    this.add(assign(this.stateImg, { left: 18, centerY: -1 }));
    this.add(assign(this.lastserver, { top: 0, bottom: 2 }));
    this.add(assign(this.stateTxt, { right: 20, top: 0, bottom: 2 }));
  }

  private showState(text: number, picture: string): void {
    this.stateTxt.textFlow = LoginUtil.formatTextFlow(LoginUtil.tr(text));
    this.stateImg.source = picture;
    assign(this.lastserver, { left: picture ? 58 : 22, right: this.stateTxt.measure().width + 32 });
  }

  /** Shows the last of the server's states. */
  show(server: ServerRecord): void {
    const isNew = hasState(server, 'fresh');
    this.lastserver.textFlow = LoginUtil.formatTextFlow(isNew ? LoginUtil.tr(4120) : '{0}', server.ne);
    if (isNew) this.showState(4121, 'v1_img_w_liuchang_png');
    else if (hasState(server, 'closed')) this.showState(4119, 'v1_img_w_weihu_png');
    else if (hasState(server, 'hot')) this.showState(4118, 'v1_img_w_baoman_png');
    else this.showState(3, '');
  }
}
