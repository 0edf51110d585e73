namespace EmberAndOath.Server;

/// <summary>The accounts that every world has, with their user ids.</summary>
public enum Account
{
    /// <summary>High league, most cards, a clan to command, friends, and something to claim everywhere.</summary>
    VETERAN = 101,

    /// <summary>Has just finished the training: first league, few cards, no clan, unused offers.</summary>
    RECRUIT = 102,

    /// <summary>An older account, which is guided by a list of tasks.</summary>
    GUIDED = 103,

    /// <summary>A veteran who can also use the console and validate maps.</summary>
    ADMIN = 104,

    /// <summary>Has every penalty.</summary>
    BANNED = 105,
}
