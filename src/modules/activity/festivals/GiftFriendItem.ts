import type { BaseModel } from '#framework/BaseModel.ts';
import type { NoticeId } from '#framework/Notice.ts';
import { FriendItem } from '#modules/chat/lordRows/FriendItem.ts';
import type { AvatarVo } from '#modules/chat/social/messages.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';

/** A friend for a festival's gift; its window hears of him under `notice`. A tap on his head tells who he is. */
export const giftFriendItem = (festival: () => BaseModel | undefined, notice: NoticeId<[friend: number]>) =>
  class extends FriendItem {
    protected override childrenCreated(): void {
      super.childrenCreated();
      this.head.setClickHandler(() => WorldUtils.getPlayerInfo(this.data.id));
    }

    protected choose({ id }: AvatarVo): void {
      festival()?.notify(notice, id);
    }
  };
