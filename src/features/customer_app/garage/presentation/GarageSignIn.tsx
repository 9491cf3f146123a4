import directionsCar from 'icon:directions_car';
import { SignInFirst } from '../../session/SignInFirst';

/** Stands in the place of the garage and its pages while nobody is signed in. */
export function GarageSignIn({ title }: { title: string }) {
  return (
    <SignInFirst
      title={title}
      icon={directionsCar}
      heading="Araçlarını bir yerde tut"
      subtitle="Muayene, trafik sigortası ve kasko tarihlerini gir; kalan günü burada gör. Bunun için giriş yapman gerekiyor."
    />
  );
}
