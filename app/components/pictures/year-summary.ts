// Written by tools/picture-tables.ts from the files present.
import type { PictureTable } from './picture-table';

export const yearSummaryPictures: PictureTable = {};
