interface Props {
  /** One of `ionicons/icons`. */
  icon: string;
  /** For screen readers. Without it the icon is decoration. */
  label?: string;
  color?: string;
  className?: string;
  slot?: 'start' | 'end' | 'icon-only';
}

const drawings = new Map<string, { viewBox?: string; own?: string; inside: { __html: string } }>();

function read(icon: string) {
  const [, viewBox, own, inside = ''] = /viewBox='(.*?)' class='ionicon ?(.*?)'>(.*)<\/svg>$/.exec(icon) ?? [];
  const drawing = { viewBox, own, inside: { __html: inside } };
  drawings.set(icon, drawing);
  return drawing;
}

/** The UI kit's own element draws itself only later, and a slow phone has little time for so many of them. */
export function Icon({ icon, label, color, className = '', slot }: Props) {
  const { viewBox, own, inside } = drawings.get(icon) ?? read(icon);
  return (
    <svg
      viewBox={viewBox}
      className={`icon ${own} ${className}`}
      style={color ? { color: `var(--ion-color-${color})` } : undefined}
      slot={slot}
      role={label && 'img'}
      aria-label={label}
      aria-hidden={!label}
      dangerouslySetInnerHTML={inside}
    />
  );
}
