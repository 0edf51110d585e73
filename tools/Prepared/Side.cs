using EmberAndOath.Rules;

namespace EmberAndOath.Prepared;

/// <summary>A player of a prepared match, and what he holds with how many troops.</summary>
public sealed record Side(string Name, ColorType Color, params (int Territory, int Troops)[] Land)
{
    public AvatarType Avatar { get; init; } = AvatarType.AVATAR_0;

    public Country Country { get; init; } = Country.INTERNATIONAL;

    public int ObjectiveId { get; init; }

    /// <summary>The territory of his headquarters, if the settings have them.</summary>
    public int Headquarters { get; init; }

    public CardType[] Cards { get; init; } = [];

    /// <summary>The level of all his cards.</summary>
    public int CardLevel { get; init; } = 1;

    /// <summary>His new troops in the first rounds, in place of what the rules would give him.</summary>
    public int[] Income { get; init; } = [];
}
