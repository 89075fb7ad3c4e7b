import { cloneElement, type ReactElement, type ReactNode } from 'react';
import { DefaultDraftBlockRenderMap, type ContentBlock } from '../engine';
import type { BlockGroup } from './plugin';

/** What the engine draws for a block: its element, and in it the block's component. */
type DrawnBlock = ReactElement<{ className: string; children: ReactElement<{ block: ContentBlock }> }>;

const blockOf = (drawn: DrawnBlock) => drawn.props.children.props.block;

export interface BlockRunsOptions {
  groupsOf(block: ContentBlock): BlockGroup[];
  /** How often the browser has changed a block's elements by itself, so that they had to be made anew. */
  rounds: ReadonlyMap<string, number>;
}

/**
 * The engine puts blocks of one type into one element, and can't nest such elements. All types share this one here
 * instead, which draws tables, their rows and cells, and lists around the blocks.
 */
function BlockRuns({ options, children, 'data-offset-key': offsetKey }: { options: BlockRunsOptions; children?: DrawnBlock[]; 'data-offset-key'?: string }) {
  const groups = new Map(children?.map((block) => [block, options.groupsOf(blockOf(block))]));
  return <div data-offset-key={offsetKey}>{drawGroups(children ?? [], 0, groups, options.rounds)}</div>;
}

function drawGroups(blocks: DrawnBlock[], depth: number, groups: ReadonlyMap<DrawnBlock, BlockGroup[]>, rounds: BlockRunsOptions['rounds']): ReactNode[] {
  const drawn: ReactNode[] = [];
  const names = new Set<string>();
  const groupOf = (block: DrawnBlock | undefined) => block && groups.get(block)![depth];
  for (let index = 0; index < blocks.length; ) {
    const first = blocks[index]!;
    const key = blockOf(first).getKey();
    const group = groupOf(first);
    if (!group) {
      const round = rounds.get(key);
      drawn.push(round ? cloneElement(first, { key: `${key}:${round}` }) : first);
      index += 1;
      continue;
    }
    const start = index;
    while (groupOf(blocks[index])?.name === group.name) index += 1;
    const Group = group.component;
    drawn.push(
      <Group key={names.has(group.name) ? `${group.name}:${key}` : group.name} block={blockOf(first)} data-offset-key={`${key}-0-0`}>
        {drawGroups(blocks.slice(start, index), depth + 1, groups, rounds)}
      </Group>,
    );
    names.add(group.name);
  }
  return drawn;
}

const listOf = (Tag: 'ol' | 'ul') =>
  function List({ children, 'data-offset-key': offsetKey }: { children: ReactNode; 'data-offset-key': string }) {
    const [first, ...others] = children as DrawnBlock[];
    // The engine marks where numbers begin anew only when it draws the lists itself.
    const marked = first && cloneElement(first, { className: `${first.props.className} public-DraftStyleDefault-reset` });
    return (
      <Tag className={`public-DraftStyleDefault-${Tag}`} data-offset-key={offsetKey}>
        {marked}
        {others}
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
