// A phone has the whole app; only a browser fetches it in parts.
