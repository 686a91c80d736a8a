/** A game server in the list. Which states a server has stands in `label`: 3 closed, 7 hot, 4 new. */
export interface ServerEntry {
  readonly id: number;
  readonly name: string;
  readonly partition: number;
  readonly label: string;
  /** Why it is closed. */
  readonly tips?: string;
}

export const partitions = [
  { id: 3, name: 'Red Cliffs' },
  { id: 2, name: 'White Gate' },
  { id: 1, name: 'Peach Garden' },
] as const;

/** All lead to the same machine, but each has lords of its own. The newest comes first. */
export const servers: readonly ServerEntry[] = [
  { id: 9, name: 'S9 East Wind', partition: 3, label: '10_8_4' },
  { id: 8, name: 'S8 Burning Fleet', partition: 3, label: '7' },
  { id: 7, name: 'S7 Straw Boats', partition: 3, label: '1' },
  { id: 6, name: 'S6 Flying Snow', partition: 2, label: '7' },
  {
    id: 5,
    name: 'S5 Last Stand',
    partition: 2,
    label: '3',
    tips: 'S5 is closed. The carpenters are in.',
  },
  { id: 4, name: 'S4 Red Hare', partition: 2, label: '1' },
  { id: 3, name: 'S3 Three Brothers', partition: 1, label: '1' },
  { id: 2, name: 'S2 Yellow Scarves', partition: 1, label: '3' },
  { id: 1, name: 'S1 Oath of the Garden', partition: 1, label: '7' },
];

export const newest = servers[0] as ServerEntry;
/** Where lords that are no newcomers have their cities. */
export const settled = servers[2] as ServerEntry;
export const signOf = ({ id }: ServerEntry): string => `S${id}`;
/** A server, and three others with whose lords its own compete. */
export const contendersOf = (own: ServerEntry): readonly ServerEntry[] => {
  const others = [4, 6, 8, 7].flatMap((id) => servers.find((entry) => entry.id === id && entry !== own) ?? []);
  return [own, ...others.slice(0, 3)];
};
export const isClosed = ({ label }: ServerEntry): boolean => label.includes('3');
