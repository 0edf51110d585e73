namespace EmberAndOath.Server;

/// <summary>The accounts that every world has, with their user ids.</summary>
public enum Account
{
    /// <summary>High league, most cards, a clan to command, friends, and something to claim everywhere.</summary>
    VETERAN = 101,

    /// <summary>Just through the training: first league, few cards, no clan, offers waiting.</summary>
    RECRUIT = 102,

    /// <summary>An older account, which is led by the list of tasks.</summary>
    GUIDED = 103,

    /// <summary>A veteran with the console and the checking of maps.</summary>
    ADMIN = 104,

    /// <summary>Under every penalty.</summary>
    BANNED = 105,
}
