import type { ContentBlock, ContentState, DraftDecoratorType } from '../engine';

/** The decorators of all plug-ins as one. Each character belongs to the first that wants it. */
export class ComposedDecorator implements DraftDecoratorType {
  constructor(private readonly decorators: DraftDecoratorType[]) {}

  getDecorations(block: ContentBlock, content: ContentState) {
    const keys: (string | null)[] = Array.from({ length: block.getLength() }, () => null);
    this.decorators.forEach((decorator, index) =>
      decorator.getDecorations(block, content).forEach((key, place) => {
        if (key && !keys[place!]) keys[place!] = `${index}.${key}`;
      }),
    );
    // A list of the engine's own kind.
    return block.getCharacterList().map((_, place) => keys[place!]!).toList();
  }

  getComponentForKey(key: string) {
    const [decorator, ownKey] = this.find(key);
    return decorator.getComponentForKey(ownKey);
  }

  getPropsForKey(key: string) {
    const [decorator, ownKey] = this.find(key);
    return decorator.getPropsForKey(ownKey);
  }

  private find(key: string) {
    const dot = key.indexOf('.');
    return [this.decorators[Number(key.slice(0, dot))]!, key.slice(dot + 1)] as const;
  }
}
