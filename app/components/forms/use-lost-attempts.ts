import { useRef, useState } from 'react';
import type { LostAttempts } from 'app/state/lost-attempts';

/** Remembers what a form tried to create in vain. `getIds` tells the records known when it opens, if they are. */
export const useLostAttempts = <Form>(getIds: () => LostAttempts<Form>['known'] | undefined) => {
  const [known] = useState(getIds);
  const tried = useRef<Form[]>([]);
  return {
    add: (form: Form) => void tried.current.push(form),
    get: (): LostAttempts<Form> | undefined => (known && tried.current.length > 0 ? { known, tried: tried.current } : undefined),
  };
};
