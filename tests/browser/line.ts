import type { AddressInfo } from 'node:net';
import { createConnection, createServer, type Socket } from 'node:net';

/** As far from town: milliseconds there and back, and bytes in a second. */
const remote = { delay: 600, rate: 50_000 };

const until = (moment: number) => new Promise((done) => setTimeout(done, moment - performance.now()));

/**
 * What lies between a phone and the server: `const line = await Line.to(player.served.url)`, then
 * `player.open(phone, fewTextures, line.url)`. Between `hold` and `free` nothing passes and nothing ends, but all of it arrives
 * later; between `cut` and `free` there are no connections. `slow` counts for what is sent from then on.
 */
export class Line {
  private readonly ends = new Set<Socket>();
  private isCut = false;
  private speed = { delay: 0, rate: Number.POSITIVE_INFINITY };
  private held: Promise<void> | undefined;
  private release = () => {};

  private constructor(private readonly port: number) {}

  static async to(url: string): Promise<Line> {
    const line = new Line(Number(new URL(url).port));
    await new Promise<void>((done) => line.server.listen(0, '127.0.0.1', done));
    return line;
  }

  private readonly server = createServer({ allowHalfOpen: true }, (near) => {
    if (this.isCut) return void near.resetAndDestroy();
    const far = createConnection({ port: this.port, host: '127.0.0.1', allowHalfOpen: true });
    // Before its first byte a connection has gone there and back once.
    const open = performance.now() + this.speed.delay;
    void this.carry(near, far, open);
    void this.carry(far, near, 0);
  });

  get url(): string {
    return `http://localhost:${(this.server.address() as AddressInfo).port}/`;
  }

  hold(): void {
    this.held ??= new Promise((done) => {
      this.release = done;
    });
  }

  cut(): void {
    this.isCut = true;
    for (const end of this.ends) end.resetAndDestroy();
  }

  slow(speed = remote): void {
    this.speed = speed;
  }

  /** From now on the line is neither cut nor held nor slow. */
  free(): void {
    this.isCut = false;
    this.speed = { delay: 0, rate: Number.POSITIVE_INFINITY };
    this.release();
    this.held = undefined;
  }

  close(): void {
    this.cut();
    this.server.close();
  }

  private async carry(from: Socket, to: Socket, since: number): Promise<void> {
    this.ends.add(from);
    from.once('close', () => this.ends.delete(from));
    let onTheWay = until(since);
    const arrive = (at: number, call: () => void) => {
      onTheWay = onTheWay
        .then(() => until(at))
        .then(() => this.held)
        .then(() => void (to.destroyed || call()));
    };
    let end = () => to.end();
    try {
      for await (const bytes of from) {
        const { delay, rate } = this.speed;
        await until(performance.now() + (1000 * bytes.length) / rate);
        arrive(performance.now() + delay / 2, () => to.write(bytes));
      }
    } catch {
      end = () => to.destroy();
    }
    arrive(0, end);
  }
}
