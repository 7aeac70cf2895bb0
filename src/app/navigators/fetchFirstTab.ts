// A phone has the code of every tab from the start.
