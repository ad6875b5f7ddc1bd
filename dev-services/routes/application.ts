/*
 * Keeps one rank application per scout, hands out upload addresses for the life statement and
 * delivers the application as a PDF. A new application is filled from the member data, and later
 * changes replace whole sections of it. What is stored is not quite what is shown: badges, member
 * number and service project are added from the scout's record at each reading. The JSON answer
 * and the PDF use the same combined view, so they agree.
 */
import { asFields, asText, type Fields } from '../http/fields';
import { Answer, bodyOf, openRoute, route } from '../http/router';
import { refuse } from '../http/service-error';
import { today } from '../seed/dates';
import type { Member } from '../seed/members';
import { advancementsOf } from '../state/advancements';
import { allowUpload } from '../state/files';
import { findCharge, fullName, parentsOf, unitsOf } from '../state/people';
import { serviceProjectOf } from '../state/service-project';
import type { ServiceState } from '../state/service-state';
import { memberOfSessionToken } from '../state/sessions';
import { meritBadgeOf } from './merit-badges';

const PATH = '/esb/advancements/v2/youth/:userId/zenithApplication';
/** These lists always follow the scout's record. Values in the request are ignored. */
const DERIVED = ['zenithRequiredMeritBadges', 'nonZenithRequiredMeritBadges'];

const started = (state: ServiceState, scout: Member): Fields => {
  // Only the first unit is used. A scout without one gets empty unit fields, and the application
  // can still be created.
  const [unit] = unitsOf(state, scout);
  // The first parent found is entered as a reference. The empty objects in the other lists keep
  // places open for people still to be named, two of them under 'other'.
  return {
    applicantInformation: {
      fullName: fullName(scout),
      userAddress: scout.address1,
      userCity: scout.city,
      userState: scout.state,
      userZip: scout.zip,
      userPhone: scout.mobilePhone,
      emailAddress: scout.email,
      unitNumber: unit ? `${unit.unitType} ${unit.number}` : '',
      unitCity: unit?.city ?? '',
      unitState: unit?.state ?? '',
      unitZip: unit?.zip ?? '',
      dateOfBirth: scout.dateOfBirth,
      wasASprigScout: false,
      signature: '',
    },
    scoutSpirit: {
      parent: parentsOf(state, scout)
        .slice(0, 1)
        .map((parent) => ({
          fullName: fullName(parent),
          addressLine1: parent.address1,
          city: parent.city,
          state: parent.state,
          zip5: parent.zip,
          phone: parent.mobilePhone,
          email: parent.email,
          completed: false,
        })),
      religious: [{}],
      educational: [{}],
      employer: [{}],
      other: [{}, {}],
    },
    lifeStatement: { title: '', content: '', draft: false, completed: false, artifacts: [] },
    scoutService: { projectName: '', totalHours: '', startDateTime: null, endDateTime: null },
    leaderConference: { conferenceDate: null },
    leadershipPositionsAfterKeystoneBoardReview: [],
  };
};

/**
 * Applied to what is sent both on creating and on changing, so the derived lists are never written
 * to the stored application by these routes.
 */
const withoutDerived = (sent: Fields): Fields => Object.fromEntries(Object.entries(sent).filter(([section]) => !DERIVED.includes(section)));

const shown = (state: ServiceState, scout: Member, stored: Fields): Fields => {
  const badges = Object.values(advancementsOf(state, scout).meritBadges).map((record) => meritBadgeOf(record));
  // Both lists come from the same badges and differ only in the flag. The status and dates are
  // copied as they stand, including those of unfinished badges.
  const listed = (isRequired: boolean) =>
    badges
      .filter(({ zenithRequired }) => zenithRequired === isRequired)
      .map(({ id, name, status, percentCompleted, dateCompleted }) => ({ id, name, status, percentCompleted, dateCompleted }));
  const project = serviceProjectOf(state, scout.userId);
  // The hours are the scout's own first value of type 10, not the sum over all participants.
  // Without such a value the total is an empty text, while a recorded 0 is shown as '0'.
  const hours = project?.registeredYouths
    .find(({ userId }) => userId === scout.userId)
    ?.activityValues.find(({ activityValueTypeId }) => activityValueTypeId === 10);
  // The order of the spreads decides who wins. The date of birth comes before the stored fields
  // and is only a default, while memberId comes after them and can't be overridden. If there is a
  // project, its name, hours and times replace stored ones, and other fields of that section
  // survive.
  return {
    ...stored,
    applicantInformation: { dateOfBirth: scout.dateOfBirth, ...asFields(stored.applicantInformation), memberId: String(scout.memberId) },
    ...(project
      ? {
          scoutService: {
            ...asFields(stored.scoutService),
            projectName: project.name,
            totalHours: String(hours?.activityValue ?? ''),
            startDateTime: project.startDateTime,
            endDateTime: project.endDateTime,
          },
        }
      : {}),
    zenithRequiredMeritBadges: listed(true),
    nonZenithRequiredMeritBadges: listed(false),
  };
};

export const applicationRoutes = [
  route('GET', PATH, ({ state, member, params }) => {
    const scout = findCharge(state, member, params.userId);
    return shown(state, scout, state.applications[scout.userId] ?? refuse(404, 'There is no application yet'));
  }),

  route('POST', PATH, (call) => {
    const scout = findCharge(call.state, call.member, call.params.userId);
    // Creating never overwrites: a second attempt is refused, and changes have to go through PUT.
    if (call.state.applications[scout.userId]) refuse(409, 'There is an application already');
    const filled = started(call.state, scout);
    const sent = withoutDerived(bodyOf(call));
    // A null must not wipe out a prefilled value. With userPhone null and userCity 'Reno', the
    // phone from the member data stays and the city changes. An empty string does count as an
    // answer and replaces the value.
    const given = Object.fromEntries(Object.entries(asFields(sent.applicantInformation)).filter(([, value]) => value !== null));
    // Only the applicant's section is merged field by field. Any other section that is sent takes
    // the place of the prefilled one as a whole.
    call.state.applications[scout.userId] = {
      ...filled,
      ...sent,
      applicantInformation: { ...asFields(filled.applicantInformation), ...given },
    };
    return {};
  }),

  route('PUT', PATH, (call) => {
    const scout = findCharge(call.state, call.member, call.params.userId);
    const stored = call.state.applications[scout.userId] ?? refuse(404, 'There is no application yet');
    // The merge goes one level deep. Sections that are not sent stay, but a section that is sent
    // must be complete: a lifeStatement with just a title would lose its content.
    call.state.applications[scout.userId] = { ...stored, ...withoutDerived(bodyOf(call)) };
    return {};
  }),

  route('POST', '/esb/advancements/zenithApplication/artifactsUpload', (call) => {
    const { contentType, tags } = bodyOf(call);
    const { userId, artifactPurpose, isLifeStatement } = asFields(tags);
    const scout = findCharge(call.state, call.member, userId);
    if (contentType !== 'application/pdf') refuse(422, 'Only PDF files can be uploaded');
    // No file arrives here. The answer is an address to which the client uploads it. The path
    // depends only on the scout, so a later upload goes to the same place.
    return {
      preSignedUrl: allowUpload(call.state, call.origin, {
        path: `life/${scout.userId}.pdf`,
        type: 'application/pdf',
        tagging: `userId=${scout.userId}&artifactPurpose=${asText(artifactPurpose)}&isLifeStatement=${String(isLifeStatement === true)}`,
      }),
    };
  }),

  openRoute('GET', '/reports/advancements/webscript/output/mkreports.aspx', async ({ state, headers, query }) => {
    // The caller is worked out here from the session header, because findCharge below needs a
    // member to check the scout against.
    const caller = memberOfSessionToken(state, String(headers.sessiontoken ?? '')) ?? refuse(401, 'Your session is not valid');
    const scout = findCharge(state, caller, query.get('UserID'));
    // Uses the combined view, since the stored application lacks the badge lists and the member
    // number that the PDF prints.
    const application = shown(state, scout, state.applications[scout.userId] ?? refuse(404, 'There is no application yet'));
    // Loaded on demand, because fonts and the PDF library are large and rarely needed.
    const { drawZenithApplication } = await import('../report/zenith-application');
    return new Answer(await drawZenithApplication(application, today()), 'application/pdf');
  }),
];
