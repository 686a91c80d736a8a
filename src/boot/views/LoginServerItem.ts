import { assign } from '#engine/assign.ts';
import { Control } from '#engine/controls/Control.ts';
import { Label } from '#engine/display/Label.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { hasState, type ServerRecord } from '../account/ServerRecord.ts';
import { LoginUtil } from '../LoginUtil.ts';
import { BootBitmap } from '../widgets/BootBitmap.ts';
import type { Row, RowData } from '../widgets/BootList.ts';

export interface ServerData extends RowData {
  readonly itemData: ServerRecord;
}

/** A server with its state, and with the lord whom the account has there. */
export class LoginServerItem extends Control implements Row<ServerData> {
  private readonly state = this.add(new BootBitmap());
  private readonly server = this.add(assign(new Label('', 'b night'), { name: 'server' }));
  private readonly role = this.add(assign(new Label('', 's night'), { name: 'role' }));
  private row!: ServerData;

  constructor() {
    super();
    this.width = 412;
    this.height = 66;
    const background = new BootBitmap('com_img_cheanniudi_png');
    this.add(assign(background, { width: '100%', height: '100%' } as const), 0);
    assign(this.state, { left: 14, centerY: -1 });
    assign(this.server, { left: 48, right: 14, top: 0 });
    assign(this.role, { left: 48, right: 14, top: 33, height: 24 });
  }

  get data(): ServerData {
    return this.row;
  }
  set data(data: ServerData) {
    this.row = data;
    const server = data.itemData;
    this.state.source = iconOf(server);
    this.server.textFlow = LoginUtil.formatTextFlow(LoginUtil.tr(11), server.ne);
    const lord = LoginUtil.geMyServerByServerId(server.id);
    this.server.height = lord ? 40 : 64;
    this.role.textFlow = lord ? LoginUtil.formatTextFlow(LoginUtil.tr(10), lord.lv, escapeMarkup(lord.name)) : [];
  }
}

/** Here a hot server is hot first of all. One without a state counts as hot, too. */
function iconOf(server: ServerRecord): string {
  if (hasState(server, 'hot')) return 'v1_img_w_bm_png';
  if (hasState(server, 'closed')) return 'v1_img_w_wh_png';
  return hasState(server, 'fresh') ? 'v1_img_w_xf_png' : 'v1_img_w_bm_png';
}
