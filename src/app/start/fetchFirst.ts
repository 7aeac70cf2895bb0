// A phone has everything from the start.
