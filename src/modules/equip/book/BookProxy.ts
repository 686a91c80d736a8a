import { ItemUtils } from '#common/items/ItemUtils.ts';
import { say } from '#common/tips/say.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import type { Messages } from '#framework/net/Messages.ts';
import type { BookController } from './BookController.ts';

/** What the library asks of the server, and what its answers do. */
export class BookProxy extends BaseProxy<BookController> {
  constructor(controller: BookController) {
    super(controller);
    this.listen(['BOOK_EQUIP_RES', 'BOOK_UNLOAD_RES'], ({ ty, up }, key) => {
      this.model.refreshListState(up ?? [], ty);
      this.model.notify(key);
    });
    this.listen('BOOK_COMPOSE_RES', ({ nb }, key) => {
      this.model.refreshBookList(nb);
      this.model.notify(key);
      say(7232);
    });
    this.listen('BOOK_ALL_COMPOSE_RES', ({ nb, ob }, key) => {
      this.model.refreshBookList(nb);
      this.model.notify(key);
      say(7232);
      if (ob) ItemUtils.showItems(ob);
    });
    this.listen('BOOK_STRENGTH_RES', ({ suc, up }, key) => {
      this.model.refreshBookList(suc === 1 && up ? [up] : []);
      this.model.isSuc = suc;
      this.model.notify(key);
    });
    this.listen('BOOK_REMOULD_RES', ({ suc, up }, key) => {
      if (suc !== 1 || !up) return;
      say(7222);
      this.model.refreshBookList([up]);
      this.model.notify(key);
    });
    // Positions follow the lord's level by themselves: only a failing state has something to tell.
    this.listen('BOOK_SLOT_OPEN_PUSH', () => {});
  }

  load = () =>
    this.requestAlways('BOOK_LOAD_REQ', {}, (body, key) => {
      this.model.refreshData(body);
      this.model.notify(key);
    }).done();

  equip = (body: Messages['BOOK_EQUIP_REQ']) => this.requestEachTime('BOOK_EQUIP_REQ', body);
  unload = (uid: string) => this.requestEachTime('BOOK_UNLOAD_REQ', { uid });
  compose = (id: number) => this.requestEachTime('BOOK_COMPOSE_REQ', { id });
  composeAll = () => this.requestEachTime('BOOK_ALL_COMPOSE_REQ', {});
  strengthen = (body: Messages['BOOK_STRENGTH_REQ']) => this.requestEachTime('BOOK_STRENGTH_REQ', body);
  reform = (uid: string) => this.requestEachTime('BOOK_REMOULD_REQ', { uid });
  share = (uid: string, channel: number) => this.requestEachTime('BOOK_SHARE_REQ', { uid, channel }, () => say(10173));
}
