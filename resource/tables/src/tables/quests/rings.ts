// A ring of steps that wait for nobody would freeze the client, so the build refuses one.

interface StepRow {
  step: number;
  nextstep?: number;
  fingerid?: number;
  chatbox?: number;
  specialstep?: readonly string[];
  switch?: readonly string[];
}

/** Kinds of `specialstep` that wait for a screen: a drag, the lord's name, the landing of his city. */
const waiting = ['9', '12', '14'];
/** Kinds of `switch` that the client tests as the step is shown, and whose last argument is the step that comes instead. */
const branching = ['1', '7', '8', '10', '11', '12', '13', '16', '20', '21', '22', '23'];
/** This kind shows the next step. */
const showsPlots = '9';

/** The steps to which one may lead at once. */
function exitsOf({ nextstep, fingerid, chatbox, specialstep = [], switch: branch = [] }: StepRow): number[] {
  const [kind = ''] = branch;
  const waits = kind !== showsPlots && (fingerid || chatbox || waiting.includes(specialstep[0] ?? ''));
  return [...(nextstep && !waits ? [nextstep] : []), ...(branching.includes(kind) ? [Number(branch.at(-1))] : [])];
}

export function withoutRings<Row extends StepRow>(rows: Row[]): Row[] {
  const exits = new Map(rows.map((row) => [row.step, exitsOf(row)]));
  const walk = (step: number, way: readonly number[]): void => {
    if (way.includes(step)) throw new Error(`Steps of the tutorial wait for nobody: ${[...way, step].join(', ')}`);
    for (const next of exits.get(step) ?? []) walk(next, [...way, step]);
  };
  for (const { step } of rows) walk(step, []);
  return rows;
}
