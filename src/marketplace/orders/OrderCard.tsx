import { chevronForward } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { Icon } from '~/core/widgets/Icon';
import { Picture } from '~/core/widgets/Picture';
import './orders.css';

interface RowProps {
  icon?: string;
  children: ReactNode;
  end?: ReactNode;
  /** Makes the row a control. */
  onOpen?: () => void;
}

/** A row of an order's card: whose it is, when it was, what it comes to. Spans, since many cards are a control. */
export function OrderCardRow({ icon, children, end, onOpen }: RowProps) {
  const content = (
    <>
      <span className="grow order-label">
        {icon && <Icon icon={icon} color="primary" />}
        <span>{children}</span>
      </span>
      {end !== undefined && <span className="order-end">{end}</span>}
      {onOpen && <Icon icon={chevronForward} className="muted" />}
    </>
  );
  if (!onOpen) return <span className="row order-row">{content}</span>;
  return (
    <button type="button" className="plain row order-row" onClick={onOpen}>
      {content}
    </button>
  );
}

interface LineProps {
  picture: string | undefined;
  fallback?: string;
  /** Before the name: "2x". */
  count?: ReactNode;
  name: ReactNode;
  /** Variant and add-on service, each in a few words. What is empty is left out. */
  facts?: ReactNode[];
  price?: string;
  /** At full price. */
  before?: string;
  /** How many, where that stands with the price: "x2". */
  times?: string;
  /** Further lines of text. */
  children?: ReactNode;
}

/** One line of an order, wherever orders are shown. Its parts are spans, since many lists make it a control. */
export const OrderLineRow = ({ picture, fallback, count, name, facts = [], children, ...money }: LineProps) => (
  <span className="order-line">
    <Picture src={picture} fallback={fallback} />
    <span className="grow order-about">
      <span className="two-lines">
        {count} {name}
      </span>
      {facts.filter(Boolean).map((fact, index) => (
        <span key={index} className="small muted">
          {fact}
        </span>
      ))}
      <OrderPrice {...money} />
      {children}
    </span>
  </span>
);

const OrderPrice = ({ price, before, times }: Pick<LineProps, 'price' | 'before' | 'times'>) =>
  price && (
    <span className="prices">
      <span className="price">{price}</span> {before && <s className="old-price">{before}</s>}{' '}
      {times && <span className="muted">{times}</span>}
    </span>
  );

interface SectionProps {
  icon?: string;
  title?: ReactNode;
  end?: ReactNode;
  /** Framed: where one is on the way to. */
  marked?: boolean;
  children?: ReactNode;
}

/** A part of an order's detail under its heading: the address, the payment, the note. */
export const OrderSection = ({ icon, title, end, marked, children }: SectionProps) => (
  <section className={`card order-section ${marked ? 'marked' : ''}`}>
    {title && (
      <header className="row">
        {icon && <Icon icon={icon} color="primary" />}
        <h2 className="grow">{title}</h2>
        {end}
      </header>
    )}
    {children}
  </section>
);

/** The stage of an order in words, over the full width. */
export const OrderBand = ({ icon, end, children, tone = 'primary' }: RowProps & { tone?: 'primary' | 'medium' }) => (
  <div className={`row order-band ion-color-${tone}`}>
    <strong className="grow">{children}</strong>
    {end}
    {icon && <Icon icon={icon} />}
  </div>
);
