// A phone has all code from the start.
