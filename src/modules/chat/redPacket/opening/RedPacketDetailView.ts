/*
 * Shows the packet that the model holds: its sender, its gold, the own share and a row for each
 * grab. `open` reads the detail once, so it has to be stored before the view opens. For anyone but
 * the sender of a personal packet it also writes the state that follows from the rows back to the
 * chat.
 */
import { avatarIcon } from '#common/heads/nodes.ts';
import { commonList } from '#common/lists/nodes.ts';
import { commonDlg } from '#common/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { price } from '#engine/layout/furniture/blocks.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { RedPacketState } from '../../chat/ChatConst.ts';
import type { RedPacketController } from '../RedPacketController.ts';
import { RedPacketDetailItem } from './RedPacketDetailItem.ts';

const RedPacketDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(12187), dlgHeight: 720 },
    group(
      { at: [34, 62, 524, 120] },
      frame('ui/panel-dark'),
      avatarIcon('head', { at: [16, 16, 88, 88] }),
      label('nameLb', { at: [120, 24, 240, 32], look: 'night h' }),
      label('ownLb', { at: [120, 62, 240, 30], look: 'night b gilt' }),
      label({ right: 20, top: 26, width: 140, height: 26, look: 'r s night muted', text: tr(1830) }),
      price('totalLb', { right: 20, top: 56, height: 36, icon: 'icon/ingot' }),
    ),
    label('leftLb', { at: [38, 190, 260, 30], look: 's b muted' }),
    label('allTakenLb', { at: [298, 190, 256, 30], look: 'r s muted' }),
    commonList('list', { row: RedPacketDetailItem, gap: 4, left: 34, width: 524, top: 232, bottom: 56 }),
  ),
);

/** What stands above and below the rows. */
const around = 290;
/** From one row to the next. */
const rowStep = 96;
/** Rows that are shown at once. */
const mostShown = 5;

/**
 * Rounds up to the next whole unit: 59 stays in seconds, 61 gives 2 minutes, and 3541 would give
 * 60 minutes and so becomes 1 hour.
 */
function timeText(seconds: number): string {
  const minutes = Math.ceil(seconds / 60);
  if (seconds < 60) return seconds + App.tr(1836);
  return minutes < 60 ? minutes + App.tr(1837) : Math.ceil(seconds / 3600) + App.tr(1838);
}

/** Who has got how much of a packet. */
export class RedPacketDetailView extends viewOf(RedPacketDetailSkin)<RedPacketController> {
  /** `isPersonal`: the sender looks at what he sent to a friend. */
  override open(isPersonal = false): void {
    super.open();
    const { model } = this.controller;
    const detail = model.getRedPacketGrabDetail();
    if (!detail) return;
    // The rows are absent while the player can still grab; the empty list lets the sums below work
    // then too.
    const { redId, icon, sendName, totalNum, totalMoney, seconds, grabRecords = [] } = detail;
    this.head.visible = this.nameLb.visible = !!icon;
    if (icon) this.head.setInfoData(icon);
    this.nameLb.text = App.tr(1832, sendName);
    this.totalLb.text = App.tr(1831, formatCount(totalMoney));
    // Room for one row at least and five at most: 386 high without rows, 578 with three, 770 from
    // five on, where the list has to scroll.
    this.dlg.dlgHeight = around + rowStep * Math.min(mostShown, Math.max(1, grabRecords.length));
    this.list.refreshList(grabRecords);

    this.leftLb.visible = !isPersonal;
    this.allTakenLb.visible = !isPersonal && grabRecords.length >= totalNum;
    // The sender has no share of his own here, and his look must not change the packet's state, so
    // this returns before `setState`.
    if (isPersonal) {
      this.ownLb.text = grabRecords.length === 0 ? App.tr(1844) : '';
      return;
    }
    const own = grabRecords.find(({ isSelf }) => isSelf)?.gold ?? 0;
    this.ownLb.text = own > 0 ? App.tr(1833, own) : App.tr(1834);
    // With 3 of 5 shares taken, the text gets 2 and 5.
    this.leftLb.text = App.tr(1839, totalNum - grabRecords.length, totalNum);
    this.allTakenLb.text = App.tr(1835, timeText(seconds));
    // A packet opened from the chat may have been taken long before; this brings its message up to
    // date. `setState` tells nobody if nothing changes.
    model.setState(redId, own > 0 ? RedPacketState.HAVEGOT : RedPacketState.GOTALL);
  }
}
