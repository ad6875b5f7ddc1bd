/** Waits until no other work with this name is running, then runs the work and returns its result. */
export type RunExclusively = <Result>(name: string, work: () => Promise<Result>) => Promise<Result>;
