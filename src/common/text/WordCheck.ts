import { FireEventType } from '#boot/platform/FireEventType.ts';
import { FunctionID } from '#boot/platform/FunctionID.ts';
import { Log } from '#engine/Log.ts';
import { App } from '#framework/App.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { Toast } from '../tips/Toast.ts';

const answers = { clean: 1, blocked: 2 } as const;

/** Some channels read what players write before others do. The player learns if they object. */
async function isClean(text: string, objection: string): Promise<boolean> {
  if (platform.enableFunc(FunctionID.SPECIAL6837)) return true;
  const answer = await platform.fireEvent(FireEventType.CHECKWORD, text).catch((error) => {
    Log.warn('The channel could not check a text:', error);
    return undefined;
  });
  if (Number(answer) === answers.clean) return true;
  Toast.showTipsDownToUp(Number(answer) === answers.blocked ? objection : App.tr('未知异常!'));
  return false;
}

/**
 * Lets one text at a time go through the check and to the server, and that only if its dialog still waits for it: each new
 * name has its price.
 */
export class WordCheck {
  private running: symbol | undefined;
  private request: ServerRequest | undefined;

  constructor(private readonly objection: string) {}

  async send(text: string, accepted: () => ServerRequest | undefined): Promise<void> {
    if (this.running || this.request?.waiting) return;
    const own = Symbol();
    this.running = own;
    const clean = await isClean(text, this.objection);
    if (this.running !== own) return;
    this.running = undefined;
    if (clean) this.request = accepted();
  }

  /** The player has closed the dialog: what he wrote is not sent. */
  cancel(): void {
    this.running = undefined;
  }
}
