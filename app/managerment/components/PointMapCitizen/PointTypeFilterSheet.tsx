import { useState } from 'react';
import type { Id } from '../../../base/types';
import { PointTypeFilter } from './PointTypeFilter';

interface Props {
  pointTypes: { id: Id; name: string; color: string }[];
  color: string;
  onToogleModal: () => void;
}

/** For hosts with kinds of points in colours of their own. It begins with none of them, and keeps the choice to itself. */
export function PointTypeFilterSheet({ pointTypes, color, onToogleModal }: Props) {
  const types = pointTypes.map(({ name }) => name);
  const [unwanted, setUnwanted] = useState<ReadonlySet<string>>(() => new Set(types));
  return (
    <PointTypeFilter
      types={types}
      colors={pointTypes.map((type) => type.color)}
      title="Bộ lọc"
      color={color}
      unwanted={unwanted}
      onChange={setUnwanted}
      onClose={onToogleModal}
      onApply={onToogleModal}
    />
  );
}
