/** Opens the browser's file chooser; resolves with nothing when the user closes it. */
export const chooseFile = (accept: string, capture = false): Promise<File | undefined> =>
  new Promise((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = accept;
    if (capture) input.setAttribute('capture', 'environment');
    input.style.display = 'none';
    const finish = (): void => {
      resolve(input.files?.[0]);
      input.remove();
    };
    input.addEventListener('change', finish);
    input.addEventListener('cancel', finish);
    // Some browsers open no chooser for an input outside the page.
    document.body.append(input);
    input.click();
  });
