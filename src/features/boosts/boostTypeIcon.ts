/*
 * Picks the icon for a kind of ad, with a star for kinds it doesn't know.
 */
import bolt from 'icon:bolt';
import campaign from 'icon:campaign';
import category from 'icon:category';
import eventAvailable from 'icon:event_available';
import home from 'icon:home';
import locationOn from 'icon:location_on';
import star from 'icon:star';
import storefront from 'icon:storefront';

/**
 * A Map has no inherited keys, so a type like 'constructor' gets the star too.
 */
const ICONS = new Map([
  ['district_boost', locationOn],
  ['category_sponsored', category],
  ['emergency_badge', bolt],
  ['homepage_featured', home],
  ['campaign_announcement', campaign],
  ['public_showcase', storefront],
  ['appointment_leads', eventAvailable],
]);

/** What stands for a kind of ad. */
export const boostTypeIcon = (boostType: string): string => ICONS.get(boostType) ?? star;
