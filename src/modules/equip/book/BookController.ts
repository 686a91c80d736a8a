/*
 * Sets up the book module: it creates the model and the proxy, registers the views, and maps each
 * function id in `BookConst` to a method of the proxy. Other modules reach books through those
 * ids. The bare imports run their modules' own registrations as soon as this one is loaded.
 */
import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import './building.ts';
import { BookConst } from './BookConst.ts';
import { BookModel } from './BookModel.ts';
import { BookProxy } from './BookProxy.ts';
import { views } from './views.ts';
import './guideSwitches.ts';
import './itemKind.ts';
import './shares.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Book]: BookController;
  }
}

/** Military books: the gear of the four kinds of troops. */
export class BookController extends BaseController<BookModel> {
  /**
   * Created right after `super()` returns and before the model is assigned, so the proxy's
   * constructor cannot count on `model` being set here.
   */
  private readonly proxy = new BookProxy(this);

  constructor() {
    super();
    this.model = new BookModel(this);
    App.ViewManager.registerAll(views, this);
    const { proxy } = this;
    // Without its promise: the start does not wait for books.
    this.registerFunc(BookConst.BOOK_LOAD_REQ, () => void proxy.load());
    // Passed as a bare reference, like those below, which does not by itself bind `proxy` as
    // `this`.
    this.registerFunc(BookConst.BOOK_EQUIP_REQ, proxy.equip);
    this.registerFunc(BookConst.BOOK_UNLOAD_REQ, proxy.unload);
    this.registerFunc(BookConst.BOOK_COMPOSE_REQ, proxy.compose);
    this.registerFunc(BookConst.BOOK_ALL_COMPOSE_REQ, proxy.composeAll);
    this.registerFunc(BookConst.BOOK_STRENGTH_REQ, proxy.strengthen);
    this.registerFunc(BookConst.BOOK_REMOULD_REQ, proxy.reform);
    this.registerFunc(BookConst.BOOK_SHARE_REQ, proxy.share);
  }
}
