import { existsSync, globSync, readFileSync } from 'node:fs';
import path from 'node:path';

import { type NodePath, transformFileSync, traverse, types as t } from '@babel/core';

type Binding = NonNullable<ReturnType<NodePath['scope']['getBinding']>>;

const CALLER = {
  name: 'checkWorklets',
  bundler: 'metro',
  platform: 'android',
  engine: 'hermes',
  supportsReactCompiler: true,
  // Imports stay imports, so that each name leads to its file.
  supportsStaticESM: true,
};
const MAY_HOLD_WORKLETS = /worklet|react-native-reanimated|react-native-gesture-handler/;
/** What these export runs on the interface thread. */
const WORKLET_PACKAGES = /^react-native-(reanimated|worklets)$/;

const compiled = new Map<string, t.File>();

function compile(file: string): t.File {
  const ast =
    compiled.get(file) ??
    transformFileSync(file, { caller: CALLER, envName: 'production', ast: true, code: false })!.ast!;
  compiled.set(file, ast);
  return ast;
}

function findSource(from: string, source: string): string | undefined {
  const base = source.startsWith('@/') ? source.replace('@', 'src') : path.join(path.dirname(from), source);
  return ['.ts', '.tsx'].map((extension) => base + extension).find(existsSync);
}

/** The compiler turns a worklet into the call of a function that names what the worklet needs from outside. */
function isWorklet(node: t.Node | null | undefined): boolean {
  return (
    t.isCallExpression(node) &&
    t.isFunctionExpression(node.callee) &&
    node.callee.body.body.some(
      (line) =>
        t.isExpressionStatement(line) &&
        t.isAssignmentExpression(line.expression) &&
        t.isMemberExpression(line.expression.left) &&
        t.isIdentifier(line.expression.left.property, { name: '__workletHash' }),
    )
  );
}

/** What a variable can hold: the React Compiler often fills it in more than one place. */
function valuesOf({ path: declared, constantViolations }: Binding): t.Node[] {
  const first =
    declared.isVariableDeclarator() && t.isIdentifier(declared.node.id) ? declared.node.init : declared.node;
  const later = constantViolations.map((place) =>
    place.isAssignmentExpression() ? place.node.right : place.node,
  );
  // `$[0]` is the compiler's memory of a value that is assigned beside it.
  return [first, ...later].filter((value) => value != null && !t.isMemberExpression(value)) as t.Node[];
}

/** Where a name comes from. Inside a worklet it is a parameter of the compiler's function, so look further out. */
function findBinding({ scope }: NodePath, name: string): Binding | undefined {
  const binding = scope.getBinding(name);
  const call = binding?.scope.path.parentPath;
  return call?.isCallExpression() && isWorklet(call.node) ? findBinding(call, name) : binding;
}

function isSafeToCall(binding: Binding, file: string): boolean {
  const { path: declared } = binding;
  if (declared.isImportSpecifier()) {
    const { imported } = declared.node;
    const { source } = declared.parent as t.ImportDeclaration;
    const target = findSource(file, source.value);
    return target
      ? exportsWorklet(target, t.isIdentifier(imported) ? imported.name : imported.value)
      : WORKLET_PACKAGES.test(source.value);
  }
  return valuesOf(binding).every((value) => {
    const alias = t.isIdentifier(value) ? findBinding(declared, value.name) : undefined;
    return alias ? isSafeToCall(alias, file) : isWorklet(value);
  });
}

function exportsWorklet(file: string, name: string): boolean {
  let found = false;
  traverse(compile(file), {
    Program(program) {
      const binding = program.scope.getBinding(name);
      found = binding !== undefined && isSafeToCall(binding, file);
      program.stop();
    },
  });
  return found;
}

/** A gesture with `runOnJS` calls its handlers on the app's own thread, where any function may be called. */
function isForOwnThread(worklet: NodePath): boolean {
  const { parentPath: parent } = worklet;
  if (parent?.isObjectProperty())
    return (parent.parent as t.ObjectExpression).properties.some(
      (option) =>
        t.isObjectProperty(option) &&
        t.isIdentifier(option.key, { name: 'runOnJS' }) &&
        t.isBooleanLiteral(option.value, { value: true }),
    );

  const declared = parent?.isVariableDeclarator() ? parent.node.id : undefined;
  const holder = parent?.isAssignmentExpression() ? parent.node.left : declared;
  const uses = t.isIdentifier(holder) ? worklet.scope.getBinding(holder.name)?.referencePaths : undefined;
  return uses?.some((use) => use.parentPath?.isObjectProperty() && isForOwnThread(use)) ?? false;
}

/** The functions that a worklet calls by name and that would crash the app there. */
function findPlainCalls(worklet: NodePath<t.CallExpression>, file: string): string[] {
  const names = new Set<string>();
  const factory = worklet.get('callee') as NodePath<t.FunctionExpression>;
  factory.traverse({
    CallExpression({ node: { callee }, scope }) {
      if (t.isIdentifier(callee) && scope.getBinding(callee.name)?.scope === factory.scope)
        names.add(callee.name);
    },
  });
  return [...names].filter((name) => {
    const binding = findBinding(worklet, name);
    return binding && !isSafeToCall(binding, file);
  });
}

/** Lists the plain functions that worklets call. In the browser they work; on a phone each call crashes. */
export function checkWorklets(): string[] {
  const files = globSync('src/**/*.{ts,tsx}', { exclude: ['**/*.test.*', '**/*.web.*'] });
  return files
    .filter((file) => MAY_HOLD_WORKLETS.test(readFileSync(file, 'utf8')))
    .flatMap((file) => {
      const faults: string[] = [];
      traverse(compile(file), {
        CallExpression(call) {
          if (isWorklet(call.node) && !isForOwnThread(call))
            faults.push(...findPlainCalls(call, file).map((name) => `${file}: a worklet calls ${name}`));
        },
      });
      return faults;
    });
}
