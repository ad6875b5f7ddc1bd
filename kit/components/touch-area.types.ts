export interface TouchAreaProps {
  /** How far the touch area extends beyond the visible button. */
  by: number;
}
