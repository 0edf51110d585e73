/*
 * Carries the form's values as an immutable snapshot, read from a clan with Of and written back
 * with CopyTo.
 */
namespace EmberAndOath.Client;

/// <summary>The values of the clan's form.</summary>
public sealed record ClanFormData(
    string name, string description, AvatarType shieldAvatarType, int shieldColor, ClanJoinType joinType, int requiredPoints,
    ClanLanguage language)
{
    public static ClanFormData Of(Clan clan) =>
        new(clan.name, clan.description, clan.shieldAvatarType, clan.shieldColor, clan.joinType, clan.requiredPoints, clan.language);

    /// <summary>
    /// Overwrites the clan in place, so whoever holds the same object sees the new values. A value
    /// added to the record has to be added here and in Of, or an edit to it would be lost.
    /// </summary>
    public void CopyTo(Clan clan)
    {
        clan.name = name;
        clan.description = description;
        clan.language = language;
        clan.shieldAvatarType = shieldAvatarType;
        clan.shieldColor = shieldColor;
        clan.joinType = joinType;
        clan.requiredPoints = requiredPoints;
    }
}
