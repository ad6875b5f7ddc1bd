/*
 * Generates TypeScript tables that map a key to the require call of a .webp picture. For each
 * folder in TABLE_NAMES, writeTables lists the files, derives a key from each name, sorts the rows
 * and overwrites that folder's table. The files on disk decide the rows, so it has to run again
 * after a picture was added, renamed or removed.
 */
import fs from 'node:fs';
import path from 'node:path';

export const ROOT = path.join(__dirname, '../..');
/**
 * The require paths in writeTables spell this folder out again, so a move must change both.
 */
export const PICTURES = path.join(ROOT, 'shared/assets/images-webp');
const TABLES = path.join(ROOT, 'app/components/pictures');

/** The name under which each folder's table is exported. */
const TABLE_NAMES: Readonly<Record<string, string>> = {
  achievements: 'achievementPictures',
  adventures: 'adventureImages',
  avatars: 'avatarPictures',
  awards: 'awardImages',
  events: 'eventPictures',
  feeling: 'feelingPictures',
  kiv: 'storefrontPictures',
  'leadership-positions': 'leadershipPositionPictures',
  login: 'loginPictures',
  logs: 'logPictures',
  'merit-badges': 'meritBadgeImages',
  'merit-badges-empty': 'emptyMeritBadgeImages',
  'mo-electives': 'moElectivePictures',
  onboarding: 'onboardingPictures',
  'payment-logs': 'paymentLogPictures',
  programs: 'programPictures',
  ranks: 'rankImages',
  'ranks-night-mode': 'rankNightModeImages',
  'temporary-avatars': 'temporaryAvatarPictures',
  'year-summary': 'yearSummaryPictures',
  'zenith-path': 'zenithPathPictures',
};

/** Folders whose file names end in an id. Their tables use this id as the key. */
const BY_ID = new Set(['adventures', 'awards', 'leadership-positions', 'merit-badges', 'ranks', 'ranks-night-mode']);

/**
 * A missing folder counts as empty. Names from subfolders get forward slashes on every platform,
 * as the require paths need them.
 */
const filesIn = (folder: string): string[] =>
  fs.existsSync(folder)
    ? (fs.readdirSync(folder, { recursive: true }) as string[])
        .map((file) => file.split(path.sep).join('/'))
        .filter((file) => file.endsWith('.webp'))
    : [];

/**
 * In a BY_ID folder, camp-12.webp gives 12; elsewhere snow-day.webp gives snowDay. Two files of
 * one folder must not lead to the same key.
 */
const keyOf = (folder: string, file: string): string => {
  const name = file.replace(/\.webp$/, '');
  const id = /-(\d+)$/.exec(name)?.[1];
  if (BY_ID.has(folder)) {
    // This ends the whole run, with the tables of earlier folders already written.
    if (id === undefined) throw new Error(`${folder}/${file} has no id at the end of its name`);
    return id;
  }
  return name.replace(/[^A-Za-z\d]+(.)/g, (_, letter: string) => letter.toUpperCase());
};

/** Writes one table per folder from the files present, so that a new or better file needs no code. */
export const writeTables = (): void => {
  fs.mkdirSync(TABLES, { recursive: true });
  for (const [folder, table] of Object.entries(TABLE_NAMES)) {
    const rows = filesIn(path.join(PICTURES, folder))
      .map((file) => ({ key: keyOf(folder, file), file }))
      .sort((one, other) => one.key.localeCompare(other.key, 'en', { numeric: true }))
      .map(({ key, file }) => `  ${key}: require('shared/assets/images-webp/${folder}/${file}'),\n`);
    // A folder without pictures still gets its export, so code that imports the table keeps
    // working.
    const body = rows.length > 0 ? `{\n${rows.join('')}}` : '{}';
    fs.writeFileSync(
      path.join(TABLES, `${folder}.ts`),
      `// Written by npm run pictures from the files present.\nimport type { PictureTable } from './picture-table';\n\nexport const ${table}: PictureTable = ${body};\n`,
    );
  }
};
