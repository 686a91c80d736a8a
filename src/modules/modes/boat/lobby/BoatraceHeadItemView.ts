import { avatarIcon } from '#common/heads/nodes.ts';
import { formatLevel, formatStock } from '#common/text/numbers.ts';
import { highLine, highTitle, rowButton, rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { CommonConst } from '#framework/ids/CommonConst.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { crewInvitation } from '#modules/chat/chat/list/followMessage.ts';
import { DragonBoatConst } from '../DragonBoatConst.ts';
import type { CrewRecord, RowerRecord } from '../messages.ts';

/** A crew that the lord may join, or a seat in his own boat. */
export type LobbyRow =
  { readonly crew: CrewRecord } | { readonly seat: RowerRecord | undefined; readonly captain: number | undefined };

const BoatRaceHeadItemSkin = skin(
  { width: 532, height: 92 },
  rowPanel({}),
  avatarIcon('cIcon', { at: [12, 10, 72, 72] }),
  image('imgCap', { source: 'icon/crown', at: [8, 2, 30, 30] }),
  highTitle('labName', { width: 280 }),
  highLine('labCount', { width: 130 }),
  label('labPower', { at: [190, 48, 200, 24], look: 's muted' }),
  rowButton('btnJoin', { at: [400, 21, 120, 50], colour: 'jade', label: tr(5035) }),
  rowButton('btnDism', { at: [400, 21, 120, 50], colour: 'red', label: tr(5338) }),
  group(
    'recruitGp',
    whole,
    image({ source: 'ui/slot-empty', at: [12, 10, 72] }),
    rowButton('addGp', { at: [400, 21, 120, 50], label: tr(5013) }),
  ),
);

export class BoatraceHeadItemView extends rowOf(BoatRaceHeadItemSkin)<LobbyRow> {
  private get mid(): number | undefined {
    return modelOf(ControllerConst.Avatar)?.getAvatarInfo()?.id;
  }

  protected override childrenCreated(): void {
    this.btnDism.on('tap', this.leave, this);
    this.addGp.on('tap', this.invite, this);
    this.btnJoin.on('tap', () => {
      if ('crew' in this.data)
        App.ControllerManager.applyFunc(ControllerConst.Boat, DragonBoatConst.BOAT_JOIN_TEAM_REQ, this.data.crew.tid);
    });
  }

  protected override dataChanged(): void {
    const { data, mid } = this;
    const isCrew = 'crew' in data;
    const shown = isCrew ? data.crew : data.seat;
    this.btnJoin.visible = isCrew;
    this.cIcon.visible = shown !== undefined;
    if (shown) this.cIcon.setInfoData(shown.ic);
    this.imgCap.visible = !isCrew && this.index === 0;
    this.recruitGp.visible = !shown;
    this.addGp.visible = !isCrew && data.captain === mid;
    this.labName.text = shown?.n ?? '';
    this.labPower.text = '';
    this.btnDism.visible = false;
    if (isCrew) this.labCount.markup = App.tr(5342, `${data.crew.s}/3`);
    else if (data.seat) {
      const { lv, s, aid } = data.seat;
      this.labCount.text = formatLevel(lv);
      this.labPower.text = App.tr(10016, formatStock(s));
      this.btnDism.visible = data.captain === mid || aid === mid;
      this.btnDism.label = App.tr(aid === mid ? 5338 : 20875);
    } else this.labCount.text = '';
  }

  /** Out of the boat: the lord himself, or whom he as its captain sends away. */
  private leave(): void {
    if ('crew' in this.data || !this.data.seat) return;
    const { aid } = this.data.seat;
    if (aid === this.mid) App.ControllerManager.applyFunc(ControllerConst.Boat, DragonBoatConst.BOAT_QUIT_TEAM_REQ);
    else if (this.data.captain === this.mid)
      App.ControllerManager.applyFunc(ControllerConst.Boat, DragonBoatConst.BOAT_KICK_OUT_TEAM_REQ, aid);
  }

  private invite(): void {
    App.ControllerManager.applyFunc(ControllerConst.Common, CommonConst.SHOW_SHARE, {
      view: this.addGp,
      shareType: ShareType.TEXT,
      shareId: crewInvitation,
      fill: [],
    });
  }
}
