export interface TrainingRow {
  /** "MM/DD/YYYY" in local time. */
  completionDate: string | null;
  expirationDate: string | null;
}

export interface SgtTraining extends TrainingRow {
  name: string;
}

export interface CompletedTraining extends TrainingRow {
  courseName?: string;
  courseDescription?: string;
  [field: string]: unknown;
}

interface Request {
  loading?: boolean;
  error?: unknown;
}

/** Each part exists once its data has been requested. */
export interface TrainingState {
  completed?: Request & { data?: CompletedTraining[] };
  sgt?: Request & { data?: SgtTraining[] };
  link?: Request & { url?: string };
}
