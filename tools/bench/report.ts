export interface Figure {
  name: string;
  value: number;
  unit: string;
  /** The limit that the project promises. Without one, the figure is only printed. */
  limit?: number;
  /** Details that the name doesn't tell. */
  note?: string;
}

/** Small overruns depend on the machine, so only a clear one fails. */
const TOLERANCE = 1.25;

export const median = (values: readonly number[]): number => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;

const isOver = ({ value, limit }: Figure, tolerance = 1): boolean => limit !== undefined && !(value <= limit * tolerance);

const show = (value: number): string => value.toFixed(value < 10 ? 2 : value < 100 ? 1 : 0);

/** Prints the figures. Returns true if none is clearly beyond its limit. */
export const report = (title: string, figures: readonly Figure[]): boolean => {
  console.log(`\n${title}`);
  figures.forEach((figure) => {
    const { name, value, unit, limit, note } = figure;
    const bound = limit === undefined ? '' : `limit ${show(limit)}`;
    const verdict = isOver(figure, TOLERANCE) ? 'TOO MUCH' : isOver(figure) ? 'just over' : limit === undefined ? '' : 'ok';
    console.log(
      `  ${name.padEnd(56)}${show(value).padStart(8)} ${unit.padEnd(7)}${bound.padEnd(12)}${verdict.padEnd(10)}${note ?? ''}`.trimEnd(),
    );
  });
  return !figures.some((figure) => isOver(figure, TOLERANCE));
};
