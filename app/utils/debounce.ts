export interface Debounced<Arguments extends unknown[]> {
  (...args: Arguments): void;
  cancel: () => void;
}

/** Runs only the last of several quick calls, after a pause. */
export const debounce = <Arguments extends unknown[]>(call: (...args: Arguments) => void, pause: number): Debounced<Arguments> => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const cancel = () => clearTimeout(timer);
  return Object.assign(
    (...args: Arguments) => {
      cancel();
      timer = setTimeout(() => call(...args), pause);
    },
    { cancel },
  );
};
