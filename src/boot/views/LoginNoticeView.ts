import { assign } from '#engine/assign.ts';
import { registerClass } from '#engine/classes.ts';
import { Group } from '#engine/display/Group.ts';
import { Label } from '#engine/display/Label.ts';
import { pressedBy } from '#engine/input/keys.ts';
import { Log } from '#engine/Log.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { Scroller } from '#engine/scroll/Scroller.ts';
import { LoginUtil } from '../LoginUtil.ts';
import { BootBitmap } from '../widgets/BootBitmap.ts';
import { BootButton } from '../widgets/BootButton.ts';
import { BootView } from './BootView.ts';
import { LoginViewIds } from './LoginViewIds.ts';

/** What the account server has to say to all players. */
class LoginNoticeView extends BootView {
  private readonly text = new Label('', 'night lines');
  private readonly area = new Scroller();
  private readonly up = new BootButton();
  private readonly down = new BootButton();

  constructor(private notice = '') {
    super();
  }

  protected override async open(): Promise<void> {
    try {
      await resources.loadGroup('lgNotice');
    } catch (error) {
      Log.error(String(error));
      // The notice says nothing that the player needs to go on.
      if (this.onStage) this.close();
      return;
    }
    if (!this.onStage) return;
    this.addCover('#000000', 0.5).on('tap', this.close, this);
    this.put('panel', this.buildPanel(), { horizontalCenter: 0, verticalCenter: 0 });
    this.updateNotice(this.notice);
    this.onResize();
  }

  private buildPanel(): Group {
    const panel = assign(new Group(), { width: 592, height: 702, touchEnabled: true });
    const add = (name: string, size: readonly [number, number], place: object) =>
      panel.add(assign(new BootBitmap(name), { width: size[0], height: size[1] }, place));
    add('v1_bg_loding_ggl_png', [592, 702], {});
    add('ui/field-dark', [516, 578], { centerX: 0, top: 76 });
    add('ui/title', [340, 72], { centerX: 0, top: -28 });
    const title = assign(new Label(LoginUtil.tr(17), 'title'), { centerX: 0, top: -20, height: 56 });
    panel.add(title);

    this.area.add(this.text);
    assign(this.text, { width: 472, size: 20 });
    panel.add(assign(this.area, { width: 493, height: 528, centerX: 0, top: 102 }));
    this.area.on('scroll', this.updateArrows, this);

    const button = (
      name: string,
      control: BootButton,
      picture: string,
      width: number,
      height: number,
      tap: () => void,
    ) => {
      control.name = name;
      control.setBgStr(picture, width, height);
      control.on('tap', tap);
      return panel.add(control);
    };
    const sign = button('close', new BootButton(), 'ui/sign-close', 60, 60, () => this.close());
    assign(sign, { right: -18, top: -12 });
    for (const key of ['Enter', 'Escape']) pressedBy(key, sign);
    for (const [arrow, turn, to] of [
      [this.up, -90, () => 0],
      [this.down, 90, () => this.area.mostY],
    ] as const) {
      button(turn < 0 ? 'up' : 'down', arrow, 'v1_img_jiantou2_png', 30, 76, () => this.area.glideTo({ y: to() }));
      assign(arrow, { rotation: turn, anchorX: '50%', anchorY: '50%', x: 296, y: turn < 0 ? 61 : 664 });
    }
    return panel;
  }

  updateNotice(text: string): void {
    this.notice = text;
    this.text.textFlow = LoginUtil.formatTextFlow(text);
    this.area.scrollY = 0;
    this.updateArrows();
  }

  private updateArrows(): void {
    const { scrollY, mostY } = this.area;
    this.up.visible = scrollY > 0;
    this.down.visible = scrollY < mostY;
  }

  private close(): void {
    LoginUtil.closeView(LoginViewIds.LoginNotice);
  }

  override destroy(): void {
    resources.unloadGroup('lgNotice');
    super.destroy();
  }
}

registerClass('LoginNoticeView', LoginNoticeView);
