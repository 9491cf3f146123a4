/*
 * Draws a still picture of the appointment form and, beside it, the request that comes out of it.
 * The picture and the trade's label head the form, and the label returns in the request, so the
 * two read as one story. Nothing in it can be pressed or typed into: the fields and buttons are
 * plain elements.
 */
import bell from 'icon:notifications-fill';
import type { TradeVisual } from '~/shared/tradeVisuals';
import type { AdMockImage } from '../adPlacements';
import classes from './AdMockups.module.css';
import { AdPicture } from './AdPicture';

interface AppointmentMockupProps {
  trade: TradeVisual;
  image: AdMockImage;
}

/**
 * A made-up plate, used in the form and again in the request so that customers' input visibly
 * arrives at the workshop. Both places must show the same one.
 */
const PLATE = '34 ABC 123';

/** The form in which customers ask for an appointment, and what the workshop gets of it. */
export const AppointmentMockup = ({ trade, image }: AppointmentMockupProps) => (
  <div className={classes.appointment} data-key="ad-visual-appointment">
    <div className={classes.form}>
      <div className={classes.formPicture}>
        <AdPicture {...image} />
        <b className={classes.line}>{trade.label}</b>
      </div>
      <div className={classes.formFields}>
        <div className={classes.choice}>
          <b>Randevu</b>
          <span>Fiyat sor</span>
        </div>
        <span>Adın Soyadın</span>
        <div className={classes.field} />
        <span>Plaka</span>
        <div className={classes.field}>
          <b className={classes.country}>TR</b>
          <b>{PLATE}</b>
        </div>
        <b className={classes.send}>Randevu Talebi Gönder</b>
      </div>
    </div>
    <div className={classes.request}>
      <div className={classes.requestTitle}>
        <svg viewBox="0 -960 960 960" aria-hidden>
          <path d={bell} />
        </svg>
        <b className={classes.line}>Randevu talebi</b>
        <b className={classes.new}>Yeni</b>
      </div>
      <b className={classes.requestPlate}>{PLATE}</b>
      <span className={classes.line}>{trade.label} · Randevu</span>
    </div>
  </div>
);
