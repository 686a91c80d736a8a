/*
 * Takes the client from its configuration to the channel login. The constructor puts the
 * configuration and the platform's adapter in place; being added to the stage sets up the resource
 * loader and the stage's size, then starts a chain of loading steps. These run one after another,
 * since later ones use what earlier ones brought, and report their progress to the platform.
 */
import { device } from '#engine/device/device.ts';
import { Group } from '#engine/display/Group.ts';
import { stage } from '#engine/display/Stage.ts';
import { Log } from '#engine/Log.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { offerHanFont } from '#engine/text/hanFont.ts';
import { client } from './client.ts';
import { insist } from './insist.ts';
import { LoginUtil } from './LoginUtil.ts';
import { adapterFor } from './platform/adapters.ts';
import { FireEventType } from './platform/FireEventType.ts';
import { StartVersionManager } from './StartVersionManager.ts';
import { logoPicture, newLogo } from './widgets/newLogo.ts';

/** The first thing on the stage: brings the client from its configuration to the login of its channel. */
export class LoginMain extends Group {
  /**
   * The configuration has to be set before `initPlatform`, which reads the platform's id from it.
   * The UUID is made anew at each start and later identifies the device steps that are counted.
   */
  constructor() {
    super();
    LoginUtil.LoginMain = this;
    LoginUtil.gameCfg = globalThis._gameCfg_;
    LoginUtil.gameCfg.uuid = LoginUtil.generateUUID();
    this.inputAdapter();
    this.initPlatform();
    this.width = '100%';
    this.once('added', this.onAddToStage, this);
    this.once('removed', this.onRemoveFromStage, this);
  }

  /** The keyboard of a browser must not move the canvas. */
  private inputAdapter(): void {
    const canvas = device.isMobile || typeof document === 'undefined' ? null : document.querySelector('canvas');
    if (canvas) canvas.style.position = 'fixed';
  }

  /**
   * An adapter that is already there is kept.
   */
  private initPlatform(): void {
    if (globalThis.platform) return;
    const id = LoginUtil.gameCfg.platform;
    Log.trace('platform:', id);
    globalThis.platform = adapterFor(id);
  }

  /**
   * The loader needs its `versionOf` and the stage its size before `start` asks for the first
   * file.
   */
  private onAddToStage(): void {
    this.progress(10);
    const versions = new StartVersionManager();
    resources.loader.versionOf = (url) => versions.getVirtualUrl(url);
    resources.makeSound = platform.makeSound;
    client.stage = stage;
    LoginUtil.startFullscreenAdaptation(stage, 640, 1138);
    void this.start();
  }

  /**
   * The resource list comes before the groups it names, and `platform.init` has to be done before
   * the login calls the adapter. The logo is not awaited, so a slow picture holds nothing up.
   */
  private async start(): Promise<void> {
    const { resURL, version } = LoginUtil.gameCfg;
    const folder = `${resURL}resource/`;
    this.progress(20);
    await insist(() => resources.loadConfig(`${folder}start.res.json?v=${version}`, folder));
    this.progress(40);
    const repaint = () => stage.repaintTexts();
    await insist(() => Promise.all([resources.loadGroup('start_preload'), resources.loadFonts(repaint)]));
    offerHanFont(`${folder}fonts/han/700.css?v=${version}`, repaint);
    this.progress(60);
    LoginUtil.addStageBg();
    void this.showLogo();
    await insist(() => platform.init());
    this.progress(80);
    // Throws if the texts are not there, so the login never begins without them.
    await insist(() => LoginUtil.loadStartJson());
    this.progress(100);
    void platform.fireEvent(FireEventType.STARTGAMEASYNC);
    LoginUtil.loginSDKReq();
    // The login screen's pictures come while the player logs in.
    void resources.loadGroup('login');
  }

  /** The login screen will have its own. Until the picture is there the page shows a plain title. */
  private async showLogo(): Promise<void> {
    this.add(newLogo());
    // If the picture fails to load, the class is not set and the page keeps its plain title.
    if (await resources.loadPicture(logoPicture)) globalThis.document?.body.classList.add('titled');
  }

  private progress(percent: number): void {
    void platform.fireEvent(FireEventType.SETLOADINGPROGRESS, percent);
  }

  /**
   * `closeLoginViews` removes this part through that field and finds nothing to remove once it is
   * cleared.
   */
  private onRemoveFromStage(): void {
    LoginUtil.LoginMain = undefined;
  }
}
