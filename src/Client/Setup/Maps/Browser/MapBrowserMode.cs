namespace EmberAndOath.Client;

/// <summary>The lists of players' maps, in the order of their tabs: the published ones, one's own, and those still to be checked.</summary>
public enum MapBrowserMode { NEW = 0, USER = 1, ADMIN = 2 }
