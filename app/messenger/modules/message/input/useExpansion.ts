import { useEffect, useEffectEvent, useState } from 'react';
import { LayoutAnimation } from 'react-native';
import { CustomLayoutLinear } from '../../../../base/components/layoutAnimations';
import type { FieldStore } from '../../../../base/components/richText';

/** Whether the text has the room of the buttons beside it. Writing takes it. */
export function useExpansion(field: FieldStore) {
  const [isExpanded, setState] = useState(false);
  const setExpanded = (next: boolean) => {
    if (next === isExpanded) return;
    LayoutAnimation.configureNext(CustomLayoutLinear);
    setState(next);
  };
  const expand = useEffectEvent(() => setExpanded(true));
  useEffect(() => field.follow(() => expand()), [field]);
  return [isExpanded, setExpanded] as const;
}
