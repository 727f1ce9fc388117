import { checkmark } from 'ionicons/icons';
import { Icon } from '../widgets/Icon';
import { openSheet, Sheet } from './sheet';

export interface Action<T> {
  text: string;
  value: T;
  /** Shown in red, for actions that can't be undone. */
  danger?: boolean;
  /** Marks the present choice. */
  chosen?: boolean;
}

/**
 * A sheet with one row for each action; undefined when it was closed without a choice. It resolves right at the tap, while
 * the sheet still closes: a web view may open a file picker only directly after a tap.
 */
export const chooseAction = <T,>(title: string, actions: Action<T>[]): Promise<T | undefined> =>
  new Promise((resolve, reject) => {
    openSheet({ label: title }, (close) => (
      <Sheet title={title} close={close}>
        {actions.map(({ text, value, danger, chosen }) => (
          <button
            key={text}
            type="button"
            className={`plain row sheet-action ${danger ? 'danger' : ''}`}
            aria-pressed={chosen}
            onClick={() => {
              resolve(value);
              close();
            }}
          >
            <span className="grow">{text}</span>
            {chosen && <Icon icon={checkmark} color="primary" />}
          </button>
        ))}
      </Sheet>
    )).then(() => resolve(undefined), reject);
  });
