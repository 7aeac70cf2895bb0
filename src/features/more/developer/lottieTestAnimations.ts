import airBalloon from './animations/airBalloon.json';
import balloon from './animations/balloon.json';
import betaling from './animations/betaling.json';
import bumperCars from './animations/bumperCars.json';
import revurozava from './animations/revurozava.json';
import turfotos from './animations/turfotos.json';
import varira from './animations/varira.json';
import wheel from './animations/wheel.json';

/** A Lottie file; `op` is its last frame. */
export type LottieTestAnimation = { title: string; lottie: { op: number } };

export const lottieTestAnimations: LottieTestAnimation[] = [
  { title: 'revurozava', lottie: revurozava },
  { title: 'turfotos', lottie: turfotos },
  { title: 'varira', lottie: varira },
  { title: 'airBalloon', lottie: airBalloon },
  { title: 'balloon', lottie: balloon },
  { title: 'betaling', lottie: betaling },
  { title: 'bumperCars', lottie: bumperCars },
  { title: 'wheel', lottie: wheel },
];
