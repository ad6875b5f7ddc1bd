/**
 * Stands in for the JavaScript proposal "AsyncContext" until engines support it: code behind an `await` finds the same
 * async context as the code before it (app/config/async-context.ts). So does what a promise or a timer calls later.
 *
 *   const save = async () => {     const save = async () => {
 *     await first();                 const context = enterContext();
 *     await second();                try {
 *   };                                 context.resume(await context.suspend(first()));
 *                                      context.resume(await context.suspend(second()));
 *                                    } finally { context.exit(); }
 *                                  };
 */
const PROMISE_STEPS = new Set(['then', 'catch', 'finally']);
const TIMERS = new Set(['setTimeout', 'setInterval']);

module.exports = ({ types: t, template }) => {
  const importContext = template.statement(`import { enterContext as ENTER, bindContext as BIND } from 'app/config/async-context';`, {
    sourceType: 'module',
  });
  const call = (context, method, ...values) => t.callExpression(t.memberExpression(t.cloneNode(context), t.identifier(method)), values);

  const runsLater = ({ callee }) => {
    if (t.isIdentifier(callee)) return TIMERS.has(callee.name);
    const isMember = t.isMemberExpression(callee) || t.isOptionalMemberExpression(callee);
    return isMember && t.isIdentifier(callee.property) && PROMISE_STEPS.has(callee.property.name);
  };

  /** A function that calls nothing does the same in any context. */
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
        if (path.node.await) throw path.buildCodeFrameError('"for await" loses the async context: please await in a plain loop.');
      },
      Function: (path) => {
        if (!path.node.async || !path.node.generator) return;
        throw path.buildCodeFrameError('An async generator loses the async context: please write an async function.');
      },
      AwaitExpression: (path) => void (path.getFunctionParent() && found.awaits.push(path)),
      TryStatement: (path) => void found.tries.push(path),
      'CallExpression|OptionalCallExpression': (path) => {
        if (runsLater(path.node)) found.later.push(...path.get('arguments').filter(callsSomething));
      },
    });
    return found;
  };

  const runInContext = (path, context, enter) => {
    const { body } = path.node;
    const isBlock = t.isBlockStatement(body);
    const start = t.variableDeclaration('const', [t.variableDeclarator(context, t.callExpression(enter, []))]);
    const steps = t.blockStatement(isBlock ? body.body : [t.returnStatement(body)]);
    const end = t.blockStatement([t.expressionStatement(call(context, 'exit'))]);
    path.node.body = t.blockStatement([start, t.tryStatement(steps, null, end)], isBlock ? body.directives : []);
    if (path.isArrowFunctionExpression()) path.node.expression = false;
  };

  /**
   * In phone builds, a later step turns the body of a loop with a closure into an asynchronous function of its own. That
   * step runs first here, so that the new function is marked like any other.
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
    const enter = program.scope.generateUidIdentifier('enterContext');
    const bind = program.scope.generateUidIdentifier('bindContext');
    const contexts = new Map();
    for (const path of awaits) {
      const owner = path.getFunctionParent();
      if (!contexts.has(owner)) contexts.set(owner, program.scope.generateUidIdentifier('context'));
    }
    // A rejected promise leads to these blocks without passing the mark behind its "await".
    for (const path of tries) {
      const context = contexts.get(path.getFunctionParent());
      const { finalizer, handler } = path.node;
      if (context) [handler?.body, finalizer].forEach((block) => block?.body.unshift(t.expressionStatement(call(context, 'resume'))));
    }
    // Inner expressions come first, and functions last: a path is useless once the code around it was replaced.
    for (const path of awaits.reverse()) {
      const context = contexts.get(path.getFunctionParent());
      path.replaceWith(call(context, 'resume', t.awaitExpression(call(context, 'suspend', path.node.argument))));
    }
    for (const [path, context] of contexts) runInContext(path, context, t.cloneNode(enter));
    for (const path of later.reverse()) path.replaceWith(t.callExpression(t.cloneNode(bind), [path.node]));
    program.unshiftContainer('body', importContext({ ENTER: enter, BIND: bind }));
    program.scope.crawl();
  };

  return {
    // Before any other step changes asynchronous functions.
    visitor: { Program: { enter: change } },
  };
};
