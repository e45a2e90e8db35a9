/** The colour of a status chip. The theme gives each tone its colours. */
export type StatusTone = 'neutral' | 'success' | 'warning' | 'info' | 'danger';

/** The colour of a product's icon, tile or card. */
export type BrandTint = 'blue' | 'gold' | 'red' | 'green' | 'neutral' | 'purple';
