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

const programs = new Map<string, NodePath<t.Program>>();
const fileOf = new Map<t.Node, string>();

function compile(file: string): NodePath<t.Program> {
  const known = programs.get(file);
  if (known) return known;
  const { ast } = transformFileSync(file, { caller: CALLER, envName: 'production', ast: true, code: false })!;
  traverse(ast!, {
    Program(program) {
      programs.set(file, program);
      fileOf.set(program.node, file);
      program.stop();
    },
  });
  return compile(file);
}

/** The compiler turns a worklet into the call of a function that names what the worklet needs from outside. */
function isWorklet(place: NodePath | null | undefined): place is NodePath<t.CallExpression> {
  return (
    place?.isCallExpression() === true &&
    t.isFunctionExpression(place.node.callee) &&
    place.node.callee.body.body.some(
      (line) =>
        t.isExpressionStatement(line) &&
        t.isAssignmentExpression(line.expression) &&
        t.isMemberExpression(line.expression.left) &&
        t.isIdentifier(line.expression.left.property, { name: '__workletHash' }),
    )
  );
}

/** Where a name comes from. Inside a worklet it is a parameter of the compiler's function, so look further out. */
function findBinding({ scope }: NodePath, name: string): Binding | undefined {
  const binding = scope.getBinding(name);
  const call = binding?.scope.path.parentPath;
  return isWorklet(call) ? findBinding(call, name) : binding;
}

function findImported(specifier: NodePath<t.ImportSpecifier>): Binding | undefined {
  const { value: source } = (specifier.parent as t.ImportDeclaration).source;
  const user = fileOf.get(specifier.scope.getProgramParent().block) ?? '';
  const base = source.startsWith('@/') ? source.replace('@', 'src') : path.join(path.dirname(user), source);
  const file = ['.ts', '.tsx'].map((extension) => base + extension).find(existsSync);
  const { imported } = specifier.node;
  const name = t.isIdentifier(imported) ? imported.name : imported.value;
  return file ? compile(file).scope.getBinding(name) : undefined;
}

/** What a function answers, or a value of any other kind itself. */
function answersOf(called: NodePath): NodePath[] {
  if (!called.isFunction()) return [called];
  const answers: NodePath[] = [];
  called.traverse({
    Function: (inner) => inner.skip(),
    ReturnStatement: (line) => void answers.push(line.get('argument') as NodePath),
  });
  return answers.flatMap(originsOf);
}

/** What `const { name } = useHook()` takes from the objects that the hook answers. */
function originsOfMember(declared: NodePath<t.VariableDeclarator>, name: string): NodePath[] {
  const taken = (declared.get('id') as NodePath<t.ObjectPattern>).node.properties.find(
    (member) => t.isObjectProperty(member) && t.isIdentifier(member.value, { name }),
  ) as t.ObjectProperty | undefined;
  const holders = originsOf(declared.get('init') as NodePath).flatMap((holder) =>
    holder.isCallExpression() ? originsOf(holder.get('callee')).flatMap(answersOf) : [holder],
  );
  return holders.flatMap((holder) => {
    const members = holder.isObjectExpression() ? holder.get('properties') : [];
    const member = members.find(
      (each) => each.isObjectProperty() && taken && t.isNodesEquivalent(each.node.key, taken.key),
    );
    return member ? originsOf(member.get('value') as NodePath) : [holder];
  });
}

/** Follows a name through variables, imports and hooks to all that it can hold. */
function originsOf(place: NodePath): NodePath[] {
  // `$[0]` is the React Compiler's memory of a value that is assigned beside it.
  if (place.isMemberExpression() && t.isIdentifier(place.node.object, { name: '$' })) return [];
  return place.isIdentifier() ? originsOfName(findBinding(place, place.node.name)) : [place];
}

function originsOfName(binding: Binding | undefined): NodePath[] {
  if (!binding) return [];
  const { path: declared, constantViolations, identifier } = binding;
  if (declared.isImportSpecifier()) {
    const exported = findImported(declared);
    return exported ? originsOfName(exported) : [declared];
  }
  if (!declared.isVariableDeclarator()) return [declared];
  if (t.isObjectPattern(declared.node.id)) return originsOfMember(declared, identifier.name);
  const later = constantViolations.map((change) =>
    change.isAssignmentExpression() ? change.get('right') : change,
  );
  return [...(declared.node.init ? [declared.get('init') as NodePath] : []), ...later].flatMap(originsOf);
}

function runsAnywhere(origin: NodePath): boolean {
  return origin.isImportSpecifier()
    ? WORKLET_PACKAGES.test((origin.parent as t.ImportDeclaration).source.value)
    : isWorklet(origin);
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
function findPlainCalls(worklet: NodePath<t.CallExpression>): string[] {
  const names = new Set<string>();
  const factory = worklet.get('callee') as NodePath<t.FunctionExpression>;
  factory.traverse({
    CallExpression({ node: { callee }, scope }) {
      if (t.isIdentifier(callee) && scope.getBinding(callee.name)?.scope === factory.scope)
        names.add(callee.name);
    },
  });
  return [...names].filter((name) => !originsOfName(findBinding(worklet, name)).every(runsAnywhere));
}

/** Lists the plain functions that worklets call. In the browser they work; on a phone each call crashes. */
export function checkWorklets(): string[] {
  const files = globSync('src/**/*.{ts,tsx}', { exclude: ['**/*.test.*', '**/*.web.*'] });
  return files
    .filter((file) => MAY_HOLD_WORKLETS.test(readFileSync(file, 'utf8')))
    .flatMap((file) => {
      const faults: string[] = [];
      compile(file).traverse({
        CallExpression(call) {
          if (isWorklet(call) && !isForOwnThread(call))
            faults.push(...findPlainCalls(call).map((name) => `${file}: a worklet calls ${name}`));
        },
      });
      return faults;
    });
}
