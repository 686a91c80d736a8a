import { FireEventType } from '#boot/platform/FireEventType.ts';
import { fingerAt } from '#common/guide.ts';
import { commonList } from '#common/lists/nodes.ts';
import { restIfMoved } from '#common/lists/restIfMoved.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { writtenIn } from '#common/text/isBlank.ts';
import { say } from '#common/tips/say.ts';
import { textInput } from '#engine/input/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AddFriendItem } from './rows/AddFriendItem.ts';
import { SocialConfig } from './SocialConfig.ts';
import { SocialConst } from './SocialConst.ts';
import type { SocialController } from './SocialController.ts';

const AddFriendViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(12085), dlgHeight: 806 },
    image({ source: 'ui/field', at: [34, 64, 380, 52] }),
    textInput('nameInput', { at: [50, 65, 350, 50], prompt: tr(12086) }),
    button('searchBtn', { colour: 'blue', label: tr(12123), at: [426, 64, 132, 52] }),
    label('countLb', { at: [38, 126, 516, 30], look: 's b muted' }),
    commonList('list', { row: AddFriendItem, gap: 10, at: [34, 168, 524, 504] }),
    windowButtons(
      button('refreshBtn', { colour: 'blue', label: tr(12124) }),
      button('addAllBtn', { colour: 'gold', label: tr(12125) }),
    ),
  ),
);

/** New friends: those whom the server recommends, or one by his name. */
export class AddFriendView extends viewOf(AddFriendViewSkin)<SocialController> {
  protected override childrenCreated(): void {
    fingerAt(this.addAllBtn, 'friend_all_btn');
    this.dlg.setCloseNewGudie('friend_addClose_btn');
    this.searchBtn.on('tap', this.search, this);
    this.addAllBtn.on('tap', this.addAll, this);
    this.refreshBtn.on('tap', () => this.applyFunc(SocialConst.SOCIAL_FRIEND_REC_REQ));
  }

  override open(): void {
    super.open();
    this.nameInput.text = '';
    this.showCount();
    this.applyFunc(SocialConst.SOCIAL_FRIEND_REC_REQ);
  }

  override dataReloaded(): void {
    this.applyFunc(SocialConst.SOCIAL_FRIEND_REC_REQ);
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    const lords = this.controller.model.getReCommonList();
    const isAction = notice === ProtoType.SOCIAL_FRIEND_REC_RES;
    this.showCount();
    const before = this.list.listData;
    this.list.refreshList(lords.map((avatarVo) => ({ avatarVo, isAction })));
    for (const part of [this.list, this.addAllBtn])
      restIfMoved(part, before, this.list.listData, ({ avatarVo }) => avatarVo.id);
    this.addAllBtn.enabled = lords.length > 0;
  }

  private showCount(): void {
    this.countLb.text = App.tr(12084, this.controller.model.getFriendCount(), SocialConfig.getFriendNum());
  }

  private search(): void {
    const name = writtenIn(this.nameInput);
    if (name === '') {
      say(12089);
      return;
    }
    this.applyFunc(SocialConst.SOCIAL_FRIEND_NAME_REQ, name);
    void platform.fireEvent(FireEventType.COLLECT, 'Search');
  }

  private addAll(): void {
    const lords = this.controller.model.getReCommonList();
    if (lords.length === 0) say(12090);
    else this.applyFunc(SocialConst.SOCIAL_FRIEND_ALL_REQ, lords.map(({ id }) => `${id},`).join(''));
  }
}
