/** "Den Meeting: Bird watch 2 of 3" is "Bird watch" and "2 of 3"; a counter has one digit on either side. */
export const titlePartsOf = (name = ''): [title: string, counter: string] => {
  const [, title = '', counter = ''] = /^[ \w]+: ([\w ']+?)[ ]*(\d of \d)*$/.exec(name) ?? [];
  return [title, counter];
};
