/** Opens the browser's file dialog. Resolves with undefined if the user closes it. */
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
    // Some browsers open the dialog only for an input that is part of the page.
    document.body.append(input);
    input.click();
  });
