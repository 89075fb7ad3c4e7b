import { useState } from 'react';
import type { EditorState } from '../../engine';
import { currentStyles, sharedStyles, toggleInlineStyleMultiValue } from '../../operations/inlineStyles';
import { fontFamilies } from '../../table/htmlToBlocks';
import classes from '../../styles/tools.module.css';
import { ToolButton, type ToolProps } from '../ToolButton';

interface Options {
  styleAttr: string;
  label: string;
  valueDefault: string;
  items: readonly string[];
  width: number;
}

/** Empty where the selected characters differ. */
function valueIn(state: EditorState, styleAttr: string, valueDefault: string): string {
  const values = currentStyles(state).filter((style) => style.startsWith(`${styleAttr}:`));
  if (values.length === 0) return valueDefault;
  return values.length === 1 && sharedStyles(state).includes(values[0]!) ? values[0]!.slice(styleAttr.length + 1) : '';
}

export const createEditorStyleDropdown = ({ styleAttr, label, valueDefault, items, width }: Options) =>
  function StyleDropdown({ state, access }: ToolProps) {
    const [isOpen, setOpen] = useState(false);
    const current = valueIn(state, styleAttr, valueDefault);
    function choose(value: string) {
      setOpen(false);
      access.edit((last) => toggleInlineStyleMultiValue(last, styleAttr, value));
    }
    return (
      <div className={classes.anchor} style={{ width }} onMouseLeave={() => setOpen(false)}>
        <ToolButton label={`${label}: ${current}`} className={classes.dropdown} onPress={() => setOpen(!isOpen)}>
          {current} <span className={classes.arrow}>▾</span>
        </ToolButton>
        {isOpen && (
          <div className={classes.menu}>
            {items.map((value) => (
              <ToolButton key={value} label={value} className={classes.menuItem} isActive={value === current} onPress={() => choose(value)}>
                <span style={styleAttr === 'font-family' ? { fontFamily: value } : undefined}>{value}</span>
              </ToolButton>
            ))}
          </div>
        )}
      </div>
    );
  };

const SIZES = ['8', '9', '10', '11', '12', '14', '18', '24', '30', '36', '48'];

export const FontFamilyDropdown = createEditorStyleDropdown({ styleAttr: 'font-family', label: 'Phông chữ', valueDefault: 'Open Sans', items: fontFamilies, width: 169 });
export const FontSizeDropdown = createEditorStyleDropdown({ styleAttr: 'font-size', label: 'Cỡ chữ', valueDefault: '11', items: SIZES, width: 45 });
