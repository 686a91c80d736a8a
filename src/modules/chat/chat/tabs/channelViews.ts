import { App } from '#framework/App.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ChannelView } from './ChannelView.ts';

export class WorldChatView extends ChannelView {
  protected readonly channel = ChatChannel.WORLD;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The page of the quiz takes room from the list. Not at once: sizes are just being worked out.
    this.chatSc.on('resize', () => {
      if (App.ViewManager.isOpen(ViewConst.AnswerPage))
        App.TimerManager.doFrame(1, 1, () => this.chatSc.scrollToBottom(), this);
    });
  }
}

export class SystemChatView extends ChannelView {
  protected readonly channel = ChatChannel.SYSTEM;
}

/** The channel of the mode whose screen is open. */
export class CrossChatView extends ChannelView {
  protected get channel(): number {
    return modelOf(ControllerConst.Chat)?.crossType ?? 0;
  }
}
