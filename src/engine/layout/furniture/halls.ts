import { backdrop } from '../../controls/nodes.ts';
import { box, type LayoutNode, leaf, type Place } from '../node.ts';
import { fill, type GroupProps, image, label } from '../nodes.ts';
import { EmptyNote } from './EmptyNote.ts';
import { Hall as HallGroup, Workers } from './Hall.ts';
import { over, whole } from './place.ts';

/** The rooms of the city's and the alliance's houses: pictures `hall/`. */
type Hall =
  'court' | 'feathers' | 'infirmary' | 'library' | 'prison' | 'war-room' | 'warehouse' | 'workshop' | 'workshop-idle';

/** Who is at work in a house, whether there is something to do for the player or not. */
const workers: Partial<Record<Hall, string>> = { 'war-room': 'hall/officers' };

/** Where the floor lies in the dark there is always a row. */
const oneRow = 160;

/** `rows`: how much of its foot is always covered. The picture only has to reach down to there, and stays small. */
interface HallPlace extends Place {
  readonly rows?: number;
  /** What it holds leaves the room to be seen. */
  readonly open?: boolean;
}

/**
 * A house is a room: its picture stands behind all that the page holds, and goes on in the dark below.
 *
 *     hall('war-room', between(176, 0), commonList('list', { row, gap: 8, ...onFloor }))
 */
export const hall = <const Children extends readonly LayoutNode[]>(
  room: Hall,
  { rows = oneRow, ...place }: HallPlace,
  ...children: Children
) =>
  box<HallGroup, GroupProps & { rows: number; open?: boolean }>(HallGroup)(
    { left: 38, width: 564, top: 112, clip: true, clipCorner: 8, rows, ...place },
    fill({ colour: '#0f1c24', ...whole }),
    backdrop({ source: `hall/${room}`, above: 0, ...whole, bottom: rows }),
    leaf<Workers, { source?: string }>(Workers)({ source: workers[room] ?? '' }),
    ...children,
  );

/** For the list of a hall: few rows, 544 wide, stand on its floor, and more push upward. */
export const onFloor = { align: 'end', left: 10, right: 10, top: 66, bottom: 10 } as const;

/** A hall in which nothing is to be done: its keeper says so, or those who work there. It covers the page's list, as `emptyNote` does. */
export const quietHall = <const Name extends string, const Children extends readonly LayoutNode[]>(
  name: Name,
  { room, keeper, title, line, ...place }: { room: Hall; keeper?: string; title: string; line: string } & Place,
  ...children: Children
) =>
  box<EmptyNote, GroupProps>(EmptyNote)(
    name,
    over({ ...whole }, place),
    backdrop({ source: `hall/${room}`, ...whole }),
    keeper
      ? image({ source: `hero/${keeper}-large`, centerX: 0, bottom: 154, height: 500 })
      : image({ source: workers[room] ?? '', centerX: 0, bottom: 190, width: 540 }),
    image({ source: 'ui/band', centerX: 0, bottom: 100, width: 440, height: 64 }),
    label({ centerX: 0, bottom: 112, width: 440, height: 48, look: 'c title', text: title }),
    label({ left: 30, right: 30, bottom: 34, height: 60, look: 'c lit lines', text: line }),
    ...children,
  );
