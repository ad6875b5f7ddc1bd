/** Runs the work while no other work of this name runs, and gives its result. */
export type RunExclusively = <Result>(name: string, work: () => Promise<Result>) => Promise<Result>;
