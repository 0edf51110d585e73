namespace EmberAndOath.Client;

/// <summary>The lists of players' maps, in the order of their tabs: published maps, the player's own, and those to be checked.</summary>
public enum MapBrowserMode { NEW = 0, USER = 1, ADMIN = 2 }
