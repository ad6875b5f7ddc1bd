export interface Debounced<Arguments extends unknown[]> {
  (...args: Arguments): void;
  cancel: () => void;
}

/** Of a burst of calls only the last one goes through, once the pause has passed. */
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
