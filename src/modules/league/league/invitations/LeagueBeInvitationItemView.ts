import { leagueFlag } from '#common/heads/LeagueFlagItem.ts';
import { button, tapGroup } from '#common/nodes.ts';
import { clock } from '#engine/clock.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { LeagueConst } from '../LeagueConst.ts';
import type { LeagueController } from '../LeagueController.ts';

const LeagueBeInvitationItemSkin = skin(
  { width: '100%', height: '100%' },
  group(
    'noticeGp',
    { centerX: 0, width: 460, top: '56%', height: 132 },
    frame('ui/popup'),
    leagueFlag('flag', { at: [14, 16, 100, 100] }),
    label('nameLb', { at: [124, 14, 270, 30], look: 'gilt h' }),
    label('descLb', { at: [124, 46, 300, 26], look: 'night s', markup: tr(5328) }),
    button('checkBtn', { colour: 'blue', label: tr(3121), at: [124, 74, 150, 48] }),
    tapGroup('closeBtn', { at: [402, -12, 60, 60] }, image({ source: 'ui/sign-close', at: [4, 4, 52] })),
  ),
);

/** Milliseconds for which each invitation is shown. */
const showTime = 5000;

/** Tells a lord without an alliance who would like to have him: one invitation after the other. */
export class LeagueBeInvitationItemView extends viewOf(LeagueBeInvitationItemSkin)<LeagueController> {
  private since = 0;

  protected override childrenCreated(): void {
    this.setResGp('release_quickInvite');
    this.noticeGp.visible = false;
    this.closeBtn.on('tap', this.resum, this);
    this.checkBtn.on('tap', () => void this.look());
  }

  /** Shows the first invitation of the queue. */
  setNext(): void {
    const { model } = this.controller;
    const [next] = model.beInvitationList;
    this.hide();
    if (!next || model.league) return;
    this.noticeGp.visible = true;
    this.nameLb.text = next.nm;
    this.flag.setData(next.fg, next.tt);
    this.since = clock.now();
    App.TimerManager.doTimer(500, 0, this.tick, this);
  }

  hide(): void {
    this.noticeGp.visible = false;
    App.TimerManager.remove(this.tick, this);
  }

  /** The player is done with the first invitation: the next one comes. */
  resum(): void {
    this.controller.model.beInvitationList.shift();
    this.setNext();
  }

  private tick(): void {
    if (clock.now() - this.since > showTime) this.resum();
  }

  /** The invitation stays first in the queue until its screen is closed; without a screen the next one comes. */
  private async look(): Promise<void> {
    const [invitation] = this.controller.model.beInvitationList;
    if (!invitation) return;
    this.hide();
    this.controller.setMailId(invitation.mid);
    await this.applyFunc(LeagueConst.LOOK_LEAGUE_INVITE_REQ, invitation.id)?.done();
    if (App.ViewManager.isOpen(ViewConst.LeagueBeInvitation)) return;
    this.controller.setMailId();
    this.resum();
  }

  override close(): void {
    super.close();
    this.hide();
  }
}
