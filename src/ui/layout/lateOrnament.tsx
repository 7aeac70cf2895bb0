import { lazy, Suspense, type ComponentType } from 'react';

/**
 * A part that a browser fetches after the first paint, and that its screen can do without: until it
 * has come, and when it does not, its place is empty.
 */
export function lateOrnament<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  const Nothing: ComponentType<Props> = () => null;
  const Part = lazy(() =>
    load().then(
      (part) => ({ default: part }),
      () => ({ default: Nothing }),
    ),
  );
  return function LateOrnament(props: Props) {
    return (
      <Suspense fallback={null}>
        <Part {...props} />
      </Suspense>
    );
  };
}
