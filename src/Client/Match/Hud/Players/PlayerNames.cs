namespace EmberAndOath.Client;

/// <summary>
/// The names of players and clans for labels. Players choose them, so tags in them are shown as text instead of being applied, and each
/// name keeps the reading direction of its own language.
/// </summary>
public static class PlayerNames
{
    extension(Player player)
    {
        /// <summary>For use within a sentence, which goes through <see cref="Localization.Prepare"/> as a whole.</summary>
        public string PlainName => PlayerText.Quote(player.Name);

        /// <summary>For a label that holds only the name.</summary>
        public string LabelName => PlayerText.Line(player.Name);

        /// <summary>For a label that holds only the clan's name; empty if the player has no clan.</summary>
        public string LabelClan => PlayerText.Line(player.ClanName);
    }
}
