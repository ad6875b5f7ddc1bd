/**
 * Every step of an asynchronous function belongs to the errand in which the function began (app/config/errands.ts), also
 * what comes after it has waited, and what it leaves to a promise or a timer:
 *
 *   const save = async () => {     const save = async () => {
 *     await first();                 const errand = begin();
 *     await second();                try {
 *   };                                 errand.back(await errand.wait(first()));
 *                                      errand.back(await errand.wait(second()));
 *                                    } finally { errand.end(); }
 *                                  };
 */
const PROMISE_STEPS = new Set(['then', 'catch', 'finally']);
const TIMERS = new Set(['setTimeout', 'setInterval']);

module.exports = ({ types: t, template }) => {
  const importErrands = template.statement(`import { begin as BEGIN, keep as KEEP } from 'app/config/errands';`, { sourceType: 'module' });
  const call = (errand, method, ...values) => t.callExpression(t.memberExpression(t.cloneNode(errand), t.identifier(method)), values);

  const runsLater = ({ callee }) => {
    if (t.isIdentifier(callee)) return TIMERS.has(callee.name);
    const isMember = t.isMemberExpression(callee) || t.isOptionalMemberExpression(callee);
    return isMember && t.isIdentifier(callee.property) && PROMISE_STEPS.has(callee.property.name);
  };

  /** A function that calls nothing does the same in any errand. */
  const callsSomething = (path) => {
    if (!path.isFunction()) return path.isExpression() && !path.isLiteral() && !path.isIdentifier({ name: 'undefined' });
    let found = false;
    path.traverse({
      'CallExpression|OptionalCallExpression|NewExpression': (inner) => {
        found = true;
        inner.stop();
      },
    });
    return found;
  };

  const find = (program) => {
    const found = { awaits: [], tries: [], later: [] };
    program.traverse({
      ForOfStatement: (path) => {
        if (path.node.await) throw path.buildCodeFrameError('"for await" loses track of whose errand runs: please await in a plain loop.');
      },
      Function: (path) => {
        if (!path.node.async || !path.node.generator) return;
        throw path.buildCodeFrameError('An async generator loses track of whose errand runs: please write an async function.');
      },
      AwaitExpression: (path) => void (path.getFunctionParent() && found.awaits.push(path)),
      TryStatement: (path) => void found.tries.push(path),
      'CallExpression|OptionalCallExpression': (path) => {
        if (runsLater(path.node)) found.later.push(...path.get('arguments').filter(callsSomething));
      },
    });
    return found;
  };

  const runInErrand = (path, errand, begin) => {
    const { body } = path.node;
    const isBlock = t.isBlockStatement(body);
    const start = t.variableDeclaration('const', [t.variableDeclarator(errand, t.callExpression(begin, []))]);
    const steps = t.blockStatement(isBlock ? body.body : [t.returnStatement(body)]);
    const end = t.blockStatement([t.expressionStatement(call(errand, 'end'))]);
    path.node.body = t.blockStatement([start, t.tryStatement(steps, null, end)], isBlock ? body.directives : []);
    if (path.isArrowFunctionExpression()) path.node.expression = false;
  };

  /**
   * In phone builds a later step makes the body of a loop with a closure an asynchronous function of its own. It comes
   * first here, so that such a function gets its marks like any other.
   */
  const wrapLoops = (program, pass) => {
    const step = pass.file.opts.plugins.find(({ key }) => key === 'transform-block-scoping');
    if (!step) return;
    step.pre.call(pass, pass.file);
    program.traverse(step.visitor, pass);
  };

  const change = (program, pass) => {
    wrapLoops(program, pass);
    const { awaits, tries, later } = find(program);
    if (awaits.length + later.length === 0) return;
    const begin = program.scope.generateUidIdentifier('begin');
    const keep = program.scope.generateUidIdentifier('keep');
    const errands = new Map();
    for (const path of awaits) {
      const owner = path.getFunctionParent();
      if (!errands.has(owner)) errands.set(owner, program.scope.generateUidIdentifier('errand'));
    }
    // A rejected promise leads here without passing the mark behind its "await".
    for (const path of tries) {
      const errand = errands.get(path.getFunctionParent());
      const { finalizer, handler } = path.node;
      if (errand) [handler?.body, finalizer].forEach((block) => block?.body.unshift(t.expressionStatement(call(errand, 'back'))));
    }
    // What lies inside comes first, and functions are wrapped last: a path leads nowhere once what holds it was replaced.
    for (const path of awaits.reverse()) {
      const errand = errands.get(path.getFunctionParent());
      path.replaceWith(call(errand, 'back', t.awaitExpression(call(errand, 'wait', path.node.argument))));
    }
    for (const [path, errand] of errands) runInErrand(path, errand, t.cloneNode(begin));
    for (const path of later.reverse()) path.replaceWith(t.callExpression(t.cloneNode(keep), [path.node]));
    program.unshiftContainer('body', importErrands({ BEGIN: begin, KEEP: keep }));
    program.scope.crawl();
  };

  return {
    // Before anything else changes asynchronous functions.
    visitor: { Program: { enter: change } },
  };
};
