import { type ParserPlugin, parse } from '@babel/parser';

export interface Found {
  readonly text: string;
  /** File and line. */
  readonly place: string;
}

/** A text that was given a name. */
export interface Named extends Found {
  readonly name: string;
}

/** A name that `tr` gets in place of a text: "label" in `tr(option.label)`. */
export interface Lookup extends Found {
  /** It comes from a caller, who is held to mark the text. */
  readonly isGiven: boolean;
}

/** A syntax tree is read by the names of its fields. */
// biome-ignore lint/suspicious/noExplicitAny: the parser's types describe each of 250 kinds of node
type Node = any;

/** What one file says about the texts of the app. */
export class FileTexts {
  /** The English source texts and their places: what `tr` and `text` name, and every sentence, such as an error's message. */
  readonly texts = new Map<string, string>();
  /** Names that were given a marked text: "label" in `{ label: text('Add') }`. */
  readonly marked: string[] = [];
  /** Plain words that were given a name. */
  readonly plain: Named[] = [];
  readonly lookups: Lookup[] = [];
  readonly problems: Found[] = [];
  readonly #file: string;
  readonly #given: ReadonlySet<string>;

  constructor(file: string, source: string) {
    const plugins: ParserPlugin[] = file.endsWith('x') ? ['typescript', 'jsx'] : ['typescript'];
    const nodes = [...walk(parse(source, { sourceType: 'module', plugins }).program)];
    this.#file = file;
    this.#given = new Set(nodes.flatMap(({ node }) => givenNames(node)));
    for (const { node, parents } of nodes) this.#read(node, parents);
  }

  #read(node: Node, parents: readonly Node[]): void {
    const called = node.type === 'CallExpression' ? node.callee.name : undefined;
    if (called === 'tr') for (const option of alternatives(node.arguments[0])) this.#readLookup(option);
    else if (called === 'text') this.#readMarker(node.arguments[0], parents);
    else if (isSentence(literal(node))) this.#addText(literal(node) as string, node);
    else if (node.type === 'JSXText' && hasWords(node.value)) this.#report(node, 'stands outside tr(…)');
    else this.#readNamed(node);
  }

  #readLookup(option: Node): void {
    const text = literal(option);
    const name = lastName(option);
    if (text !== undefined) this.#addText(text, option);
    else if (name) this.lookups.push({ ...this.#found(name, option), isGiven: this.#given.has(firstName(option)) });
    else this.#report(option, 'is built where tr(…) needs a literal');
  }

  #readMarker(argument: Node, parents: readonly Node[]): void {
    this.marked.push(...parents.flatMap(ownName));
    for (const option of alternatives(argument)) {
      const text = literal(option);
      if (text !== undefined) this.#addText(text, option);
      else this.#report(option, 'is built where text(…) needs a literal');
    }
  }

  #readNamed(node: Node): void {
    for (const option of alternatives(node.value?.expression ?? node.value ?? node.init ?? node.right)) {
      const text = literal(option);
      if (hasWords(text) && !isSentence(text))
        this.plain.push(...ownName(node).map((name) => ({ ...this.#found(text, option), name })));
    }
  }

  #addText(text: string, node: Node): void {
    this.texts.set(text, this.#found(text, node).place);
  }

  #report(node: Node, problem: string): void {
    this.problems.push(this.#found(`${node.value?.trim() ?? 'A text'} ${problem}`, node));
  }

  #found(text: string, node: Node): Found {
    return { text, place: `${this.#file}:${node.loc.start.line}` };
  }
}

function* walk(node: Node, parents: readonly Node[] = []): Generator<{ node: Node; parents: readonly Node[] }> {
  yield { node, parents };
  for (const child of Object.values(node).flat() as Node[]) {
    if (typeof child?.type === 'string') yield* walk(child, [...parents, node]);
  }
}

/** The expressions that a choice can come to: both sides of `paid ? 'Paid' : 'Planned'`. */
function alternatives(node: Node): Node[] {
  switch (node?.type) {
    case 'ConditionalExpression':
      return [...alternatives(node.consequent), ...alternatives(node.alternate)];
    case 'LogicalExpression':
      return [...(node.operator === '&&' ? [] : alternatives(node.left)), ...alternatives(node.right)];
    case 'TSNonNullExpression':
    case 'TSAsExpression':
      return alternatives(node.expression);
    default:
      return node ? [node] : [];
  }
}

function literal(node: Node): string | undefined {
  if (node?.type === 'StringLiteral') return node.value;
  return node?.type === 'TemplateLiteral' && node.quasis.length === 1 ? node.quasis[0].value.cooked : undefined;
}

/** "label" for `option.label`, "LABELS" for `LABELS[kind]`, "issue" for `issue(name)`. */
function lastName(node: Node): string | undefined {
  switch (node.type) {
    case 'Identifier':
      return node.name;
    case 'MemberExpression':
    case 'OptionalMemberExpression':
      return node.computed ? lastName(node.object) : node.property.name;
    case 'CallExpression':
      return lastName(node.callee);
  }
}

/** "option" for `option.label`. */
function firstName(node: Node): string {
  return node.object || node.callee ? firstName(node.object ?? node.callee) : node.name;
}

/** The name that a node gives to what it holds, if it is one that does. */
function ownName(node: Node): string[] {
  switch (node.type) {
    case 'ObjectProperty':
    case 'ClassProperty':
      return [node.key.name ?? node.key.value];
    case 'VariableDeclarator':
    case 'FunctionDeclaration':
      return node.id?.name ? [node.id.name] : [];
    case 'JSXAttribute':
      return [node.name.name];
    case 'AssignmentPattern':
      return node.left.name ? [node.left.name] : [];
    default:
      return [];
  }
}

/** What a function gets from its callers, and what is taken out of something else: `const { title } = props`. */
function givenNames(node: Node): string[] {
  const patterns =
    node.params ?? (node.type === 'VariableDeclarator' && node.id.type !== 'Identifier' ? [node.id] : []);
  return patterns
    .flatMap((pattern: Node) => [...walk(pattern)])
    .flatMap(({ node }: { node: Node }) => (node.type === 'Identifier' ? [node.name] : []));
}

function hasWords(text: string | undefined): text is string {
  return text !== undefined && /\p{L}/u.test(text) && /\p{Lu}|\s/u.test(text);
}

/** Messages for people are sentences. Those for developers have no full stop. */
function isSentence(text: string | undefined): boolean {
  return text !== undefined && /^(\p{Lu}[^\p{Lu}]|iCloud).*\s.*[.?!…]$/su.test(text);
}
