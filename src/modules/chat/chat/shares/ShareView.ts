import { button } from '#common/nodes.ts';
import { sendThing } from '#common/shares/shares.ts';
import { say } from '#common/tips/say.ts';
import type { Part } from '#engine/display/Part.ts';
import { toStage } from '#engine/input/touch.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { LeagueUtil } from '#modules/league/league/LeagueUtil.ts';
import { crewInvitation } from '../list/followMessage.ts';
import type { Share } from './Share.ts';
import './sendShare.ts';

const ShareSkin = skin(
  { width: '100%', height: '100%' },
  group('cancelMask', { ...whole }),
  group(
    'box',
    { width: 236, height: 164, touchEnabled: true },
    frame('ui/popup'),
    button('worldBtn', { colour: 'blue', at: [24, 24, 188, 54] }),
    button('leagueBtn', { colour: 'jade', at: [24, 86, 188, 54] }),
  ),
);

/** Beside a share button: to the world, or to the alliance? */
export class ShareView extends viewOf(ShareSkin) {
  private share!: Share;

  protected override childrenCreated(): void {
    this.cancelMask.on('tap', () => App.ViewManager.closeView(this));
    this.worldBtn.on('tap', () => this.send(ChatChannel.WORLD));
    this.leagueBtn.on('tap', () => (LeagueUtil.isHave() ? this.send(ChatChannel.LEAGUE) : say(5435)));
  }

  override open(share: Share): void {
    super.open();
    this.share = share;
    const asks = share.shareId === crewInvitation;
    this.worldBtn.label = App.tr(asks ? 11003 : 10804);
    this.leagueBtn.label = App.tr(asks ? 11002 : 10805);
    this.placeBeside(share.view);
  }

  override windowResized(): void {
    this.placeBeside(this.share.view);
  }

  /** Stands below a control, or above it where there is no room. */
  private placeBeside(control: Part): void {
    const { box } = this;
    const [corner, origin] = [toStage(control), toStage(this)];
    const [x, y] = [corner.x - origin.x + (control.width - box.width) / 2, corner.y - origin.y];
    box.left = Math.max(0, Math.min(this.width - box.width, x));
    box.top = y + control.height + box.height > this.height ? y - box.height : y + control.height;
  }

  private send(channel: number): void {
    sendThing(this.share, channel);
    App.ViewManager.closeView(this);
  }
}
