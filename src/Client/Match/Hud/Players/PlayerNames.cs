namespace EmberAndOath.Client;

/// <summary>
/// Names as labels may show them: people choose their own, and a label would obey a tag in one. Each is read in its own
/// direction, whatever the language around it.
/// </summary>
public static class PlayerNames
{
    extension(Player player)
    {
        /// <summary>For use within a sentence, which is prepared as a whole.</summary>
        public string PlainName => PlayerText.Quote(player.Name);

        /// <summary>Ready to stand alone.</summary>
        public string LabelName => PlayerText.Line(player.Name);

        /// <summary>Ready to stand alone; empty for who has none.</summary>
        public string LabelClan => PlayerText.Line(player.ClanName);
    }
}
