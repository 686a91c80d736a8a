import { assign } from '#engine/assign.ts';
import { registerClass } from '#engine/classes.ts';
import { Shape } from '#engine/controls/Shape.ts';
import { Label } from '#engine/display/Label.ts';
import { pressedBy } from '#engine/input/keys.ts';
import { letRest } from '#engine/input/rest.ts';
import { LoginUtil } from '../LoginUtil.ts';
import { logInAnew } from '../logInAnew.ts';
import { FireEventType } from '../platform/FireEventType.ts';
import { FunctionID } from '../platform/FunctionID.ts';
import { BootView } from './BootView.ts';
import { LoginViewIds } from './LoginViewIds.ts';

const width = 464;
const edge = 28;

/**
 * Tells the player what went wrong; his tap leads on. It is drawn without any picture, because what failed may have been
 * the loading of them.
 */
export class LoginTipView extends BootView {
  private readonly plate = new Shape();
  private readonly text = new Label('', 'c night lines b');

  /**
   * `accLogin`: the account was logged in when it happened. `isProtect`: a tap only closes the tip. `next`: what the tap
   * does, if it is not a new login to the channel.
   */
  constructor(
    readonly tipVal: string,
    readonly accLogin = true,
    readonly isProtect = false,
    private readonly next?: () => void,
  ) {
    super();
    this.on('tap', this.tapped, this);
    pressedBy('Enter', this);
  }

  protected override open(): void {
    this.endLoading();
    // It comes up by itself, and its tap leads out of the game.
    letRest(this);
    this.addCover('#000000', 0.5).touchEnabled = true;
    this.put('plate', this.plate, { horizontalCenter: 0, verticalCenter: 0 });
    this.put('text', this.text, { horizontalCenter: 0, verticalCenter: 0 });
    this.text.width = width - 2 * edge;
    this.text.textFlow = LoginUtil.formatTextFlow(this.tipVal);
    this.drawPlate(Math.max(108, this.text.height + 2 * edge));
    this.onResize();
  }

  /** The kit's dark popup: a rectangle with bitten corners and a gilt line. */
  private drawPlate(height: number): void {
    const bitten = (inset: number, corner: number): [number, number][] => {
      const [near, right, bottom] = [inset, width - inset, height - inset];
      return [
        [near + corner, near],
        [right - corner, near],
        [right - corner, near + corner],
        [right, near + corner],
        [right, bottom - corner],
        [right - corner, bottom - corner],
        [right - corner, bottom],
        [near + corner, bottom],
        [near + corner, bottom - corner],
        [near, bottom - corner],
        [near, near + corner],
        [near + corner, near + corner],
      ];
    };
    this.plate.lines(bitten(0, 8), true).fill('#2a1710');
    this.plate.lines(bitten(2, 8), true).fill('#e0a53c');
    this.plate.lines(bitten(5, 8), true).fill('#1a2d38');
    assign(this.plate, { width, height });
  }

  private tapped(): void {
    LoginUtil.closeView(LoginViewIds.LoginTip);
    if (this.next) this.next();
    else if (!platform.enableFunc(FunctionID.SPECIAL6837) && this.tipVal === LoginUtil.tr(4)) {
      void platform.fireEvent(FireEventType.LOGOUT);
    } else if (!this.isProtect) {
      if (this.accLogin && LoginUtil.accountData) LoginUtil.accountData.reconnect = false;
      logInAnew();
    }
  }
}

registerClass('LoginTipView', LoginTipView);
