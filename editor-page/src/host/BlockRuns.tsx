import { cloneElement, memo, type ReactElement, type ReactNode } from 'react';
import { ListNumbers } from '../../../app/richText/lists';
import { DefaultDraftBlockRenderMap, type ContentBlock, type SelectionState } from '../engine';
import type { BlockGroup } from './plugin';

/** What the engine draws for a block: its element, and in it the block's component. */
type DrawnBlock = ReactElement<{ className: string; 'data-number'?: number; children: ReactElement<BlockProps> }>;

interface BlockProps {
  block: ContentBlock;
  tree: unknown;
  direction: string;
  selection: SelectionState;
  forceSelection: boolean;
}

const blockOf = (drawn: DrawnBlock) => drawn.props.children.props.block;

interface BlockRunsOptions {
  groupsOf(block: ContentBlock): BlockGroup[];
  /** How often the browser has changed a block's elements by itself, so that they had to be made anew. */
  rounds: ReadonlyMap<string, number>;
}

type Groups = ReadonlyMap<ContentBlock, BlockGroup[]>;

/**
 * The engine puts blocks of one type into one element, and can't nest such elements. All types share this one here
 * instead, which draws tables, their rows and cells, and lists around the blocks.
 */
function BlockRuns({ options, children = [], 'data-offset-key': offsetKey }: { options: BlockRunsOptions; children?: DrawnBlock[]; 'data-offset-key'?: string }) {
  const blocks = children.map((drawn) => {
    const key = blockOf(drawn).getKey();
    const round = options.rounds.get(key);
    return round ? cloneElement(drawn, { key: `${key}:${round}` }) : drawn;
  });
  const groups = new Map(blocks.map(blockOf).map((block) => [block, options.groupsOf(block)]));
  return <div data-offset-key={offsetKey}>{drawGroups(blocks, 0, groups)}</div>;
}

function drawGroups(blocks: DrawnBlock[], depth: number, groups: Groups): ReactElement[] {
  const drawn: ReactElement[] = [];
  const names = new Set<string>();
  const groupOf = (block: DrawnBlock) => groups.get(blockOf(block))![depth];
  let numbers = new ListNumbers();
  for (const run of runsOf(blocks, groupOf)) {
    const first = blockOf(run[0]!);
    const group = groupOf(run[0]!);
    const isList = group !== undefined && listGroups.get(first.getType()) === group;
    if (!isList) numbers = new ListNumbers();
    if (group) {
      const key = names.has(group.name) ? `${group.name}:${first.getKey()}` : group.name;
      names.add(group.name);
      drawn.push(<Run key={key} group={group} blocks={isList ? run.map(writeNumber(numbers)) : run} depth={depth + 1} groups={groups} />);
    } else {
      const key = beginsStretch(run[0]!) ? first.getKey() : `behind ${drawn.at(-1)?.key ?? ''}`;
      drawn.push(<Stretch key={key} blocks={run} />);
    }
  }
  return drawn;
}

/** Neighbours in one group, or in one stretch of paragraphs without any. */
function runsOf(blocks: DrawnBlock[], groupOf: (block: DrawnBlock) => BlockGroup | undefined): DrawnBlock[][] {
  const runs: DrawnBlock[][] = [];
  for (const block of blocks) {
    const last = runs.at(-1);
    const group = groupOf(block);
    const isSameGroup = last !== undefined && groupOf(last[0]!)?.name === group?.name;
    const isNewStretch = !group && beginsStretch(block);
    if (isSameGroup && !isNewStretch) last.push(block);
    else runs.push([block]);
  }
  return runs;
}

interface RunProps {
  group: BlockGroup;
  blocks: DrawnBlock[];
  depth: number;
  groups: Groups;
}

/** A letter elsewhere draws no table anew: the engine would find nothing to change in any of its blocks. */
const Run = memo(function Run({ group: { component: Group }, blocks, depth, groups }: RunProps) {
  const first = blockOf(blocks[0]!);
  return (
    <Group block={first} data-offset-key={`${first.getKey()}-0-0`}>
      {drawGroups(blocks, depth, groups)}
    </Group>
  );
}, (before, now) => before.group.component === now.group.component && areDrawn(before, now));

/**
 * Between two composed words React would compare each paragraph of a long text. Paragraphs know by themselves, by their
 * random keys, whether a stretch begins with them: a new one moves only its neighbours into another.
 */
const Stretch = memo(({ blocks }: { blocks: DrawnBlock[] }) => blocks, areDrawn);
const beginsStretch = (drawn: DrawnBlock) => blockOf(drawn).getKey().endsWith('0');

function areDrawn(before: Pick<RunProps, 'blocks'>, now: Pick<RunProps, 'blocks'>): boolean {
  return (
    before.blocks.length === now.blocks.length &&
    now.blocks.every((drawn, index) => {
      const last = before.blocks[index]!;
      const [old, next] = [last.props.children.props, drawn.props.children.props];
      const isSame = old.block === next.block && old.tree === next.tree && old.direction === next.direction;
      const getsCaret = next.forceSelection && [next.selection.getAnchorKey(), next.selection.getFocusKey()].includes(next.block.getKey());
      return isSame && !getsCaret && last.key === drawn.key && last.props.className === drawn.props.className && last.props['data-number'] === drawn.props['data-number'];
    })
  );
}

/** The style sheet shows the number, since the engine's own begin anew with each element. */
const writeNumber = (numbers: ListNumbers) => (item: DrawnBlock) => {
  const block = blockOf(item);
  const number = numbers.next({ type: block.getType(), depth: block.getDepth() });
  return number ? cloneElement(item, { 'data-number': number }) : item;
};

const listOf = (Tag: 'ol' | 'ul') =>
  function List({ children, 'data-offset-key': offsetKey }: { children: ReactNode; 'data-offset-key': string }) {
    return (
      <Tag className={`public-DraftStyleDefault-${Tag}`} data-offset-key={offsetKey}>
        {children}
      </Tag>
    );
  };

export const listGroups: ReadonlyMap<string, BlockGroup> = new Map([
  ['ordered-list-item', { name: 'ol', component: listOf('ol') }],
  ['unordered-list-item', { name: 'ul', component: listOf('ul') }],
]);

export function createBlockRenderMap(options: BlockRunsOptions) {
  const wrapper = <BlockRuns options={options} />;
  return DefaultDraftBlockRenderMap.map((config: object) => ({ ...config, wrapper })).toMap();
}
