import { useState, type PointerEvent, type ReactNode } from 'react';
import { Icon } from '../../Icon';
import { toggleInlineStyleMultiValue } from '../../operations/inlineStyles';
import classes from '../../styles/tools.module.css';
import { ToolButton, type ToolProps } from '../ToolButton';

const COLOR_DEFAULT = '#010101';
const PALETTE = [
  '#ffffff', '#eeeeee', '#cccccc', '#999999', '#666666', '#333333', '#000000',
  '#f44336', '#ff9800', '#ffeb3b', '#4caf50', '#00bcd4', '#2196f3', '#9c27b0',
  '#b71c1c', '#e65100', '#f9a825', '#1b5e20', '#006064', '#0d47a1', '#4a148c',
];

interface PickerProps {
  color: string | undefined;
  /** Without a colour the text has none of its own. */
  onChange(color?: string): void;
}

export function EditorColorPicker({ color, onChange }: PickerProps) {
  const [isMoreOpen, setMoreOpen] = useState(false);
  if (isMoreOpen) return <AnyColor onDone={(chosen) => (chosen ? onChange(chosen) : setMoreOpen(false))} />;
  return (
    <div className={classes.popover}>
      <ToolButton label="Automatic" className={classes.menuItem} isActive={!color} onPress={() => onChange()}>
        Automatic
      </ToolButton>
      <div className={classes.heading}>Theme Colors</div>
      <div className={classes.palette}>
        {PALETTE.map((shade) => (
          <ToolButton key={shade} label={shade} className={classes.swatch} isActive={shade === color} onPress={() => onChange(shade)}>
            <span style={{ background: shade }} />
          </ToolButton>
        ))}
      </div>
      <ToolButton label="more color..." className={classes.menuItem} onPress={() => setMoreOpen(true)}>
        more color...
      </ToolButton>
    </div>
  );
}

/** Of full saturation; hue and lightness from 0 to 1. */
function hexOf(hue: number, lightness: number): string {
  const part = (shift: number) => {
    const place = (shift + 12 * hue) % 12;
    const value = lightness - Math.min(lightness, 1 - lightness) * Math.max(-1, Math.min(place - 3, 9 - place, 1));
    return Math.round(255 * value).toString(16).padStart(2, '0');
  };
  return `#${part(0)}${part(8)}${part(4)}`;
}

/** Hues from left to right, from light to dark downwards. */
function AnyColor({ onDone }: { onDone(color?: string): void }) {
  const [color, setColor] = useState<string>();
  function pick({ currentTarget, clientX, clientY, buttons }: PointerEvent) {
    if (buttons === 0) return;
    const { left, top, width, height } = currentTarget.getBoundingClientRect();
    const part = (place: number) => Math.min(Math.max(place, 0), 1);
    setColor(hexOf(part((clientX - left) / width), 1 - part((clientY - top) / height)));
  }
  return (
    <div className={classes.popover} onMouseDown={(event) => event.preventDefault()}>
      <div data-testid="any-color" className={classes.anyColor} onPointerDown={pick} onPointerMove={pick} />
      <div className={classes.answers}>
        <span className={classes.sample} style={{ background: color }} />
        <ToolButton label="OK" className={classes.answer} onPress={() => onDone(color)}>OK</ToolButton>
        <ToolButton label="Cancel" className={classes.answer} onPress={() => onDone()}>Cancel</ToolButton>
      </div>
    </div>
  );
}

export const createEditorColorButton = ({ styleAttr, label, children }: { styleAttr: string; label: string; children: ReactNode }) =>
  function ColorButton({ state, access }: ToolProps) {
    const [isOpen, setOpen] = useState(false);
    const style = state.getCurrentInlineStyle().find((name) => name!.startsWith(`${styleAttr}:`));
    const color = style?.slice(styleAttr.length + 1);
    function change(chosen?: string) {
      setOpen(false);
      access.edit((last) => toggleInlineStyleMultiValue(last, styleAttr, chosen));
    }
    return (
      <div className={classes.anchor} onMouseLeave={() => setOpen(false)}>
        <ToolButton label={label} onPress={() => setOpen(!isOpen)}>
          <span className={classes.display} style={{ borderColor: color ?? COLOR_DEFAULT }}>{children}</span>
        </ToolButton>
        {isOpen && <EditorColorPicker color={color} onChange={change} />}
      </div>
    );
  };

export const TextColorButton = createEditorColorButton({ styleAttr: 'color', label: 'Màu chữ', children: 'A' });
export const BackgroundButton = createEditorColorButton({ styleAttr: 'background', label: 'Màu nền', children: <Icon path="M7 14l9-10 4 4-10 9H7z" /> });
