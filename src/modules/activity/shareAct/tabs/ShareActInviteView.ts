/*
 * Shows the grid of invited friends and free places, with a tip about the levels that pay and the
 * share line below. On opening it draws what the model holds and then asks the server for fresh
 * news of the invitations.
 */
import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ShareActConst } from '../ShareActConst.ts';
import { shareFoot } from '../ShareLine.ts';
import { ShareActInviteItem } from './ShareActInviteItem.ts';

const ShareActInviteSkin = skin(
  { width: '100%', height: '100%' },
  label('tipLb', { at: [46, 478, 548, 50], look: 'c s lines muted', text: tr(12158) }),
  commonList('list', {
    row: ShareActInviteItem,
    tileLayout: true,
    itemWidth: 180,
    itemHeight: 232,
    horizontalGap: 12,
    verticalGap: 12,
    ...between(534),
  }),
  button('testBtn', { colour: 'blue', label: 'Test', right: 112, top: 350, width: 96, height: 44 }),
  shareFoot(),
);

/** The friends who came by the lord's links. */
export class ShareActInviteView extends viewOf(ShareActInviteSkin) {
  protected override childrenCreated(): void {
    // The button opens a window for testing and is shown on the debug channel only.
    this.testBtn.visible = platform.getName() === PlatformAdapter.debug;
    this.testBtn.on('tap', () => App.ViewManager.open(ViewConst.ShareActTestUse));
  }

  /**
   * Drawing comes before the request, so the tab isn't empty while the answer is on its way.
   */
  override open(): void {
    super.open();
    this.updateByModel();
    this.dataReloaded();
  }

  override dataReloaded(): void {
    App.ControllerManager.applyFunc(ControllerConst.ShareAct, ShareActConst.SHARE_REFRESH_INVITE_INFO_REQ);
  }

  override updateByModel(): void {
    const record = modelOf(ControllerConst.ShareAct)?.actData;
    if (!record) return;
    this.list.refreshList(record.getInviteInfo());
    // Each target level becomes a text of its own, and the translated separator joins them: levels
    // 5, 10 and 20 give three texts with two separators.
    this.tipLb.text = App.tr(12161, record.invConf.map(({ t }) => App.tr(12162, t)).join(App.tr('、')));
    this.share.show(record);
  }
}
