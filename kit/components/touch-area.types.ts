export interface TouchAreaProps {
  /** Units by which the touched part reaches beyond the drawn one. */
  by: number;
}
