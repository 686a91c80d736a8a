import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import { eventController } from '../activity/eventController.ts';
import type { EventBody } from '../activity/messages.ts';
import { addEventPage } from '../activity/pages.ts';
import { WelfareBulletinConst } from './WelfareBulletinConst.ts';
import { WelfareBulletinTips } from './WelfareBulletinTips.ts';
import { WelfareBulletinView } from './WelfareBulletinView.ts';

export interface Bulletin {
  readonly id: number;
  readonly title: string;
  /** May hold markup. */
  readonly context: string;
  /** 0: the player has not read it. */
  readonly isRead: number;
}

export interface BulletinBody extends EventBody {
  notices?: Bulletin[];
  /** A notice, and whether it was read. */
  nid?: number;
  isRead?: number;
}

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.WelfareBulletin]: WelfareBulletinController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.WelfareBulletinView]: WelfareBulletinView;
    [ViewConst.WelfareBulletinTips]: WelfareBulletinTips;
  }
}
declare module '#framework/net/Messages.ts' {
  interface Messages {
    NOTICEACT_LOAD_REQ: Empty;
    NOTICEACT_LOAD_RES: BulletinBody;
    NOTICEACT_DELRED_REQ: { nid: number };
    NOTICEACT_DELRED_RES: BulletinBody;
  }
}

class WelfareBulletinVo extends ActivityVo {
  bulletin: readonly Bulletin[] = [];

  override updateData(body: BulletinBody): void {
    super.updateData(body);
    const { notices, nid, isRead } = body;
    this.bulletin = notices ?? this.bulletin;
    if (isRead) this.bulletin = this.bulletin.map((notice) => (notice.id === nid ? { ...notice, isRead } : notice));
  }
}

class WelfareBulletinModel extends ActivityBaseModel<WelfareBulletinVo> {
  constructor() {
    super(ActivityIds.WELFARE_BULLETIN, WelfareBulletinVo, ViewConst.WelfareBulletinView);
  }

  override getRedNum(): number {
    return this.actData?.bulletin.filter(({ isRead }) => isRead <= 0).length ?? 0;
  }
}

class WelfareBulletinProxy extends ActivityBaseProxy<WelfareBulletinModel> {
  private readonly loaded = (update: BulletinBody) => this.merge(update, ProtoType.NOTICEACT_DELRED_RES);

  load = () => this.requestAlways('NOTICEACT_LOAD_REQ', {}, this.loaded);
  read = (nid: number) => this.requestOnce('NOTICEACT_DELRED_REQ', { nid }, this.loaded);
}

/** What the game's operators have to tell. */
export class WelfareBulletinController extends eventController(
  WelfareBulletinModel,
  WelfareBulletinConst,
  WelfareBulletinProxy,
  (event) => ({
    WELFARE_BULLETIN_REQ: event.read,
    BULLETIN_INFO_REQ: event.load,
  }),
) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.WelfareBulletinTips, { WelfareBulletinTips }, this, LayerManager.UI_Main);
  }
}

addEventPage(ViewConst.WelfareBulletinView, { WelfareBulletinView });
