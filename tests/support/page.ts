import { classes } from '#engine/classes.ts';
import { curtain } from '#engine/display/Curtain.ts';
import type { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import type { App } from '#framework/App.ts';
import type { FaultKind, ScriptedReply } from '#server/core/Control.ts';
import { gather } from './logged.ts';
import { partNamed, press } from './screen.ts';

/** Longer than a message to a server on this machine and back takes, with the frame that shows it. */
const replyTime = 100;

async function ask(call: string, values: object = {}): Promise<unknown> {
  const reply = await fetch('/control', { method: 'POST', body: JSON.stringify({ call, ...values }) });
  return reply.json();
}

const logged: string[] = [];
gather(logged, ({ level, values }) => console[level === 'trace' ? 'log' : level](...values));

/** What `startClient` gives to tests, for the page that `npm start` serves. Time is real here, and the server far away. */
const game = {
  get classes() {
    return classes();
  },
  logged,
  find: (name: string) => partNamed(stage, name),
  async tap(part: string | Part): Promise<void> {
    press(part);
    await game.wait(0);
  },
  wait: (milliseconds: number) => new Promise<void>((done) => setTimeout(done, milliseconds + replyTime)),
  /** Enters the server that is proposed, and waits until the player stands in his city. */
  async enter(): Promise<void> {
    const isThere = () => (classes().App as typeof App | undefined)?.readyNotify && !curtain.hidesScene;
    for (; !isThere(); await new Promise((soon) => setTimeout(soon, 10)))
      if (game.find('enterBtn')) await game.tap('enterBtn');
  },
  server: {
    get lord() {
      return ask('lord');
    },
    requests: (name: string) => ask('requests', { name }),
    answer: (name: string, reply?: ScriptedReply) => ask('answer', { name, reply }),
    push: (name: string, body: unknown, state?: number) => ask('push', { name, body, state }),
    fault: (kind: FaultKind, name?: string, value?: number) => ask('fault', { kind, name, value }),
  },
};

Object.assign(globalThis, { game });
