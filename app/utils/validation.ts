import { countDecimals } from './decimals';

/** Whether a typed text or a number has at most the given number of decimals. */
export const isNumber = (value: unknown, decimals = 0): boolean => {
  if (typeof value === 'string') {
    return decimals > 0 ? /^\d*[.,]?\d*$/.test(value) && countDecimals(value) <= decimals : /^\d*$/.test(value);
  }
  if (typeof value !== 'number') return false;
  return decimals > 0 ? !Number.isNaN(value) && countDecimals(value) <= decimals : Number.isInteger(value);
};

/** Whether the text contains a web address. Only endings in lower case are recognised. */
export const isURL = (text: string): boolean => /[a-zA-Z0-9()?:/@%._+~#=]{2,256}\.[a-z]{2,6}\b/.test(text);
