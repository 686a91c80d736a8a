import { ItemUtils } from '#common/items/ItemUtils.ts';
import { say } from '#common/tips/say.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { WireNotice } from '#framework/Notice.ts';
import type { SocialLists, SocialUpdate } from './messages.ts';
import { everybody } from './SocialConst.ts';
import type { SocialController } from './SocialController.ts';

/** What the lists of friends, gifts, enemies and blocked lords ask of the server, and what its answers do. */
export class SocialProxy extends BaseProxy<SocialController> {
  constructor(controller: SocialController) {
    super(controller);
    this.listen(
      ['SOCIAL_GIFT_PUSH', 'SOCIAL_FRIEND_PUSH', 'SOCIAL_ENEMY_PUSH', 'SOCIAL_ENEMY_LOCK_RES'],
      (update, key) => this.merge(update, key),
    );
    this.listen('SOCIAL_FRIEND_RES', (update) => this.merge(update, ProtoType.SOCIAL_FRIEND_PUSH, 12095));
    this.listen(['SOCIAL_FRIEND_ALL_RES', 'SOCIAL_FRIEND_NAME_RES'], (update, key) => this.merge(update, key, 12095));
    this.listen('SOCIAL_GIFT_OBTAIN_RES', (update, key) => {
      this.merge(update, key, 12094);
      ItemUtils.showItems(update.ob);
    });
    this.listen(['SOCIAL_FRIEND_UN_RES', 'SOCIAL_UNFRIEND_PUSH'], ({ ids }, key) => {
      this.model.removeFriend(ids);
      this.model.notify(key);
      if (key === ProtoType.SOCIAL_FRIEND_UN_RES) say(12104);
    });
    this.listen('SOCIAL_FRIEND_REC_RES', ({ a }, key) => {
      if (a) this.model.setRecommended(a);
      this.model.notify(key);
      if (!a?.length) say(12100);
    });
    this.listen('SOCIAL_RESET_PUSH', (lists, key) => {
      this.model.replace(lists);
      this.model.notify(key);
    });
  }

  load = () => this.requestAlways('SOCIAL_INFO_REQ', {}, this.loaded).done();
  /** For the window's timer. */
  renew = () => void this.requestSilently('SOCIAL_INFO_REQ', {}, this.loaded);

  private readonly loaded = (lists: SocialLists, key: WireNotice): void => {
    this.model.replace({ f: [], g: [], b: [], e: [], hs: [], ho: [], ...lists });
    this.model.notify(key);
  };

  recommend = () => this.requestOnce('SOCIAL_FRIEND_REC_REQ', {});
  befriend = (tid: number) => this.request('SOCIAL_FRIEND_REQ', { tid });
  befriendAll = (tids: string) => this.request('SOCIAL_FRIEND_ALL_REQ', { tids });
  befriendByName = (tid: string) => this.request('SOCIAL_FRIEND_NAME_REQ', { tid });
  unfriend = (tid: number) => this.request('SOCIAL_FRIEND_UN_REQ', { tid });

  sendGift = (tid: number) =>
    this.request('SOCIAL_GIFT_REQ', { tid }, (update, key) =>
      this.merge(update, key, tid === everybody ? 12097 : 12096),
    );
  takeGift = (tid: number) => this.request('SOCIAL_GIFT_OBTAIN_REQ', { tid });

  block = (tid: number) =>
    this.request('SOCIAL_BLOCK_REQ', { tid }, (update, key) => {
      this.model.removeFriend([tid]);
      this.merge(update, key, 12106);
    });
  unblock = (tid: number) =>
    this.request('SOCIAL_BLOCK_UN_REQ', { tid }, (_, key) => this.merge({ bm: [tid] }, key, 12105));

  lockEnemy = (tid: number, lock: number) => this.request('SOCIAL_ENEMY_LOCK_REQ', { tid, lock });

  private merge(update: SocialUpdate, key: WireNotice, toast?: number): void {
    this.model.merge(update);
    this.model.notify(key);
    if (toast) say(toast);
  }
}
