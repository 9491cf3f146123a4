/** A car on the lift, under the lamp of the hall. Made for dark grounds. */
export function BrandHero({ size }: { size: number }) {
  return (
    <svg viewBox="0 0 320 150" width={size} height={(size * 150) / 320} aria-hidden="true">
      <defs>
        <linearGradient id="hero-light" x2="0" y2="1">
          <stop stopColor="#FFEDD5" stopOpacity="0.3" />
          <stop offset="1" stopColor="#FFEDD5" stopOpacity="0" />
        </linearGradient>
        <linearGradient id="hero-body" x2="0" y2="1">
          <stop stopColor="#FFFFFF" />
          <stop offset="1" stopColor="#CBD5E1" />
        </linearGradient>
      </defs>

      <path fill="url(#hero-light)" d="M146 14h28l94 82H52z" />
      <path fill="#64748B" d="M159 0h2v6h-2z" />
      <path fill="#F97316" d="M143 14c2-6 8-9 17-9s15 3 17 9z" />

      <path fill="#475569" d="M8 140h304v2H8z" />
      <path fill="#94A3B8" d="M32 28h8v112h-8zM280 28h8v112h-8z" />
      <path fill="#64748B" d="M25 136h22v4H25zM273 136h22v4h-22zM30 25h12v5H30zM278 25h12v5h-12z" />
      <path fill="#F97316" d="M28 96h264v7H28z" />
      <path fill="#C2410C" d="M28 103h264v2H28z" />

      <path
        fill="url(#hero-body)"
        d="M74 84c-3 0-4-1-4-4V69c0-8 5-12 14-13l13-2c11-13 21-22 39-22h27c17 0 28 10 41 22l31 5c11 2 16 7 16 16v5c0 3-1 4-4 4h-16a17 17 0 0 0-34 0h-72a17 17 0 0 0-34 0z"
      />
      <path fill="#1E293B" d="M106 54c9-10 17-16 30-16h10v16zM151 38h12c12 0 20 6 30 16h-42z" />
      <path fill="#94A3B8" d="M148 58h1v22h-1zM154 61h9v2h-9zM112 61h9v2h-9z" />
      <path fill="#FDE68A" d="M238 62c6 1 10 4 11 8h-9c-2-2-3-5-2-8z" />
      <path fill="#EF4444" d="M70 64h6v7h-6z" />
      <g fill="#CBD5E1" stroke="#334155" strokeWidth="5">
        <circle cx="108" cy="83" r="10.5" />
        <circle cx="214" cy="83" r="10.5" />
      </g>
      <g fill="#F97316">
        <circle cx="108" cy="83" r="3" />
        <circle cx="214" cy="83" r="3" />
      </g>

      <path fill="#F97316" d="M66 116h34v5H66z" />
      <path fill="#64748B" d="M68 122h30v5H68zM68 128h30v5H68zM68 134h30v6H68z" />
      <g fill="#475569">
        <rect x="222" y="116" width="36" height="7.5" rx="3.5" />
        <rect x="222" y="124" width="36" height="7.5" rx="3.5" />
        <rect x="222" y="132" width="36" height="7.5" rx="3.5" />
      </g>
    </svg>
  );
}
