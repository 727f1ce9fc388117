interface Props {
  /** The class that colours it. */
  fillColor: string;
}

/** A pin whose point stands at its lower edge. */
export const MapPinIcon = ({ fillColor }: Props) => (
  <svg className={fillColor} width="40" height="52" viewBox="0 0 40 52" fill="currentColor" aria-hidden="true">
    <path d="M20 51C16 42 3 31 3 19a17 17 0 0 1 34 0c0 12-13 23-17 32Z" stroke="#fff" strokeWidth="2" />
    <circle cx="20" cy="19" r="7" fill="#fff" />
  </svg>
);
