export type ZombieModule = { showZombieSnap: () => void };
