import type { PictureTable } from './picture-table';
import { moElectivePictures as pictures } from './mo-electives';

/** By elective id. */
export const moElectiveImages: PictureTable = Object.fromEntries(
  [
    pictures.leadership,
    pictures.dutyToFaith,
    pictures.sailing,
    pictures.paddlecraft,
    pictures.vessels,
    pictures.racing,
    pictures.engines,
    pictures.vesselMaintenance,
    pictures.specialtyProficiency,
    pictures.ornamentalRopework,
    pictures.maritimeTradition,
    pictures.coastAuxiliary,
    pictures.boatingSquadrons,
    pictures.awards,
    pictures.scuba,
  ].map((picture, place) => [place + 1, picture as number]),
);
