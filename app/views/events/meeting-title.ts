/** Splits "Den Meeting: Bird watch 2 of 3" into "Bird watch" and "2 of 3". Both numbers of the counter have one digit. */
export const titlePartsOf = (name = ''): [title: string, counter: string] => {
  const [, title = '', counter = ''] = /^[ \w]+: ([\w ']+?)[ ]*(\d of \d)*$/.exec(name) ?? [];
  return [title, counter];
};
