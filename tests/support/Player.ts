import { encryptedFields, formBody } from '#engine/net/form.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { decodeBody, encodeFrame, splitFrames } from '#framework/net/frame.ts';
import type { MessageBody } from '#framework/net/Messages.ts';
import { SocketConst } from '#framework/net/SocketConst.ts';
import type { MessageName, RequestName } from '#server/core/GameModule.ts';
import type { GameServer } from '#server/core/GameServer.ts';

interface Received {
  /** `AVATAR_LOAD_RES`, `ITEM_UPDATE_PUSH`, or the wire text of what has no name. */
  name: string;
  state: number;
  body: unknown;
}

const names = new Map<string, string>(Object.entries(ProtoType).map(([name, id]) => [String(id), name]));

/** Speaks to the local server as the client does, frame by frame, for tests of the server alone. */
export class Player {
  /** All that has come since the last request was sent, in its order. */
  received: Received[] = [];
  isConnected = true;
  readonly #link;
  #key = '';

  private constructor(server: GameServer) {
    this.#link = server.connect({
      send: (bytes) => this.#take(bytes),
      close: () => {
        this.isConnected = false;
      },
    });
  }

  /** A request to the account server: its reply, parsed. */
  static async http(server: GameServer, path: string, parameters: Readonly<Record<string, unknown>>) {
    const form = formBody(encryptedFields(parameters, server.encryptKey));
    return JSON.parse(await server.http(path, form, 'ws://local/game'));
  }

  /** Logs in at the account server and enters a game server. */
  static async enter(server: GameServer, acc: string, sid?: number, pwd = 'secret', channel = 1): Promise<Player> {
    const { r } = await Player.http(server, server.configuration().loginURI ?? '', { acc, pwd });
    const player = new Player(server);
    const login = { name: r.ac, token: r.key, channel, os: 1, sid: sid ?? r.preSid ?? r.newServer.id, ver: '1' };
    const { state, body } = player.ask('ACCOUNT_LOGIN_REQ', login);
    if (state !== 200) throw new Error(`Refused with ${state}`);
    player.#key = body.key + r.ac;
    return player;
  }

  /** Sends a request and gives its reply. What came before and after it stays in `received`. */
  ask<Name extends RequestName>(name: Name, body?: MessageBody<Name>) {
    type Reply = Name extends `${infer Base}_REQ` ? MessageBody<`${Base}_RES`> : never;
    this.received = [];
    const id = ProtoType[name];
    this.#link.receive(encodeFrame(id, body ?? {}, name === 'ACCOUNT_LOGIN_REQ' ? 0 : SocketConst.XXTE, this.#key));
    const reply = this.received.find((message) => message.name === names.get(String(-id)));
    return (reply ?? { state: 0, body: undefined }) as { state: number; body: Reply };
  }

  /** Bodies of the pushes of a name among what has come. */
  pushes<Name extends MessageName>(name: Name): MessageBody<Name>[] {
    return this.received.filter((message) => message.name === name).map(({ body }) => body as MessageBody<Name>);
  }

  leave(): void {
    this.#link.closed();
  }

  #take(bytes: Uint8Array): void {
    for (const { head, body } of splitFrames(bytes)) {
      const name = names.get(String(head.protoType)) ?? String(head.protoType);
      let value: unknown;
      try {
        value = JSON.parse(decodeBody(body, head.ver, this.#key));
      } catch {
        value = 'unreadable';
      }
      this.received.push({ name, state: head.state, body: value });
    }
  }
}
