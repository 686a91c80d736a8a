import { WxUtils } from '#common/notifications/WxUtils.ts';
import { withSkin } from '#engine/layout/Component.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { signSkin } from '../wars/sign/LeagueHegemonySignSkin.ts';
import { LeagueHegemonySignView } from '../wars/sign/LeagueHegemonySignView.ts';
import type { LeagueHCrossModel } from './LeagueHCrossModel.ts';

const ServerSkin = skin({ height: 44 }, frame('ui/field'), label('nameLb', { ...whole, look: 'c b' }));

class LeagueHegemonyCrossServer extends rowOf(ServerSkin)<string> {
  protected override dataChanged(): void {
    this.nameLb.text = this.data;
  }
}

/** Notices to which players of some channels can subscribe: of the sign-up, and of the battles. */
const notices = { wxNoticeGp1: 5, wxNoticeGp2: 6 } as const;
const noticeHeight = 52;

const LeagueHegemonyCrossSignSkin = signSkin(
  94,
  group({ at: [38, 0, 564, 36] }, heading({ at: [0, 0] }, tr(4201))),
  rowGroup('serverList', { row: LeagueHegemonyCrossServer, flow: 'tile', gap: 8, gapY: 8, at: [38, 42, 564, 44] }),
  group({ left: 42, bottom: 0, height: 44, flow: 'row', gap: 8 }, group('wxNoticeGp1', {}), group('wxNoticeGp2', {})),
);

export class LeagueHegemonyCrossSignView extends withSkin(LeagueHegemonySignView, LeagueHegemonyCrossSignSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    // The label stands alone in the foot.
    this.daysLb.top = 28;
  }

  override open(): void {
    super.open();
    for (const [name, notice] of Object.entries(notices))
      WxUtils.createWxSubscribe(this[name as keyof typeof notices], notice);
    if (this.wxNoticeGp1.children.length > 0) this.list.bottom = noticeHeight;
  }

  override close(): void {
    for (const name of Object.keys(notices)) WxUtils.removeWxSubscribe(this[name as keyof typeof notices]);
    super.close();
  }

  protected override showChampions(): void {
    super.showChampions();
    const { sss, l1sn, f1sn, mn } = this.controller.model as LeagueHCrossModel;
    this.leagueServerLb.text = this.hasChampions ? l1sn : '';
    this.lordServerLb.text = this.hasChampions && mn ? f1sn : '';
    if (sss.length > 0) this.serverList.rowWidth = (564 - 8 * (sss.length - 1)) / sss.length;
    this.serverList.data = sss;
  }
}
