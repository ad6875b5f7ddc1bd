/*
 * Keeps the comments that members write about a scout's advancement, with their pictures. All
 * comments lie in one list in the state, and reading filters that list by scout and advancement.
 * Both ways of adding go through add, while editing and deleting go through own, which checks the
 * author first. A picture is entered in its comment before its file exists: the response gives an
 * upload address, and the picture shows as pending until the state holds a file under the same
 * path.
 */
import { asNumber, asText } from '../http/fields';
import { bodyOf, route, type MemberCall } from '../http/router';
import { refuse } from '../http/service-error';
import type { AdvancementType, Comment } from '../seed/comments';
import { today } from '../seed/dates';
import type { Member } from '../seed/members';
import { allowUpload } from '../state/files';
import { findCharge } from '../state/people';
import { pictureOf } from '../state/profile';
import { newId, type ServiceState } from '../state/service-state';

/**
 * The satisfies clause lets the compiler reject a misspelt kind, while the wider string type lets
 * includes accept whatever text was sent. A kind left out of the list is not reported by the
 * compiler, but add would refuse it.
 */
const TYPES: readonly string[] = ['ranks', 'adventures', 'meritBadges', 'awards', 'MOElectives'] satisfies AdvancementType[];
const isType = (value: string): value is AdvancementType => TYPES.includes(value);

/**
 * An author who is no longer among the members leaves empty names and no picture, and the comment
 * is still shown. A comment without a requirement omits the advancementRequirementId key
 * altogether instead of sending null.
 */
const shown = (state: ServiceState, comment: Comment, origin: string) => {
  const author = state.members[comment.authorUserId];
  return {
    id: comment.id,
    userId: comment.authorUserId,
    firstName: author?.firstName ?? '',
    middleName: '',
    lastName: author?.lastName ?? '',
    pictureURL: author ? pictureOf(author, origin) : '',
    dateCreated: comment.dateCreated,
    comments: comment.text,
    ...(comment.requirementId === null ? {} : { advancementRequirementId: comment.requirementId }),
    photos: comment.photos.map(({ id, path }) => ({
      id,
      smallImage: `${origin}/files/${path}`,
      largeImage: `${origin}/files/${path}`,
      pending: !state.files[path],
    })),
  };
};

/**
 * The id from the path is text, so the member's number is converted before the comparison.
 */
const isAuthor = (member: Member, userId: string): void => {
  if (String(member.userId) !== userId) refuse(403, 'You can only change your own comments');
};

/**
 * Builds the whole comment before storing it, so a refusal by one of the checks leaves the list as
 * it was.
 */
const add = (call: MemberCall<'authorUserId'>): Comment => {
  isAuthor(call.member, call.params.authorUserId);
  const body = bodyOf(call);
  const advancementType = asText(body.advancementType);
  if (!isType(advancementType)) return refuse(400, 'There is no such kind of advancement');
  // Tests for null and undefined rather than for a falsy value, so a requirement with id 0 is
  // kept. For userAwardId below, 0 does mean none and becomes null.
  const hasRequirement = body.requirementId !== undefined && body.requirementId !== null;
  const comment: Comment = {
    id: newId(call.state),
    scoutUserId: findCharge(call.state, call.member, body.scoutUserId).userId,
    authorUserId: call.member.userId,
    advancementType,
    advancementId: asNumber(body.advancementId),
    userAwardId: asNumber(body.userAwardId) || null,
    requirementId: hasRequirement ? asNumber(body.requirementId) : null,
    text: asText(body.body),
    dateCreated: today(),
    photos: [],
  };
  call.state.comments.push(comment);
  return comment;
};

/**
 * Finds a comment that the caller may change. Checking the path alone is not enough, because a
 * member could combine their own id with the number of another member's comment, so the stored
 * author is compared as well.
 */
const own = (call: MemberCall<'authorUserId' | 'commentId'>): Comment => {
  isAuthor(call.member, call.params.authorUserId);
  const comment = call.state.comments.find(({ id }) => String(id) === call.params.commentId) ?? refuse(404, 'There is no such comment');
  return comment.authorUserId === call.member.userId ? comment : refuse(403, 'You can only change your own comments');
};

export const commentRoutes = [
  route('POST', '/esb/advancements/v2/users/:scoutUserId/comments', (call) => {
    const scout = findCharge(call.state, call.member, call.params.scoutUserId);
    const { advancementType, advancementId, userAwardId } = bodyOf(call);
    // The userAwardId narrows the result only when it is sent. Without it, comments on the same
    // advancement match whatever their userAwardId is.
    return call.state.comments
      .filter(
        (comment) =>
          comment.scoutUserId === scout.userId &&
          comment.advancementType === advancementType &&
          comment.advancementId === asNumber(advancementId) &&
          (!userAwardId || comment.userAwardId === asNumber(userAwardId)),
      )
      .map((comment) => shown(call.state, comment, call.origin));
  }),

  route('POST', '/esb/advancements/v2/users/:authorUserId/comments/add', (call) => ({ id: add(call).id })),

  route('POST', '/esb/advancements/v2/users/:authorUserId/comments/addFile', (call) => {
    // Checked before add, so a refused file type leaves no comment behind.
    const type = asText(bodyOf(call).fileContentType);
    if (!type.startsWith('image/')) refuse(400, 'Only pictures can be added');
    const comment = add(call);
    // The path joins the comment's id and a fresh number, so several pictures of one comment stay
    // apart: comment 12 and number 14 give comments/12-14.
    const photo = { id: newId(call.state), path: `comments/${comment.id}-${newId(call.state)}` };
    comment.photos.push(photo);
    return { preSignedUrl: allowUpload(call.state, call.origin, { path: photo.path, type }) };
  }),

  route('PUT', '/esb/advancements/v2/users/:authorUserId/comments/:commentId', (call) => {
    own(call).text = asText(bodyOf(call).comments);
    return {};
  }),

  route('DELETE', '/esb/advancements/v2/users/:authorUserId/comments/:commentId', (call) => {
    const comment = own(call);
    // Compares the objects themselves, so exactly the comment found by own leaves the list.
    call.state.comments = call.state.comments.filter((other) => other !== comment);
    return {};
  }),

  route('DELETE', '/esb/advancements/v2/users/:authorUserId/comments/:commentId/photos/:photoId', (call) => {
    const comment = own(call);
    comment.photos = comment.photos.filter(({ id }) => String(id) !== call.params.photoId);
    return {};
  }),
];
