/*
 * Lays out a workshop's page from one loaded detail and records that it was seen. useVisit
 * supplies the recording as well as the call and chat actions, which are handed to the contact
 * section. Sections that depend on a single field are left out here when it is missing.
 */
import { useEffect, useRef } from 'react';
import { useNow } from '~/core/data/useNow';
import { useLatest } from '~/core/utils/useLatest';
import type { DirectoryBusinessDetail } from '~/domain/entities/DirectoryBusinessDetail';
import { Note } from '~/ui/Note';
import { closureBandText } from '../closureBandText';
import { useVisit } from '../useVisit';
import classes from './BusinessProfile.module.css';
import { ContactSection } from './ContactSection';
import { PhotoPager } from './PhotoPager';
import { ProfileActions } from './ProfileActions';
import { ProfileHeader } from './ProfileHeader';
import { ProfileReviews } from './ProfileReviews';
import { ProfileSections } from './ProfileSections';

/** All that a workshop says of itself, and what its customers say. Whatever it leaves out has no place on the page. */
export function BusinessProfile({ detail }: { detail: DirectoryBusinessDetail }) {
  const { business, photos, hasContact, fieldUnclaimed } = detail;
  const { record, call, chat } = useVisit(business.slug);
  // Keeps the view from being recorded twice if the effect runs again, as it does under React's
  // strict mode in development.
  const isNoted = useRef(false);
  const noteView = useLatest(() => {
    if (!isNoted.current) record('viewed');
    isNoted.current = true;
  });
  // Runs on mount and not when `detail` changes, so a reload of the same page is no second visit.
  useEffect(() => noteView(), []);

  // Stands in only when there are no photos. Among the photos, an address that occurs twice is
  // shown once.
  const cover = business.coverPhoto ? [business.coverPhoto.url] : [];
  const closure = closureBandText(business.closures, useNow());
  return (
    <>
      <PhotoPager photos={photos.length > 0 ? [...new Set(photos)] : cover} />
      <ProfileHeader detail={detail} />
      {closure && <p className={classes.closure}>{closure}</p>}
      {hasContact && <ContactSection detail={detail} onCall={call} onWhatsapp={chat} />}
      <ProfileActions detail={detail} />
      <ProfileSections detail={detail} />
      <ProfileReviews detail={detail} />
      {fieldUnclaimed && <Note faint>Bu kayıt Ravelo ekibince oluşturuldu.</Note>}
    </>
  );
}
