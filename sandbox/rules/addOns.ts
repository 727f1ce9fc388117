import type { Market } from '../market';
import { type AddOnService, asAddOn, goesWithParts } from '../tables/products';
import { isOffered } from './goods';

/** The repairs that a shop can offer with its products. */
export const addOns = ({ services }: Market): AddOnService[] =>
  services.filter((service) => goesWithParts(service) && isOffered(service)).map(asAddOn);
