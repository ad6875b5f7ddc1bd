/*
 * Draws a scout's rank application as a PDF, section by section in the order a reader meets them
 * on paper. The loosely typed application is split into its sections first, and the small helpers
 * turn their raw values into day texts, address lines and paragraphs. A single Sheet collects the
 * headings, field rows, tables and signatures, so the order of the calls is the order on the page.
 * Finishing the sheet comes last and yields the buffer. Sections without data mostly print a short
 * substitute text instead of an empty table.
 */
import { asFields, asFlag, asList, asText, type Fields } from '../http/fields';
import { Sheet } from './sheet';

/** Formats a date, with or without a time, as a day. */
const onPaper = (value: unknown): string => {
  // The day is cut out of the text without building a Date, so no time zone can move it:
  // '2024-05-01T23:30' gives '05/01/2024'. Text that doesn't start with a date leaves year
  // undefined and prints as an empty string.
  const [, year, month, day] = asText(value).match(/^(\d{4})-(\d{2})-(\d{2})/) ?? [];
  return year ? `${month}/${day}/${year}` : '';
};

/**
 * Empty parts drop out before joining, so a missing street or city leaves no stray comma.
 */
const joined = (...texts: unknown[]): string => texts.map(asText).filter(Boolean).join(', ');

/**
 * The keys are the lists inside scoutSpirit, and their order here is the order of the rows in the
 * references table.
 */
const REFERENCES = [
  ['parent', 'Parent or guardian'],
  ['religious', 'Religious'],
  ['educational', 'Educational'],
  ['employer', 'Employer'],
  ['other', 'Other'],
] as const;

/**
 * The keys are fields of applicantInformation. Each entry takes a fixed quarter of the row, so
 * four entries fill it exactly and a fifth would need other shares.
 */
const JOINED = [
  ['scoutTRVStartDate', 'Scouts'],
  ['haldenScoutStartDate', 'Halden'],
  ['ascenderStartDate', 'Ascenda'],
  ['mosselScoutStartDate', 'Mossel Scouts'],
] as const;

/**
 * Unlike the joining dates, these divide the row by the length of the list, so an entry can be
 * added without touching the layout.
 */
const REVIEWS = [
  ['firstRungScoutBoardReviewDate', 'First Rung Scout'],
  ['beaconScoutBoardReviewDate', 'Beacon Scout'],
  ['keystoneScoutBoardReviewDate', 'Keystone Scout'],
] as const;

const QUESTIONS = [
  ['wasASprigScout', 'I was a Sprig Scout'],
  ['wasAFennickScout', 'I was a Fennick Scout'],
  ['earnedLanternCrestAward', 'I earned the Lantern Crest Award'],
  ['completedFifthGradeUponJoining', 'I had completed fifth grade upon joining'],
] as const;

/** Splits a statement's HTML into paragraphs of plain text. */
const paragraphsOf = (markup: string): string[] =>
  markup
    .replace(/<\/(p|div|li|h\d)>|<br\s*\/?>/gi, '\n')
    .replace(/<\/?[a-z][^>]*>/gi, '')
    .replace(/&nbsp;/g, ' ')
    .replace(/&lt;/g, '<')
    .replace(/&gt;/g, '>')
    .replace(/&quot;/g, '"')
    .replace(/&#39;/g, "'")
    .replace(/&amp;/g, '&')
    .split('\n')
    .map((line) => line.trim())
    .filter(Boolean);

/** A badge counts as earned once a leader has approved it. */
const earned = (badge: Fields): boolean => /approved|awarded|earned/i.test(asText(badge.status));

/** Creates the PDF application for the top rank, as a council files it on paper. */
export const drawZenithApplication = (application: Fields, today: string): Promise<Buffer> => {
  const applicant = asFields(application.applicantInformation);
  const spirit = asFields(application.scoutSpirit);
  const project = asFields(application.scoutService);
  const statement = asFields(application.lifeStatement);
  const name = asText(applicant.fullName);

  const sheet = new Sheet(
    'Zenith Scout Rank Application',
    'Trevana · to be handed to the council with the life statement and the project workbook',
  );

  sheet.heading('Applicant');
  // The shares are fractions of the row's width and add up to 1 in each row: 0.5 + 0.25 + 0.25
  // here.
  sheet.fields([
    { label: 'Full legal name', value: name, share: 0.5 },
    { label: 'Member ID', value: asText(applicant.memberId), share: 0.25 },
    { label: 'Date of birth', value: onPaper(applicant.dateOfBirth), share: 0.25 },
  ]);
  sheet.fields([
    { label: 'Address', value: asText(applicant.userAddress), share: 0.45 },
    { label: 'City', value: asText(applicant.userCity), share: 0.25 },
    { label: 'State', value: asText(applicant.userState), share: 0.12 },
    { label: 'Zip', value: asText(applicant.userZip), share: 0.18 },
  ]);
  sheet.fields([
    { label: 'Phone', value: asText(applicant.userPhone), share: 0.35 },
    { label: 'E-mail', value: asText(applicant.emailAddress), share: 0.65 },
  ]);
  sheet.fields([
    { label: 'Unit', value: asText(applicant.unitNumber), share: 0.45 },
    { label: 'City', value: asText(applicant.unitCity), share: 0.25 },
    { label: 'State', value: asText(applicant.unitState), share: 0.12 },
    { label: 'Zip', value: asText(applicant.unitZip), share: 0.18 },
  ]);

  sheet.heading('Membership and boards of review');
  sheet.fields(JOINED.map(([key, label]) => ({ label: `Joined ${label}`, value: onPaper(applicant[key]), share: 0.25 })));
  sheet.fields(REVIEWS.map(([key, label]) => ({ label, value: onPaper(applicant[key]), share: 1 / REVIEWS.length })));
  sheet.boxes(QUESTIONS.map(([key, text]) => [text, asFlag(applicant[key])]));

  // The cells come out in the order of the table's columns: name, kind, date. A badge whose status
  // is just 'Completed' matches none of the words that earned looks for and is left out.
  const badges = (section: string, kind: string): string[][] =>
    asList(application[section])
      .map(asFields)
      .filter(earned)
      .map((badge) => [asText(badge.name), kind, onPaper(badge.dateCompleted)]);
  // Built before the heading, because the heading shows the number of rows. Required badges come
  // first.
  const rows = [...badges('zenithRequiredMeritBadges', 'Required'), ...badges('nonZenithRequiredMeritBadges', 'Elective')];
  sheet.heading(`Merit badges (${rows.length})`);
  sheet.table(
    [
      ['Merit badge', 0.55],
      ['Kind', 0.2],
      ['Date earned', 0.25],
    ],
    rows.length > 0 ? rows : [['None on record', '', '']],
  );

  sheet.heading('Positions of responsibility after the Keystone board of review');
  // Only a literal true hides a position. One without the flag stays on the paper.
  const positions = asList(application.leadershipPositionsAfterKeystoneBoardReview)
    .map(asFields)
    .filter(({ hiddenByUser }) => hiddenByUser !== true);
  // A position without a readable end date counts as still held and prints 'present'.
  sheet.table(
    [
      ['Position', 0.5],
      ['From', 0.25],
      ['To', 0.25],
    ],
    positions.length > 0
      ? positions.map(({ position, startDate, endDate }) => [asText(position), onPaper(startDate), onPaper(endDate) || 'present'])
      : [['None on record', '', '']],
  );

  sheet.heading('Service project');
  // The end of the project stands in only when finishedDate is null or undefined. An empty string
  // is kept and prints no date.
  sheet.fields([
    { label: 'Project', value: asText(project.projectName), share: 0.55 },
    { label: 'Finished', value: onPaper(project.finishedDate ?? project.endDateTime), share: 0.25 },
    { label: 'Total hours', value: asText(project.totalHours), share: 0.2 },
  ]);

  sheet.heading('References');
  // State and zip are joined by a space before they enter the address, which gives '12 Elm St,
  // Reno, NV 89501' with no comma between the last two. Phone and e-mail share a cell on separate
  // lines. An empty reference object still makes a row with its kind, which leaves room to fill it
  // in by hand.
  sheet.table(
    [
      ['Kind', 0.15],
      ['Name', 0.21],
      ['Address', 0.26],
      ['Phone and e-mail', 0.38],
    ],
    REFERENCES.flatMap(([key, kind]) =>
      asList(spirit[key])
        .map(asFields)
        .map((person) => [
          kind,
          asText(person.fullName),
          joined(person.addressLine1, person.city, `${asText(person.state)} ${asText(person.zip5)}`.trim()),
          [person.phone, person.email].map(asText).filter(Boolean).join('\n'),
        ]),
    ),
  );

  sheet.heading('Life statement');
  // Closing block tags and line breaks become paragraph ends, so '<p>One</p><p>Two<br>Three</p>'
  // yields three paragraphs. Tags are removed before entities are decoded, which keeps a typed
  // '&lt;b&gt;' as visible text. '&amp;' is decoded last, so '&amp;lt;' ends as '&lt;' and isn't
  // decoded twice.
  const written = paragraphsOf(asText(statement.content));
  if (asText(statement.title)) sheet.paragraph(asText(statement.title));
  written.forEach((text) => sheet.paragraph(text));
  // Without any text, an uploaded artifact decides between the two notes.
  if (written.length === 0)
    sheet.paragraph(asList(statement.artifacts).length > 0 ? 'Attached as a document of its own.' : 'Not handed in yet.');

  sheet.heading('Certification', 330);
  sheet.fields([{ label: 'Unit leader conference', value: onPaper(asFields(application.leaderConference).conferenceDate), share: 1 }]);
  sheet.paragraph(
    'On my honour, all statements on this application are true. All requirements except the board of review were completed before my 18th birthday.',
  );
  const signature = asText(applicant.signature);
  // The date appears only beside a signature. An unsigned application leaves both blank.
  sheet.signature('Applicant', signature, signature ? onPaper(today) : '');
  for (const signer of ['Unit leader', 'Unit committee chair', 'Council representative']) sheet.signature(signer, '', '');

  return sheet.finish(`${name} · Zenith Scout Rank Application`);
};
